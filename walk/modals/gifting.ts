import type { ModalRows } from '../row';

export const gifting = {
  SendGift: [
    {
      shows: 'Purchase a gift',
      steps: [
        { press: 'Pay $100' },
        { see: 'How would you like to use your' },
        { press: 'Other' },
        { see: 'You can choose the messaging app' },
        { press: 'Email' },
        { see: 'Date to send' },
      ],
    },
    {
      params: () => ({ initialGiftType: 'existing' }),
      shows: 'Gift from your existing balances',
      steps: [
        { press: 'Osteria Lucia' },
        { press: 'Send later' },
        { press: 'Date' },
        { press: 'Confirm' },
        { see: 'Gift your balance' },
      ],
    },
    { member: 'hugo', shows: 'Gift an individual House Account' },
    { member: 'jack', shows: 'Send later' },
  ],

  GiftRedeemSuccess: {
    member: 'cleo',
    params: async (sample) => ({ gift: await sample.claimedGift('GIFTFOR-YOU1-0008016') }),
    shows: 'You’re loaded!',
  },

  GiftCreated: [
    {
      params: async (sample) => ({ gift: await sample.gift() }),
      shows: 'ONE LAST STEP',
      steps: [{ press: 'Send gift' }, { see: 'Your gift has been created.' }],
    },
    {
      params: async (sample) => ({
        gift: await sample.gift({
          deliveryType: 'email',
          email: 'sam@example.com',
          message: 'Happy birthday!',
        }),
      }),
      shows: 'Your gift has been sent',
    },
  ],

  GiftingFAQ: { shows: 'How do I gift someone my Savora credit?' },

  CashRedeemConfirm: {
    params: (sample) => ({
      group: sample.group('slurp-station-group'),
      balance: '$25.00',
      onConfirm() {},
    }),
    shows: 'Confirm your selection',
  },

  ReferralList: { shows: 'Your Referrals', steps: [{ see: 'Priya N.' }, { see: '$62.50' }] },

  ReferralFAQ: {
    shows: 'View Referral Terms',
    steps: [{ press: 'What is required for my friend' }, { see: 'Close out a bill of' }],
  },

  ScanReferral: [
    {
      shows: 'savora.example/join/ANA25',
      steps: [{ press: 'Copy your referral link' }, { see: 'Copied to clipboard' }],
    },
    {
      faults: [{ path: '*/referrals', status: 500 }],
      shows: 'Server Error',
      steps: [{ press: 'Try again' }, { see: 'Server Error' }],
    },
  ],

  ReferralPrompt: {
    params: (sample) => sample.referrals().then(() => ({})),
    shows: 'Share Savora with friends',
    steps: [{ press: 'Share a link' }],
  },
} satisfies Partial<ModalRows>;

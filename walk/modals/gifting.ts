import type { ModalRows } from '../row';

export const gifting = {
  SendGift: { shows: 'Share your balance, or buy a gift.' },

  GiftRedeemSuccess: { params: () => ({ gift: {} }), shows: 'What you have received.' },

  GiftCreated: { params: () => ({ gift: {} }), shows: 'Share your gift.' },

  GiftingFAQ: { shows: 'Answers on gifts.' },

  CashRedeemConfirm: {
    params: (sample) => ({ group: sample.group(), balance: '$25.00', onConfirm() {} }),
    shows: 'Add this gift to one restaurant.',
  },

  ReferralList: { shows: 'Your Referrals', steps: [{ see: 'Priya N.' }, { see: '$62.50' }] },

  ReferralFAQ: { shows: 'Answers on inviting friends.' },

  ScanReferral: [
    {
      shows: 'savora.example/join/ANA25',
      steps: [{ press: 'Copy your referral link' }, { see: 'Copied to clipboard' }],
    },
    {
      faults: [{ path: '*/referrals', status: 500 }],
      shows: 'Refer & Earn',
      steps: [{ press: 'Copy your referral link' }, { see: 'Unable to fetch referral code.' }],
    },
  ],

  ReferralPrompt: {
    params: (sample) => sample.referrals().then(() => ({})),
    shows: 'Share Savora with friends',
    steps: [{ press: 'Share a link' }],
  },
} satisfies Partial<ModalRows>;

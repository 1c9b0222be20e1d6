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

  ReferralList: { shows: 'The friends you have invited.' },

  ReferralFAQ: { shows: 'Answers on inviting friends.' },

  ScanReferral: { shows: 'A code for your friend to scan.' },

  ReferralPrompt: { shows: 'Share the app, and you both earn.' },
} satisfies Partial<ModalRows>;

import type { ModalRows } from '../row';

export const membership = {
  ManageSubscription: { shows: 'Buy, change or cancel your membership.' },

  UpgradeSubscription: { shows: 'More credit every month.' },

  UniversalOnboarding: { params: () => ({ gift: {} }), shows: 'Your gift is in your balance.' },

  UniversalFAQ: { shows: 'Answers on the membership.' },

  MembershipInfo: { shows: 'What your membership gives you.' },
} satisfies Partial<ModalRows>;

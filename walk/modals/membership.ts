import { money } from '@/core/money';
import type { ModalRows } from '../row';

export const membership = {
  ManageSubscription: [
    {
      shows: '1 Month Free Trial',
      steps: [
        { press: '$99.90 / year' },
        { press: 'Join Savora Pass' },
        { see: 'Start exploring' },
      ],
    },
    {
      member: 'cleo',
      shows: 'Cancel Membership',
      steps: [{ press: 'Cancel Membership' }, { see: 'Stay a member' }],
    },
  ],

  UpgradeSubscription: { shows: 'Want to upgrade?' },

  UniversalOnboarding: { params: () => ({ gift: { amount: money(37.5) } }), shows: '$37.50' },

  UniversalFAQ: { shows: 'Where can I use my Savora Pass?' },

  MembershipInfo: { shows: 'Earn up to 5% back on dining' },
} satisfies Partial<ModalRows>;

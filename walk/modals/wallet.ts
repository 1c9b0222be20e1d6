import { money } from '@/core/money';
import type { ModalRows } from '../row';

export const wallet = {
  TopUp: [
    {
      shows: 'Savora Wallet',
      steps: [{ press: 'Pay $100' }, { press: 'Purchase' }, { see: 'Purchase Successful' }],
    },
    {
      params: (sample) => ({ group: sample.group(), showLearnMore: true }),
      shows: 'Learn more about adding funds',
    },
    {
      member: 'dan',
      flags: { enable_new_prepurchase: true },
      params: async (sample) => ({ card: await sample.card() }),
      shows: 'Update payment card to complete checkout',
      steps: [
        { type: '12/40', into: 'Expiration' },
        { type: '10014', into: 'Zip Code' },
        { press: 'Update Card' },
        { see: 'Exp. 12/40' },
      ],
    },
  ],

  CreditBackBalance: [
    { shows: 'Expires 2 months after month awarded', steps: [{ see: '+ $12.35' }] },
    { member: 'ben', shows: 'restaurants to earn 20% back!' },
  ],

  CreditBackAlert: {
    params: () => ({ difference: money(4.2) }),
    shows: 'We’ve added $4.20 to your Savora Cash Back balance.',
    steps: [{ see: 'New Balance: $12.35' }],
  },

  CashBackAlert: {
    shows: 'Earn even more by referring friends.',
    steps: [{ press: 'View Cash Back' }, { see: 'Unlimited Expiration Extensions' }],
  },

  CashBackInfo: {
    shows: "What's Savora Cash Back?",
    steps: [{ press: 'See my Savora Wallet' }, { see: 'Total Balance' }],
  },

  WhatsNew: { shows: 'Rewards that support restaurants' },
} satisfies Partial<ModalRows>;

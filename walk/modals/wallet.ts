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
    },
  ],

  CreditBackBalance: [
    { shows: 'Expires 2 months after month awarded', steps: [{ see: '+ $12.35' }] },
    { member: 'ben', shows: 'restaurants to earn 20% back!' },
  ],

  CreditBackAlert: {
    params: () => ({ difference: money(4.2) }),
    shows: 'What you have just earned.',
  },

  CashBackAlert: { shows: 'How to earn credit back.' },

  CashBackInfo: { shows: 'How credit back works.' },

  WhatsNew: { shows: 'Credit back now depends on the day.' },
} satisfies Partial<ModalRows>;

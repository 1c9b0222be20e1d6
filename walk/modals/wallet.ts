import { money } from '@/core/money';
import type { ModalRows } from '../row';

export const wallet = {
  TopUp: { shows: 'Buy balance with a bonus.' },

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

import { cents } from '../../backend/books/ledger';
import type { Road } from './road';

/** Often the same amount as the time before, which must not be taken for this one. */
const OPTIONS = [9001, 9002];

export const cashRoad: Road = {
  sends: ['/api/v5/savora_cash/purchase_offers'],
  asks: /history$/,

  plan(random, _, { wallet }) {
    const wish = { optionId: random.pick(OPTIONS), balanceBefore: cents(wallet.cash_balance) };
    return {
      name: 'cash',
      open: async (app) => (await import('./cashPage')).openCashPage(app, wish, random),
    };
  },
};

import { dollars } from '../../backend/books/ledger';
import { billsAt, markPaid, placeOf, portionOf } from '../../backend/books/register';
import { billRoad, LUCIA } from './billRoad';
import type { Road } from './road';

/** A table splits its bill. What a part has of the gratuity goes by what the others have paid. */
export const partRoad: Road = {
  ...billRoad,

  plan(random, backend, member) {
    const { state } = backend;
    member.flags = { ...member.flags, enable_async_payments: random.chance(0.5) };
    state.steps.payment = ['processing', 'processing'];
    const cents = random.integer(2000, 30_000);
    const byCard = random.chance(0.8);
    const gratuity = { label: 'Gratuity', cents: Math.round(cents * 0.18), byCard };
    const ticketId = 9_000_000 + ++state.lastId;
    const dinner = { name: 'Dinner', cents };
    state.bills = {
      [ticketId]: {
        locationId: LUCIA,
        lines: [dinner],
        charges: [{ type: 'gratuity', ...gratuity }],
      },
    };
    const findBill = () =>
      billsAt(backend, placeOf(backend, LUCIA)).find(({ id }) => id === ticketId);
    const total = Math.round(cents * 1.3);
    let part = Math.ceil(total / random.integer(2, 6));
    return {
      isRepeatable: true,
      correct() {
        part = Math.max(100, Math.floor(part / 2));
      },
      reprice() {
        const bill = findBill();
        if (!bill) return;
        const share = portionOf(bill, Math.ceil(total / random.integer(3, 6)));
        const inCash = share.charges.map((charge) => ({ ...charge, due: 0 }));
        const way = random.pick(['more', 'cash', 'app', 'app']);
        if (way === 'more') state.bills[ticketId] = { ...bill, lines: [...bill.lines, dinner] };
        // Something is left for the member.
        else if (share.amount < share.due)
          markPaid(backend, bill, way === 'cash' ? { ...share, charges: inCash } : share, 0);
      },
      name: `part of a bill with a gratuity by ${byCard ? 'card' : 'account'}`,
      async open(app) {
        const bill = { locationId: LUCIA, ticketId, part: dollars(part) };
        return (await import('./billPage')).openBillPage(app, bill, random);
      },
    };
  },
};

import { dollars } from '../../backend/books/ledger';
import type { Road } from './road';

export const LUCIA = 10_001;
const MARISOL = 10_003;

/** What the member finds, or types. Its amounts are dollars. */
export type PlannedBill = { locationId: number } & (
  | { ticketId: number; part?: number }
  | { typed: number }
);

/** A typed bill, a register's, or a part of one: only the whole one would the server refuse twice. */
export const billRoad: Road = {
  sends: ['/api/v3/current_user/credits.json', '/api/v6/app/redemptions'],
  asks: /history$|redemptions\/|ticket/,
  tells: /history$|redemptions\//,
  noun: 'payment',

  plan(random, { state }, member) {
    const hasKey = random.chance(0.7);
    member.flags = { ...member.flags, enable_async_payments: hasKey };
    // A payment that takes minutes, once in a while.
    const steps = random.chance(0.1) ? random.integer(30, 100) : 2;
    state.steps.payment = Array(steps).fill('processing');
    // Often the amount of the bill before, which must not be taken for this one.
    const cents = random.chance(0.5) ? 4000 : random.integer(1000, 20_000);
    const kind = random.pick(['typed', 'typed', 'whole', 'part']);
    const ticketId = 9_000_000 + ++state.lastId;
    state.bills = { [ticketId]: { locationId: LUCIA, lines: [{ name: 'Dinner', cents }] } };

    let bill: PlannedBill =
      kind === 'typed'
        ? { locationId: MARISOL, typed: dollars(cents) }
        : {
            locationId: LUCIA,
            ticketId,
            part: kind === 'part' ? dollars(Math.floor(cents / 4)) : undefined,
          };
    return {
      isRepeatable: kind !== 'whole',
      correct:
        kind === 'whole'
          ? undefined
          : () => {
              if ('typed' in bill) bill = { ...bill, typed: random.integer(1000, 20_000) / 100 };
              else bill = { ...bill, part: dollars(Math.floor(cents / 5)) };
            },
      // Somebody else at the table pays as large a part.
      meanwhile() {
        const open = state.bills[ticketId];
        if (kind === 'part' && open) open.paid = (open.paid ?? 0) + Math.floor(cents / 4);
      },
      name: `${kind} bill ${hasKey ? 'with' : 'without'} a key`,
      open: async (app) => (await import('./billPage')).openBillPage(app, bill, random),
    };
  },
};

import type { CreditBackReply } from '@/funds/cash/creditBackQuery';
import type { OpenTabRecord, TabStatus, TransactionRecord } from '@/payment/history/orderHistory';
import type { Restaurants } from './city';

const MINUTE = 60_000;
const DAY = 86_400_000;

const steps = (finished: number) =>
  ['Order placed', 'Preparing your order', 'Out for delivery', 'Delivered'].map((label, index) => ({
    label,
    finished: index < finished,
  }));

/** Orders and tabs that are going on right now. */
export function createOrders({ locations, brands }: Restaurants, time: number) {
  const at = (minutes: number) => new Date(time + minutes * MINUTE).toISOString();
  // The smallest city lacks most of them.
  const find = (brandSlug: string) =>
    locations.find(({ brand_slug }) => brand_slug === brandSlug) ?? locations[0];
  const order = (id: number, brandSlug: string): TransactionRecord => ({
    id,
    title: brands.find(({ slug }) => slug === brandSlug)?.name ?? brandSlug,
    location_label: find(brandSlug)?.name ?? '',
    created_at: at(-20),
  });
  const tab = (id: number, brandSlug: string, status: TabStatus): OpenTabRecord => ({
    id,
    code: `${417_000 + id}`,
    status,
    location_id: find(brandSlug)?.id ?? 0,
    amount: '38.50',
    tip_amount: null,
    created_at: at(-50),
  });

  return {
    onItsWay: {
      ...order(9001, 'ember-pizza'),
      order: { status: steps(3) },
      delivery_request: { config: { status: 'picked_up', drop_off_eta: at(24) } },
    } satisfies TransactionRecord,
    toPickUp: {
      ...order(9002, 'noodle-republic'),
      order: { pickup_time: at(15), pickup_label: 'Ready in 15 minutes', status: steps(2) },
    } satisfies TransactionRecord,
    openTab: tab(901, 'velvet-room', 'open'),
    declinedTab: tab(902, 'rail-yard-brewing', 'stripe_error_no_holds'),
  };
}

/** A bill by what the restaurant's own terminal calls the place and the bill. */
export type OpenBill = { external_location_id: string; ticket_number: string; lid: number };

export const createBills = ({ locations }: Restaurants): OpenBill[] =>
  locations
    .filter(({ brand_slug }) => brand_slug === 'osteria-lucia')
    .map(({ id }) => ({ external_location_id: 'LUCIA', ticket_number: '417', lid: id }));

export const noCreditBack: CreditBackReply = {
  offer_name: 'Savora Cash Back',
  balance: 0,
  balance_expiration_date: null,
  balance_expiration_days: 60,
  history: [],
};

/** What a member has earned on the one bill that they have paid. */
export const firstCreditBack = (time: number): CreditBackReply => ({
  ...noCreditBack,
  balance: '12.35',
  balance_expiration_date: new Date(time + 57 * DAY).toISOString(),
  history: [
    {
      type: 'Cash Back',
      title: 'Osteria Lucia',
      amount: '12.35',
      parsed_date: 'Three days ago',
      action_label: 'Earned',
      completed_at_date: new Date(time - 3 * DAY).toISOString(),
      brand_name: 'Osteria Lucia',
      tx_type: 'credit',
      credit_transaction_id: 8001,
    },
  ],
});

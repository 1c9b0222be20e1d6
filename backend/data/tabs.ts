/*
 * Builds three tabs and a settled scan, dated back from the time that the caller passes in. Each
 * bill gets its location from a brand slug through firstPlaceOf, so the brands named here have to
 * exist in the given restaurants. The tabs start from a common form, and two of them then override
 * parts of it.
 */
import type { TabError } from '@/payment/history/openTabTransaction';
import type { PaymentMode } from '@/payment/openTab/openTabService';
import type { ScanToPayStatus } from '@/payment/scanToPay/scanToPayCalls';
import type { TabStatus } from '@/store/records/transaction';
import type { Bill, Line } from './bills';
import type { Restaurants } from './city';
import { firstPlaceOf } from './receipts';

/** A bill that the register charges by itself, in the way that the member has chosen beforehand. */
export type HeldBill = Bill & {
  cardId?: number;
  mode?: PaymentMode;
  /** Cents. */
  tip?: number;
  createdAt: string;
};

/** Its number is the code that the member shows. */
export type Tab = HeldBill & { status: TabStatus; errors?: TabError[] };

/** A code on the member's phone. */
export type Scan = HeldBill & {
  guid: string;
  status: 'created' | 'open' | 'settled';
  /** Newest first. */
  errors: NonNullable<ScanToPayStatus['errors']>;
};

const DAY = 86_400_000;

/**
 * Ids from 0 up give six digits, between 417000 and 916999: 901 becomes '417901'. Two ids that lie
 * 500,000 apart share a code.
 */
export const tabCodeOf = (id: number) => String(417_000 + (id % 500_000));

/** With its taxes it comes to $38.50. */
export const roundOfDrinks: Line[] = [
  { name: 'Negroni', cents: 1300, quantity: 2, modifiers: [{ name: 'Top-shelf gin', cents: 300 }] },
  { name: 'Marinated olives', cents: 637 },
];

/**
 * The id fills the last group of the guid, padded to its 12 digits, so 904 ends in 000000000904.
 */
export const guidOf = (id: number) => `5ca11ed0-0000-4000-8000-${String(id).padStart(12, '0')}`;

export const paidScan = (restaurants: Restaurants, time: number): Scan => ({
  id: 904,
  guid: guidOf(904),
  number: '904',
  status: 'settled',
  locationId: firstPlaceOf(restaurants, 'noodle-republic').record.id,
  cardId: 1010,
  mode: 'offer',
  lines: [{ name: 'Ramen', cents: 1600, quantity: 2, modifiers: [{ name: 'Egg', cents: 200 }] }],
  tip: 400,
  errors: [],
  createdAt: new Date(time - 21 * DAY).toISOString(),
});

export function createTabs(restaurants: Restaurants, time: number) {
  const tab = (id: number, brandSlug: string, status: TabStatus, cardId: number): Tab => ({
    id,
    number: tabCodeOf(id),
    status,
    locationId: firstPlaceOf(restaurants, brandSlug).record.id,
    cardId,
    mode: 'overspend',
    lines: roundOfDrinks,
    createdAt: new Date(time - 50 * 60_000).toISOString(),
  });
  // Keys after the spread win, which is how the settled tab comes to be 14 days old and not 50
  // minutes. Its gratuity of 707 is 20% of 3537 cents, rounded: two drinks at 1300, the modifier's
  // 300 counted once, and 637 for the olives.
  return {
    open: tab(901, 'velvet-room', 'open', 1050),
    declined: {
      ...tab(902, 'rail-yard-brewing', 'stripe_error_no_holds', 1040),
      errors: [{ message: 'The card has expired.' }],
    },
    settled: {
      ...tab(903, 'velvet-room', 'settled', 1010),
      charges: [{ type: 'gratuity', label: 'Gratuity (20%)', cents: 707, byCard: true }],
      tip: 300,
      createdAt: new Date(time - 14 * DAY).toISOString(),
    },
  } satisfies Record<string, Tab>;
}

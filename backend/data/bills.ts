import type { Place } from './city';
import { providerOf } from './paymentSetups';

export type Line = {
  name: string;
  /** Of one; modifiers count once, whatever the quantity. */
  cents: number;
  quantity?: number;
  modifiers?: Line[];
  /** The offer that is made for this dish. */
  offerId?: number;
};

export type BillCharge = {
  type: 'gratuity' | 'corkage_fee' | 'delivery_fee';
  label: string;
  cents: number;
  /** Never paid from the balance. */
  byCard: boolean;
  disclaimer?: string;
  paid?: number;
};

/** A bill in a restaurant's register. Its amounts are cents. */
export type Bill = {
  id: number;
  locationId: number;
  number: string;
  table?: string;
  name?: string;
  /** Absent where the register doesn't tell. */
  openMinutes?: number;
  lines: Line[];
  charges?: BillCharge[];
  /** By anybody, with the charges and without the tips. */
  paid?: number;
  tips?: number;
  /** The rest was paid at the register. */
  isClosed?: boolean;
};

const dinner: Line[] = [
  { name: 'Chef’s special', cents: 2400 },
  { name: 'Green salad', cents: 900 },
  { name: 'Iced tea', cents: 450, quantity: 2 },
  { name: 'Espresso', cents: 392 },
];

const burger: Line = {
  name: 'Burger',
  cents: 1650,
  quantity: 2,
  modifiers: [
    { name: 'Medium rare', cents: 0 },
    {
      name: 'Side salad',
      cents: 300,
      modifiers: [
        { name: 'Blue cheese', cents: 150, modifiers: [{ name: 'On the side', cents: 0 }] },
      ],
    },
  ],
};

/** Open at every register. The first comes to $50.00. */
const usualBills: Omit<Bill, 'id' | 'locationId'>[] = [
  { number: '417', table: '4', openMinutes: 55, lines: dinner },
  {
    number: '418',
    table: '7',
    name: 'Window',
    openMinutes: 40,
    lines: [
      burger,
      { name: 'fries', cents: 600 },
      { name: 'Apple pie', cents: 850 },
      { name: 'Apple pie, on the house', cents: -850 },
    ],
  },
  {
    number: '419',
    table: '12',
    name: 'Party of six',
    openMinutes: 110,
    lines: [
      { name: 'Oysters, a dozen', cents: 3600, offerId: 503 },
      { name: 'Set menu', cents: 3400, quantity: 6 },
    ],
    charges: [
      {
        type: 'gratuity',
        label: 'Gratuity (18%)',
        cents: 4320,
        byCard: true,
        disclaimer: 'Added for parties of six or more.',
      },
      { type: 'corkage_fee', label: 'Corkage', cents: 2500, byCard: false },
    ],
  },
  { number: '420', table: '9', name: 'Seat 1', lines: dinner.slice(0, 2) },
  { number: '420', table: '9', name: 'Seat 2', lines: dinner.slice(1) },
  { number: '421', table: '2', openMinutes: 70, lines: dinner, paid: 2000, tips: 400 },
];

/** A bill's id is its location's, and two more digits. */
export function createBills(place: Place): Bill[] {
  const { type, ticket_prefixes } = providerOf(place);
  if (type !== 'POS') return [];
  const locationId = place.record.id;
  return usualBills.map((bill, index) => ({
    ...bill,
    id: locationId * 100 + index + 1,
    locationId,
    number: `${ticket_prefixes?.[index === 1 ? 1 : 0] ?? ''}${bill.number}`,
  }));
}

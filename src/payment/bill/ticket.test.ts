import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { Ticket } from '@/store/records/ticket';
import { toLineItems, toServiceCharges } from './billParts';
import { generateLegacyTicket, withAutoGratuity } from './legacyTicket';
import type { AutoGratuity } from './paymentProvider';
import { type TicketRecord, transformTicket } from './transformTicket';

const bare: TicketRecord = {
  id: 'a7',
  ticket_code: 417,
  sub_total: '40.00',
  bill_total: 43.55,
  bill_amount_due: '43.55',
  bill_amount: 43.55,
  bill_house_account_amount: '43.55',
  bill_card_amount: null,
};

const gratuity = { type: 'gratuity', label: 'Gratuity', amount: '20.00', due: 5, prepaid: 12 };

test('what a bill lacks is nothing, empty or absent', () => {
  const ticket = transformTicket({ ...bare, name: null, created_at: '', percent_back_rate: null });
  expect(ticket).toMatchObject({
    id: 'a7',
    ticketCode: '417',
    name: undefined,
    dateOpened: undefined,
    currentPercentBack: undefined,
    delivery: undefined,
    totalDiscountAmount: money(0),
    combinedTaxAmount: money(0),
    currentTransaction: { accountAmount: money(43.55), cardAmount: money(0) },
    lineItems: [],
    serviceCharges: [],
  });
});

test('taxes add up, lines are in the order of a dictionary, and a drop-off time is in UTC', () => {
  const sauces = [{ name: 'mustard' }, { name: 'ketchup', modifiers: [{ name: 'extra' }] }];
  const ticket = transformTicket({
    ...bare,
    taxes: ['0.10', 0.2].map((display_amount) => ({ tax_name: 'Tax', display_amount })),
    line_items: [{ name: 'fries', modifiers: sauces }, { name: 'Burger' }, { name: 'apple' }],
    delivery: { delivery_fee: '3.50', drop_off_eta: '2026-03-04T18:30:00' },
  });
  expect(ticket.combinedTaxAmount.value).toBe(0.3);
  expect(ticket.lineItems).toMatchObject([
    { name: 'apple' },
    { name: 'Burger' },
    { name: 'fries', modifiers: sauces },
  ]);
  expect(ticket.delivery?.dropOffETA).toEqual(new Date('2026-03-04T18:30:00Z'));
});

test('modifiers end at the level that is asked for', () => {
  const lines = [{ name: 'a', modifiers: [{ name: 'b', modifiers: [{ name: 'c' }] }] }];
  expect(toLineItems(lines, 1)[0]?.modifiers).toMatchObject([{ name: 'b', modifiers: [] }]);
});

test.each([
  ['bill', 5, [5, 8, true]],
  ['receipt', 5, [20, 8, true]],
  ['scan', 5, [5, 8, true]],
  ['scan', null, [20, 8, true]],
  ['tab', 5, [20, 5, true]],
  ['tab', 0, [20, 0, false]],
] as const)('a service charge on a %s with %s due', (source, due, expected) => {
  const [charge] = toServiceCharges([{ ...gratuity, due }], source);
  expect([charge?.amount.value, charge?.remaining.value, charge?.displayCharge]).toEqual(expected);
});

test('a receipt shows the full charge, an open bill what is due of it', () => {
  const record = { ...bare, service_charges: [gratuity] };
  expect(transformTicket(record).serviceCharges[0]?.amount.value).toBe(5);
  expect(transformTicket(record, false).serviceCharges[0]?.amount.value).toBe(20);
});

const shown = { enabled: true, optional: false, calculate: true, taxed: false, percent: 0.18 };

const amounts = ({ currentTransaction: part, serviceCharges: [charge] }: Ticket) => [
  charge?.amount.value,
  part.accountAmount.value,
  part.cardAmount.value,
  part.totalAmount.value,
];

test.each<[string, number, Partial<AutoGratuity>, (number | undefined)[]]>([
  ['shown', 118, {}, [18, 100, 18, 118]],
  ['taxed', 129.8, { taxed: true, taxPercent: 0.1 }, [18, 111.8, 18, 129.8]],
  ['with a tax that doesn’t apply', 118, { taxPercent: 0.1 }, [18, 100, 18, 118]],
  ['rounded', 50, {}, [7.63, 42.37, 7.63, 50]],
  ['optional', 118, { optional: true }, [18, 118, 0, 118]],
  ['not said to be required', 118, { optional: undefined }, [18, 118, 0, 118]],
  ['not calculated', 118, { calculate: false }, [0, 118, 0, 118]],
  ['without a rate', 118, { percent: undefined }, [0, 118, 0, 118]],
  ['switched off', 118, { enabled: false }, [undefined, 118, 0, 118]],
])('the gratuity in a typed amount: %s', (_, typed, settings, expected) => {
  const ticket = generateLegacyTicket(typed, { autograt: { ...shown, ...settings } });
  expect(amounts(ticket)).toEqual(expected);
});

test.each([
  ['hidden', { displayCharge: false }, [18, 118, 0, 118]],
  ['corrected', { amount: money(20) }, [20, 98, 20, 118]],
])('a typed bill keeps its total when its gratuity is %s', (_, change, expected) => {
  const ticket = generateLegacyTicket(118, { autograt: shown });
  const changed = ticket.serviceCharges.map((one) =>
    withAutoGratuity(ticket, { ...one, ...change }),
  );
  expect(changed.map(amounts)).toEqual([expected]);
});

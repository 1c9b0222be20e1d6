import { Settings } from 'luxon';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getUserHistory, transformTransaction } from './historyRecords';
import type { DeliveryRecord, TransactionRecord } from './transactionRecord';

beforeEach(() => {
  Settings.defaultZone = 'America/New_York';
});
afterEach(() => {
  Settings.defaultZone = 'system';
  vi.unstubAllGlobals();
});

test.each([
  ['order', 'order'],
  ['gift', 'gift'],
  ['gifted', 'gift'],
  ['promotional', 'gift'],
  ['paid', 'top-up'],
  ['refund', 'purchase'],
  [null, 'purchase'],
])('the credit type %s is of the family "%s"', (credit_type, type) => {
  expect(transformTransaction({ credit_type }).type).toBe(type);
});

test('a receipt leaves out what is nothing, and shows each charge in full', () => {
  const charge = { type: 'gratuity', label: 'Gratuity', amount: 20, due: 5, prepaid: 15 };
  const receipt = transformTransaction({
    amount: '42.10',
    created_at: '2026-03-03T00:30:00Z',
    payments: [
      { type: 'offer', label: 'Welcome', amount: '0.00' },
      { type: 'overspend', label: 'Visa', amount: '42.10' },
    ],
    fee_detail: [
      { fee_type: 'tip', label: 'Tip', amount: 8 },
      { fee_type: 'fee', label: 'Fee', amount: -1 },
    ],
    tip: { amount: '8.00', card: { stripe_source_id: 7, name: 'Visa *4242', expires: '09/29' } },
    ticket: { service_charges: [charge] } as TransactionRecord['ticket'],
    refunds: [{ id: 1, amount: '5.00', created_at: '2026-03-04T14:05:00Z' }],
    subscription_credit_back: { amount: '2.11' },
  });
  expect(receipt).toMatchObject({
    amount: 42.1,
    date: '7:30 PM  3/02/26',
    payments: [{ type: 'overspend', amount: 42.1 }],
    cardCharges: [{ type: 'tip', amount: 8 }],
    tip: { amount: 8, method: { id: 7, label: 'Visa *4242', expiry: '09/29' } },
    refunds: [{ amount: 5, date: '3/04/26 9:05 AM', transactions: [] }],
    creditBackEarned: 2.11,
  });
  expect(receipt.ticket?.serviceCharges[0]?.amount.value).toBe(20);
});

test.each([undefined, null, {}, { ticket: {}, created_at: 'yesterday', branding: null }])(
  'the record %j of a paid bill is read all the same',
  (record) => {
    const { date, ticket, payments, header, amount } = transformTransaction(record);
    expect({ date, ticket, payments, header, amount }).toEqual({ amount: 0 });
  },
);

test.each([
  ['created', false, false],
  ['claimed', true, false],
  ['revoked', false, true],
])('a gift that is %s', (status, claimed, revoked) => {
  const gift = { id: 3, name: 'Ben', redemption_code: 'GF3', status };
  expect(transformTransaction({ title: 'Lucia', account_type: 'lucia', gift }).gift).toMatchObject({
    ...{ recipient: 'Ben', code: 'GF3', groupName: 'Lucia', account: 'lucia' },
    ...{ claimed, revoked },
  });
});

function deliveryOf(config: Partial<DeliveryRecord>, finished = 0) {
  const status = ['Placed', 'Preparing', 'On its way'].map((label, index) => ({
    label,
    finished: index < finished,
  }));
  const delivery_request = { config: { status: 'sent', ...config } };
  return transformTransaction({ order: { status }, delivery_request }).delivery;
}

const noon = '2026-03-02T17:00:00Z';

test.each<[string, Partial<DeliveryRecord>, number]>([
  ['Delivery Failed', { status: 'failed', delivered_at: noon }, 3],
  ['Delivered', { delivered_at: noon, drop_off_eta: noon }, 2],
  ['Drop-off ETA 12:00 PM', { drop_off_eta: noon }, 2],
  ['Preparing', {}, 2],
  ['Drop-off soon', { drop_off_eta: 'later' }, 0],
])('a delivery reads "%s"', (label, config, finished) => {
  expect(deliveryOf(config, finished)?.deliveryLabel).toBe(label);
});

test('an address loses its country', () => {
  const delivery_address = '84 Bedford St, New York, United States';
  expect(deliveryOf({ delivery_address })?.address).toBe('84 Bedford St, New York');
});

test.each([
  [{}, []],
  [
    { transactions: [{ id: 2, created_at: 'odd' }, null, { title: 'No id' }, { id: 'a1' }] },
    [2, 'a1'],
  ],
])('the history %j holds %j', async (reply, ids) => {
  vi.stubGlobal('fetch', async () => Response.json(reply));
  expect((await getUserHistory()).transactions.map(({ id }) => id)).toEqual(ids);
});

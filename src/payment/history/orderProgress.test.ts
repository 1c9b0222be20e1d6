import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { transformTransaction } from './historyRecords';
import { isInProgress } from './orderProgress';
import type { TransactionRecord } from './transactionRecord';

beforeEach(() => setClock('2026-03-02T12:00:00Z'));
afterEach(() => setClock());

const steps = [
  { label: 'Placed', finished: true },
  { label: 'Preparing', finished: true },
  { label: 'Picked up', finished: false },
];

function orderOf({ pickup_time, ...delivery }: Record<string, string | null>, status = steps) {
  const record: TransactionRecord = {
    id: 1,
    title: 'Osteria Lucia',
    location_label: 'Soho',
    created_at: '2026-03-01T10:00:00Z',
    order: { pickup_time, status },
    ...('status' in delivery && { delivery_request: { config: delivery as { status: string } } }),
  };
  return transformTransaction(record);
}

const finished = steps.map((step) => ({ ...step, finished: true }));

test.each<[string, ReturnType<typeof orderOf>, boolean]>([
  ['to be picked up a day ago', orderOf({ pickup_time: '2026-03-01T12:00:00Z' }), true],
  ['to be picked up earlier still', orderOf({ pickup_time: '2026-03-01T11:59:59Z' }), false],
  ['picked up', orderOf({ pickup_time: '2026-03-02T11:00:00Z' }, finished), false],
  ['without a time', orderOf({}), false],
  ['on its way', orderOf({ status: 'sent', drop_off_eta: '2026-03-02T13:00:00Z' }), true],
  [
    'on its way for who knows how long',
    orderOf({ status: 'sent', pickup_time: '2026-03-02T11:00:00Z' }),
    false,
  ],
  [
    'brought',
    orderOf({
      status: 'sent',
      drop_off_eta: '2026-03-02T11:00:00Z',
      delivered_at: '2026-03-02T11:00:00Z',
    }),
    false,
  ],
  ['failed', orderOf({ status: 'failed', drop_off_eta: '2026-03-02T13:00:00Z' }), false],
])('an order %s is in progress: %s', (_, order, expected) => {
  expect(isInProgress(order)).toBe(expected);
});

test.each([
  [{ status: 'failed', delivered_at: '2026-03-02T11:00:00Z' }, 'Delivery Failed'],
  [{ status: 'sent', delivered_at: '2026-03-02T11:00:00Z' }, 'Delivered'],
  [{ status: 'sent' }, 'Preparing'],
])('a delivery with %o reads "%s"', (delivery, label) => {
  expect(orderOf(delivery).delivery?.deliveryLabel).toBe(label);
});

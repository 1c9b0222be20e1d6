import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { transformTransaction } from './historyRecords';
import { isActiveOrder, isInProgress } from './orderProgress';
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

test.each<[string, ReturnType<typeof orderOf>, boolean]>([
  ['picked up 23 hours ago', orderOf({ pickup_time: '2026-03-01T13:00:00Z' }, finished), true],
  ['picked up 25 hours ago', orderOf({ pickup_time: '2026-03-01T11:00:00Z' }, finished), false],
  ['with a time that can’t be read', orderOf({ pickup_time: 'soon' }), false],
  [
    'that failed two hours ago, long after its estimate',
    orderOf({
      status: 'failed',
      failed_at: '2026-03-02T10:00:00Z',
      drop_off_eta: '2026-02-27T10:00:00Z',
    }),
    true,
  ],
  [
    'to be brought tomorrow',
    orderOf({ status: 'new', drop_off_eta: '2026-03-03T18:00:00Z' }),
    true,
  ],
])('an order %s is active', (_, order, expected) => {
  expect(isActiveOrder(order)).toBe(expected);
});

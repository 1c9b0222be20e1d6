import { expect, test } from 'vitest';
import { transformTransaction } from '@/payment/history/historyRecords';
import { type HistoryFilter, pastRecords } from './historyFilters';

const kinds = ['order', 'redemption', 'paid', 'gift', 'refund', 'promotional'];
const records = kinds.map((credit_type, index) =>
  transformTransaction({ id: index + 1, credit_type }),
);

test.each<[HistoryFilter, (number | string)[], number[]]>([
  ['ALL', [], [1, 2, 3, 4, 5, 6]],
  ['REDEMPTIONS', [], [2, 5]],
  ['PURCHASES', [], [3]],
  ['GIFTS', [], [4, 6]],
  ['ALL', [1, '2'], [3, 4, 5, 6]],
  ['REDEMPTIONS', [2], [5]],
])('%s, with %j under way, lists %j', (filter, activeIds, listed) => {
  const active = activeIds.map((id) => transformTransaction({ id }));
  expect(pastRecords(records, active, filter).map(({ id }) => id)).toEqual(listed);
});

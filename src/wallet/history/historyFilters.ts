import type { Transaction } from '@/store/records/transaction';

export const historyFilters = [
  { label: 'All', type: 'ALL' },
  { label: 'Redemptions', type: 'REDEMPTIONS' },
  { label: 'Purchases', type: 'PURCHASES' },
  { label: 'Gifts', type: 'GIFTS' },
] as const;

export type HistoryFilter = (typeof historyFilters)[number]['type'];

const keptTypes = { REDEMPTIONS: 'purchase', PURCHASES: 'top-up', GIFTS: 'gift' } as const;

/** The rows of the main list. What is still under way stands above it, and nowhere else. */
export function pastRecords(
  records: Transaction[],
  activeItems: Transaction[],
  filter: HistoryFilter,
): Transaction[] {
  const activeIds = new Set(activeItems.map(({ id }) => String(id)));
  return records.filter(
    ({ id, type }) =>
      !activeIds.has(String(id)) && (filter === 'ALL' || type === keptTypes[filter]),
  );
}

export const showsActiveItems = (filter: HistoryFilter, query: string) =>
  query === '' && (filter === 'ALL' || filter === 'REDEMPTIONS');

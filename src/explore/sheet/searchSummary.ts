import { percent } from '@/core/money';
import { countLabel } from '@/domain/labels';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { CheckAverage } from '@/store/records/catalog';
import { getOpenAtSheetHeader } from '../filters/exploreFilterModel';

export const showSearchSheetHeader = ({ remoteQueryString }: SearchConfig) =>
  Boolean(remoteQueryString);

const sortLabels: Record<string, string> = { rating: 'Top Rated', reviewed: 'Best Reviewed' };

/** The filters in one line. Of more than two only the first is named. */
export function summarizeFilters(config: SearchConfig): string {
  const { filters = [], cuisines = [], cashBackPercent, rating, sort } = config;
  const parts = [
    cuisines.length === 0 && filters.length === 1 && filters[0]?.name,
    config.hasBalance && 'My Accounts',
    ...cuisines.map(({ name }) => name),
    config.hasDelivery && 'Delivery',
    config.hasTakeout && 'Takeout',
    config.hasReservations && 'Book Reservation',
    config.isNew && 'New Spots',
    config.hasPerks && 'Rewards',
    cashBackPercent && `${percent(cashBackPercent)}%+ Savora Cash Back`,
    config.openAt && getOpenAtSheetHeader(config),
    config.isRecommended && 'Recommended',
    rating && `${rating}+ Stars`,
    formatPriceLabel(config.price ?? []),
    sort && sortLabels[sort],
    config.label,
  ].filter(Boolean);
  return parts.length > 2 ? `${parts[0]}, + ${parts.length - 1} more` : parts.join(', ');
}

/** How many of the listed results the map shows. */
export function countInView(
  count: number,
  listed: number,
  { cashBackPercent, openAt }: SearchConfig,
): string {
  const inView = `${countLabel(count, 'location')} in map view`;
  if (!cashBackPercent || openAt?.day)
    return count === 0 && listed > 0
      ? `${countLabel(listed, 'location')} outside map view`
      : inView;
  return `${inView} ${count === 1 ? 'offers' : 'offer'} ${Math.round(percent(cashBackPercent))}% today`;
}

const amounts: [CheckAverage, string][] = [
  ['very_low', '$5'],
  ['low', '$10'],
  ['mid', '$25'],
  ['high', '$50'],
  ['very_high', '$100+'],
];

/** Neighbouring levels are a range, others a list. */
export function formatPriceLabel(levels: CheckAverage[]): string {
  const chosen = amounts.flatMap(([level, amount], place) =>
    levels.includes(level) ? { amount, place } : [],
  );
  const [first, last] = [chosen[0], chosen.at(-1)];
  if (!first || !last) return '';
  const isRange = first !== last && last.place - first.place === chosen.length - 1;
  return isRange
    ? `Price ${first.amount} - ${last.amount}`
    : `Price ${chosen.map(({ amount }) => amount).join(', ')}`;
}

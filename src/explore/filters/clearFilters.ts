import type { SearchConfig } from '@/domain/search/searchConfig';

export const DEFAULT_RATING = undefined;
export const DEFAULT_PRICE = undefined;
export const DEFAULT_CUISINES = undefined;
export const DEFAULT_OPEN = undefined;
export const DEFAULT_SORT = 'distance';

export const clearCuisines = (config: SearchConfig): SearchConfig => ({
  ...config,
  cuisines: DEFAULT_CUISINES,
  filters: undefined,
});

/** The day goes with the rate, since it tells on which day the rate has to be paid. */
export const clearCashBack = ({ openAt, ...config }: SearchConfig): SearchConfig => ({
  ...config,
  cashBackPercent: undefined,
  openAt: openAt?.dayPart ? { dayPart: openAt.dayPart } : DEFAULT_OPEN,
});

/** "Clear" of the sheet with all filters. The rate, the guide and the text with its order stay. */
export const clearAllFilters = (config: SearchConfig): SearchConfig => ({
  ...clearCuisines(config),
  rating: DEFAULT_RATING,
  price: DEFAULT_PRICE,
  openAt: DEFAULT_OPEN,
  hasPerks: undefined,
  isNew: undefined,
  isRecommended: undefined,
  hasDelivery: false,
  hasTakeout: false,
  hasReservations: false,
  sort: config.remoteQueryString ? config.sort : undefined,
});

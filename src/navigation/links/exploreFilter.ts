/*
 * Turns the words of a link into parts of a search configuration. Fixed words are looked up first,
 * then parts of the day, then the catalog's tags; prices and ratings have parsers of their own.
 * Input that isn't recognised gives undefined.
 */
import { queryAllTagsInline } from '@/domain/catalog/tags';
import type { OpenAt, SearchConfig } from '@/domain/search/searchConfig';
import type { CheckAverage } from '@/store/records/catalog';
import { sanitizeNumber } from './sanitizers';

type Filter = Partial<SearchConfig>;

/**
 * Keys match in exact case, unlike day parts and tags. Allowing undefined as a key lets an absent
 * word be looked up without a check.
 */
const byFilterWord = new Map<string | undefined, Filter>([
  ['my', { hasBalance: true }],
  ['new', { isNew: true }],
  ['recommended', { isRecommended: true }],
  ['rewards', { hasPerks: true }],
  ['reservations', { hasReservations: true }],
]);

const byTagWord = new Map<string | undefined, Filter>([
  ['delivery', { hasDelivery: true }],
  ['takeout', { hasTakeout: true }],
  ['reservations', { hasReservations: true }],
]);

const dayParts: OpenAt['dayPart'][] = [
  'breakfast',
  'brunch',
  'lunch',
  'dinner',
  'happy_hour',
  'late_night',
  'nightlife',
];

/** What a link to the map looks for. */
export function getExploreFilter(filterWord?: string, tagWord?: string): Filter | undefined {
  // A known filter word hides the tag word: "my" with "brunch" gives only hasBalance. The result
  // is the map's own object, shared between calls, so callers must not change it.
  const named = byFilterWord.get(filterWord) ?? byTagWord.get(tagWord);
  if (named) return named;
  const dayPart = dayParts.find((part) => part === tagWord?.toLowerCase());
  if (dayPart) return { openAt: { dayPart } };
  const tag = queryTagForDeepLink(tagWord);
  if (tag?.category === 'Marketing Guide')
    return { label: tag.name, sort: 'guide', filters: [tag], guide: tag };
  return tag && { filters: [tag] };
}

/** A kind of cooking comes before a tag of the same name. */
export function queryTagForDeepLink(slug: string | undefined) {
  if (!slug) return undefined;
  const tags = queryAllTagsInline();
  const find = (name: string) => tags.find((tag) => tag.slug.toLowerCase() === name.toLowerCase());
  const category = find(`category-${slug}`);
  // A marketing guide whose slug starts with "category-" is passed over here, and the plain slug
  // decides.
  return category && category.category !== 'Marketing Guide' ? category : find(slug);
}

export const PRICE_LEVEL_MAP = new Map<string, CheckAverage[]>([
  ['1', ['very_low', 'low']],
  ['2', ['mid']],
  ['3', ['high']],
  ['4', ['very_high']],
]);

/** "1,2", from the cheapest on. */
export function parsePriceParam(price: string | undefined): Pick<Filter, 'price'> | undefined {
  // "3, 1,1" becomes the set 3 and 1, sorted to 1 and 3, which gives very_low, low, high. Unknown
  // digits add nothing, and an absent price makes an empty set.
  const digits = new Set(price?.split(',').map((digit) => digit.trim()));
  const levels = [...digits].sort().flatMap((digit) => PRICE_LEVEL_MAP.get(digit) ?? []);
  return levels.length > 0 ? { price: levels } : undefined;
}

export const VALID_RATINGS = [3.5, 4, 4.5];

export function parseRatingParam(text: string | undefined): Pick<Filter, 'rating'> | undefined {
  const rating = sanitizeNumber(text);
  // Only an exact member of the list counts: 4.2 isn't rounded to 4 but gives undefined.
  return rating !== undefined && VALID_RATINGS.includes(rating) ? { rating } : undefined;
}

import type { Location } from '@/domain/entities';
import type { DayPart } from '@/store/records/catalog';

type SearchTheme = {
  label: string;
  /** Slugs, of which one has to be found nearby. */
  tags: string[];
  /** One of them has to be served nearby. None: any time of day. */
  dayparts: DayPart[];
};

export const SUGGESTED_SEARCH_THEMES: SearchTheme[] = [
  { label: 'Casual dinner spots', tags: ['casual'], dayparts: ['dinner'] },
  {
    label: 'Romantic night out',
    tags: ['date_night', 'steakhouse', 'wine', 'italian', 'cocktails', 'cocktail_bar'],
    dayparts: [],
  },
  {
    label: 'Cozy places nearby',
    tags: ['cocktails', 'cocktail_bar', 'wine', 'casual'],
    dayparts: [],
  },
  { label: 'Trendy new restaurants', tags: ['newly_added', 'highly_rated'], dayparts: [] },
  { label: 'Chill lunch spots', tags: ['lounge'], dayparts: ['lunch'] },
  { label: 'Lively dinner venues', tags: ['music'], dayparts: ['dinner'] },
  { label: 'Quiet coffee shop', tags: ['coffee'], dayparts: [] },
  { label: 'Family friendly dining', tags: ['family_friendly', 'american_fare'], dayparts: [] },
  {
    label: 'Fun group dinner',
    tags: ['brewery', 'newly_added', 'group_dining', 'smallbites', 'bar'],
    dayparts: [],
  },
  { label: 'Outdoor dining', tags: ['outdoorseating'], dayparts: [] },
  { label: 'Tacos and margaritas', tags: ['tacos', 'mexican', 'cocktails'], dayparts: [] },
  { label: 'Sushi with sake', tags: ['sushi', 'sake'], dayparts: [] },
  { label: 'Pizza and local beer', tags: ['pizza', 'italian', 'beer', 'brewery'], dayparts: [] },
  { label: 'Best burgers in town', tags: ['burger', 'american', 'new_american'], dayparts: [] },
  { label: 'Fresh seafood restaurants', tags: ['seafood'], dayparts: [] },
  { label: 'Vegan friendly spots', tags: ['vegan', 'vegetarian_friendly', 'salads'], dayparts: [] },
  { label: 'Healthy salads and smoothies', tags: ['salads', 'smoothies', 'healthy'], dayparts: [] },
  { label: 'BBQ and Southern cuisine', tags: ['barbecue', 'southern'], dayparts: [] },
  {
    label: 'Pasta and great wine lists',
    tags: ['pasta', 'wine', 'standout_wine_list', 'italian'],
    dayparts: [],
  },
  { label: 'Dessert and coffee', tags: ['dessert', 'coffee'], dayparts: [] },
];

const FEW = 19;
const NEAR_MILES = 20;

/** Of locations in order of distance: all that are near, or the first few where not many are. */
export function neighborhoodOf<T>(nearest: T[], milesTo: (location: T) => number | undefined): T[] {
  const next = nearest[FEW];
  const hasManyNear = next !== undefined && (milesTo(next) ?? Infinity) <= NEAR_MILES;
  if (!hasManyNear) return nearest.slice(0, FEW);
  const firstFar = nearest.findIndex((location) => (milesTo(location) ?? 0) > NEAR_MILES);
  return firstFar < 0 ? nearest : nearest.slice(0, firstFar);
}

/** The themes that these locations have something for. */
export function themesOf(
  locations: Pick<Location, 'tags' | 'brandTags' | 'supportedDayParts'>[],
): SearchTheme[] {
  const slugs = new Set(
    locations.flatMap(({ tags, brandTags }) => [...tags, ...brandTags]).map(({ slug }) => slug),
  );
  const isServed = (part: DayPart) =>
    locations.some(({ supportedDayParts }) => supportedDayParts[part]);
  return SUGGESTED_SEARCH_THEMES.filter(
    ({ tags, dayparts }) =>
      tags.some((tag) => slugs.has(tag)) && (dayparts.length === 0 || dayparts.some(isServed)),
  );
}

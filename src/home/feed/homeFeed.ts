import { SavoraAPI } from '@/core/api/SavoraAPI';
import { persistedQuery, queryClient, usePersistedQuery } from '@/core/queryCache';
import { flagOf, listOf, numberOf, requiredListOf, textOf } from '@/core/wire';

/** GET /api/v5/current_user/home is a list of them. */
export type RailRecord = {
  name: string;
  type: string;
  show_day_part_filter?: boolean | null;
  tag_ids?: number[] | null;
  sort_rule?: string[] | null;
  filter_rule?: string[] | null;
  location_ids?: number[] | null;
};

/** A rail of the home tab: its title, and the rules that pick its restaurants on the device. */
export type CarouselConfig = {
  /** Two rails of the same name and type have the same one. */
  id: string;
  name: string;
  /** "for_you", "tag_highlights", "house_accounts", "rewards", "favorites", "challenges" or another. */
  type: string;
  showDayPartFilter: boolean;
  /** A location needs one of them. */
  tagIds?: number[];
  /** Absent: the usual order. Empty: the order in which the locations come. */
  sortRules?: string[];
  filterRules?: string[];
  /** Empty: all locations. */
  locationIds: number[];
};

type HomeFeed = { feed: CarouselConfig[] };

const optionalListOf = <Entry>(list: unknown, convert: (item: unknown) => Entry | undefined) =>
  Array.isArray(list) ? listOf(list, convert) : undefined;

function toCarouselConfig(rail: RailRecord): CarouselConfig | undefined {
  const { name, type } = rail;
  if (typeof name !== 'string' || typeof type !== 'string') return undefined;
  return {
    id: `${name}-${type}`,
    name,
    type,
    showDayPartFilter: type === 'for_you' || flagOf(rail.show_day_part_filter),
    tagIds: optionalListOf(rail.tag_ids, numberOf),
    sortRules: optionalListOf(rail.sort_rule, textOf),
    filterRules: optionalListOf(rail.filter_rule, textOf),
    locationIds: listOf(rail.location_ids, numberOf),
  };
}

export const transformDiscoveryResponse = (rails: RailRecord[]): CarouselConfig[] =>
  requiredListOf(rails, toCarouselConfig);

export async function updateHomeFeed(): Promise<HomeFeed> {
  const { data } = await SavoraAPI().get<RailRecord[]>('/api/v5/current_user/home');
  return { feed: transformDiscoveryResponse(data) };
}

/** Shown until the server has answered once. */
const builtInFeed = transformDiscoveryResponse([
  {
    name: 'Featured',
    type: 'for_you',
    show_day_part_filter: true,
    filter_rule: ['max_distance:300'],
  },
  {
    name: 'Award-Winning',
    type: 'tag_highlights',
    location_ids: [],
    tag_ids: [66, 67, 68, 69],
    filter_rule: ['max_distance:300'],
    sort_rule: ['distance'],
  },
  { name: 'My House Accounts', type: 'house_accounts' },
  { name: 'My Rewards', type: 'rewards' },
  { name: 'My Favorites', type: 'favorites' },
  { name: 'My Challenges', type: 'challenges' },
]);

const KEY = 'home';
const FIVE_MINUTES = 300_000;

export const prefetchHomeFeed = () =>
  queryClient.prefetchQuery(persistedQuery(KEY, updateHomeFeed));

/** The rails of the home tab. `update` never rejects. */
export function useDiscovery() {
  const { data, loading, update } = usePersistedQuery(KEY, updateHomeFeed, {
    updateOnAppState: true,
    staleTime: FIVE_MINUTES,
  });
  return { carousels: data?.feed ?? builtInFeed, loading, update };
}

import { honours, tagId } from './tags';

/** GET /api/v5/current_user/home is a list of them. */
export type RailRecord = {
  name: string;
  type: string;
  show_day_part_filter?: boolean;
  tag_ids?: number[];
  sort_rule?: string[];
  filter_rule?: string[];
  location_ids?: number[] | null;
};

const about = (name: string, tagIds: number[], sort: string[]): RailRecord => ({
  name,
  type: 'tag_highlights',
  tag_ids: tagIds,
  filter_rule: ['max_distance:300'],
  sort_rule: sort,
  location_ids: [],
});

export const homeFeed: RailRecord[] = [
  {
    name: 'Featured',
    type: 'for_you',
    show_day_part_filter: true,
    filter_rule: ['max_distance:300'],
    sort_rule: ['popularity_b', 'distance'],
  },
  about('Newly Added', [honours.newlyAdded.id], ['distance']),
  about(
    'Award-Winning',
    [honours.awardWinning, honours.highlyRated, honours.criticsPick, honours.localFavorite].map(
      ({ id }) => id,
    ),
    ['distance'],
  ),
  { name: 'My House Accounts', type: 'house_accounts' },
  { name: 'My Rewards', type: 'rewards' },
  { name: 'My Favorites', type: 'favorites', location_ids: null },
  { name: 'My Challenges', type: 'challenges' },
  about('Date Night', [tagId('Date Night')], ['recommended']),
  about('Burgers', [tagId('Burger')], ['distance_chunk', 'popularity_a']),
  about('Coffee and Cake', [tagId('Coffee'), tagId('Dessert')], ['distance']),
];

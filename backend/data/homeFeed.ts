import type { RailRecord } from '@/home/feed/homeFeed';
import { honours, tagId } from './tags';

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
    filter_rule: ['max_distance:300', 'max_count:50'],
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
  {
    ...about('Morning to Midnight', ['Coffee', 'Pizza', 'Cocktails'].map(tagId), ['distance']),
    show_day_part_filter: true,
    filter_rule: ['max_distance:30', 'min_count:3', 'max_count:40'],
  },
  about('Date Night', ['Italian', 'Sushi', 'Seafood'].map(tagId), ['recommended']),
  // A type that the app doesn't know, with locations of its own in their own order.
  {
    name: 'Staff Picks',
    type: 'editorial',
    location_ids: [10_020, 10_003, 10_001, 10_007, 10_002],
    sort_rule: [],
  },
  {
    name: 'Favorites Close By',
    type: 'tag_highlights',
    tag_ids: null,
    sort_rule: null,
    filter_rule: ['favorite', 'max_distance:5', 'min_count:2'],
  },
  about('Burgers', [tagId('Burger')], ['distance_chunk', 'popularity_a']),
  about('Coffee and Cake', [tagId('Coffee'), tagId('Dessert')], ['distance']),
];

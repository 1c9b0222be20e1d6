/*
 * Checks the suggested search themes against the search over a generated city.
 */
import { expect, test } from 'vitest';
import { SUGGESTED_SEARCH_THEMES } from '@/explore/header/search/searchThemes';
import { createRestaurants } from './city';
import { search } from './search';

test('every search that the app suggests has a good match', () => {
  const city = createRestaurants({ locations: 60, brands: 40 });
  const unmatched = SUGGESTED_SEARCH_THEMES.map(({ label }) => label).filter((label) => {
    const { results, score_threshold } = search(city, label);
    // Without results the score is 0 and without a threshold the bar is 1, so a missing answer
    // counts as unmatched.
    return (results?.[0]?.score ?? 0) < (score_threshold ?? 1);
  });
  expect(unmatched).toEqual([]);
});

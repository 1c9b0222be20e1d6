/*
 * Checks which search filter a link's two words give, including which word wins when both are
 * known. The tags are put into the real store once, as the file loads, and each row reads them
 * from there.
 */
import { expect, test } from 'vitest';
import { setCache } from '@/store/brandsSlice';
import { store } from '@/store/store';
import { getExploreFilter } from './exploreFilter';

const guide = { id: 1, name: 'Best patios', slug: 'Best-Patios', category: 'Marketing Guide' };
const italian = { id: 2, name: 'Italian', slug: 'italian', category: 'Cuisine' };
const tags = { 1: guide, 2: italian };
// Spreading the current brands state keeps its other fields and replaces just the tags.
store.dispatch(setCache({ ...store.getState().brands, tags }));

// "CATEGORY-italian" finds nothing as "category-category-italian", then matches by its own slug
// regardless of case.
test.each<[filterWord: string | undefined, tagWord: string | undefined, expected: unknown]>([
  ['my', 'brunch', { hasBalance: true }],
  ['unheard-of', 'takeout', { hasTakeout: true }],
  [undefined, 'Happy_Hour', { openAt: { dayPart: 'happy_hour' } }],
  [undefined, 'best-patios', { label: 'Best patios', sort: 'guide', filters: [guide], guide }],
  [undefined, 'italian', { filters: [expect.objectContaining({ slug: 'category-Italian' })] }],
  [
    undefined,
    'CATEGORY-italian',
    { filters: [expect.objectContaining({ slug: 'category-Italian' })] },
  ],
  [undefined, 'unheard-of', undefined],
  [undefined, undefined, undefined],
])('the filter "%s" with the tag "%s"', (filterWord, tagWord, expected) => {
  expect(getExploreFilter(filterWord, tagWord)).toEqual(expected);
});

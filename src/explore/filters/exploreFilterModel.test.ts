import { expect, test } from 'vitest';
import { TAG_CATEGORIES } from '@/domain/catalog/tagCategories';
import type { OpenAt, SearchConfig } from '@/domain/search/searchConfig';
import { clearAllFilters, clearCashBack } from './clearFilters';
import {
  type Cuisine,
  getActiveFiltersCount,
  getOpenAtFilterLabel,
  getOpenAtSheetHeader,
  isFilterSet,
  toggleCuisine,
} from './exploreFilterModel';

const tag = (slug: string) => ({ id: 1, name: slug, slug });
const category = (slug: string, ...members: string[]): Cuisine => ({
  ...tag(slug),
  url: null,
  children: members.map(tag),
});
const region = { latitude: 40, longitude: -74, latitudeDelta: 1, longitudeDelta: 1 };

test.each<[string, SearchConfig, boolean, number]>([
  ['an area and an order', { region, sort: 'relevance', label: 'Nearby' }, false, 0],
  ['what was switched off', { cuisines: [], filters: [], rating: 0, isNew: false }, false, 0],
  ['an empty text', { remoteQueryString: '' }, false, 0],
  ['no ids', { locationIds: [] }, true, 0],
  ['no price levels', { price: [] }, true, 0],
  ['a rate of zero', { cashBackPercent: 0 }, true, 0],
  ['a balance', { hasBalance: true }, true, 0],
  ['a guide', { guide: tag('patios') }, true, 0],
  ['a tag', { filters: [tag('thai')] }, true, 0],
  ['a text', { remoteQueryString: 'ramen' }, true, 0],
  ['two cuisines count once', { rating: 4, cuisines: [tag('a'), tag('b')], openAt: {} }, true, 3],
  ['switches', { hasPerks: true, isRecommended: true, hasTakeout: true, price: ['mid'] }, true, 4],
])('filtered and counted: %s', (_, config, isFiltered, count) => {
  expect([isFilterSet(config), getActiveFiltersCount(config)]).toEqual([isFiltered, count]);
});

test.each<[OpenAt, string, string]>([
  [{ dayPart: 'now', day: 'FRIDAY' }, 'Open Now', 'Open Now'],
  [{ dayPart: 'happy_hour' }, 'Happy Hour', 'Open for Happy Hour'],
  [{ dayPart: 'late_night', day: 'MONDAY' }, 'Late Night - Monday', 'Open for Late Night, Monday'],
  [{ day: 'SATURDAY' }, 'Saturday', 'Open on Saturdays'],
  [{}, 'Open at', 'Open for '],
])('%o on its chip and over the results', (openAt, chip, header) => {
  expect([getOpenAtFilterLabel(openAt), getOpenAtSheetHeader({ openAt })]).toEqual([chip, header]);
});

test('beside another filter a day stands bare over the results', () => {
  expect(getOpenAtSheetHeader({ openAt: { day: 'SATURDAY' }, isNew: true })).toBe('Saturday');
});

const asian = category('asian', 'thai', 'sushi');

test.each<[string, Cuisine[], string[] | undefined]>([
  ['categories give their tags', [asian, category('italian', 'pizza')], ['thai', 'sushi', 'pizza']],
  ['a plain tag gives itself', [tag('bagels'), asian], ['bagels', 'thai', 'sushi']],
  ['a second press takes it off', [asian, { ...asian }], undefined],
  ['a category without tags is no free pass', TAG_CATEGORIES.slice(0, 1), ['category-Asian']],
])('cuisines: %s', (_, pressed, slugs) => {
  const { filters, rating } = pressed.reduce(toggleCuisine, { rating: 4 });
  expect([filters?.map(({ slug }) => slug), rating]).toEqual([slugs, 4]);
});

test('clearing all filters keeps the rate, and a text with its order', () => {
  const kept = { region, cashBackPercent: 0.1 };
  const off = { hasDelivery: false, hasTakeout: false, hasReservations: false };
  const config: SearchConfig = {
    ...toggleCuisine(kept, asian),
    ...{ hasDelivery: true, hasPerks: true, isNew: true, isRecommended: true },
    rating: 4,
    price: ['mid'],
    openAt: { dayPart: 'now' },
    sort: 'relevance',
  };
  expect(clearAllFilters(config)).toEqual({ ...kept, ...off });
  expect(clearAllFilters({ ...config, remoteQueryString: 'ramen' })).toMatchObject({
    remoteQueryString: 'ramen',
    sort: 'relevance',
  });
});

test.each<[OpenAt, OpenAt | undefined]>([
  [{ dayPart: 'dinner', day: 'FRIDAY' }, { dayPart: 'dinner' }],
  [{ day: 'FRIDAY' }, undefined],
])('clearing the rate takes the day out of %o', (openAt, left) => {
  expect(clearCashBack({ cashBackPercent: 0.1, openAt })).toEqual({ openAt: left });
});

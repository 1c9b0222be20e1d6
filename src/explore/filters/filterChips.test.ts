import { expect, test } from 'vitest';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { clearFilter, filterChips } from './filterChips';

const all = { cashBack: true, delivery: true, recommended: true };
const tag = (name: string) => ({ id: name.length, name, slug: name.toLowerCase() });

/** An active chip stands in brackets. */
const row = (config: SearchConfig, features = all) =>
  filterChips(config, features)
    .map(({ label, isActive }) => (isActive ? `[${label}]` : label))
    .join(', ');

test.each<[string, SearchConfig, RegExp]>([
  [
    'nothing is set',
    {},
    /^Open, Cuisine, Cash Back, Rating, Price, Delivery, Takeout, New, Recommended, Rewards, Reservations$/,
  ],
  [
    'active chips come first',
    { hasDelivery: true, price: [] },
    /^\[Price], \[Delivery], Open, Cuisine, Cash Back, Rating, Takeout/,
  ],
  [
    'active chips have an order of their own',
    { rating: 4, isRecommended: true, isNew: false },
    /^\[Recommended], \[Rating], Open/,
  ],
  [
    'a text brings the sort in place of the cuisine',
    { remoteQueryString: 'tacos' },
    /^Open, Cash Back, .*, Sort$/,
  ],
  [
    'a sort leads',
    { sort: 'relevance', filters: [tag('Thai')], isNew: true },
    /^\[Sort by relevance], \[New], Open, Cash Back/,
  ],
  ['the usual sort has no chip', { sort: 'distance' }, /^Open, Cuisine, .*, Reservations$/],
  [
    'one cuisine is named',
    { cuisines: [tag('Asian')], filters: [tag('Thai'), tag('Ramen')] },
    /^\[Asian], Open/,
  ],
  ['two are not', { cuisines: [tag('Asian'), tag('Pizza')] }, /^\[Cuisine], Open/],
  ['a searched tag is named', { cuisines: [], filters: [tag('Thai')] }, /^\[Thai], Open/],
  [
    'the time is named',
    { openAt: { dayPart: 'lunch', day: 'MONDAY' } },
    /^\[Lunch - Monday], Cuisine/,
  ],
])('%s', (_, config, expected) => expect(row(config)).toMatch(expected));

test('a chip that the member lacks stays away, also when its filter is set', () => {
  expect(row({ hasDelivery: true }, { cashBack: false, delivery: false, recommended: false })).toBe(
    'Open, Cuisine, Rating, Price, Takeout, New, Rewards, Reservations',
  );
});

test.each<[Parameters<typeof clearFilter>[1], SearchConfig, SearchConfig]>([
  ['cashBack', { cashBackPercent: 0.2, openAt: { day: 'MONDAY' } }, {}],
  ['cuisine', { cuisines: [tag('Asian')], filters: [tag('Thai')], rating: 4 }, { rating: 4 }],
  ['price', { price: [], rating: 4 }, { rating: 4 }],
])('the cross of the %s chip', (key, before, after) =>
  expect(clearFilter(before, key)).toEqual(after),
);

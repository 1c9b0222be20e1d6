/*
 * Checks how a list of menus and a search query turn into menu choices, headings and rows. Two
 * small menus with known item names go through `buildMenuList`, and the names that come out are
 * compared as joined text. A separate case checks the cap on long categories.
 */
import { expect, test } from 'vitest';
import type { OrderCategory, OrderMenu } from '../model/orderMenu';
import { sampleOption } from '../model/sampleChoices';
import { buildMenuList } from './useMenuList';

const category = (name: string, items: string[], isRootCategory = true): OrderCategory => ({
  posId: name,
  name,
  isRootCategory,
  items: items.map((item) => ({
    ...sampleOption(item),
    image: undefined,
    categoryId: name,
    portions: [],
  })),
});
const menu = (name: string, categories: OrderCategory[]): OrderMenu => ({
  posId: name,
  name,
  categories,
  modifiers: {},
  itemAvailability: {},
  visibility: {},
  availability: { alwaysAvailable: true },
  isAvailable: true,
});
const morning = menu('Morning', [category('Eggs', ['Omelette', 'Ham & Eggs'])]);
const dinner = menu('Dinner', [
  category('Mains', ['Hamburger', 'Trout']),
  category('Sweets', ['Crème Brûlée'], false),
]);
const names = (list: { name: string }[]) => list.map(({ name }) => name).join(', ');

test.each([
  ['no query', '', 'Morning, Dinner', 'Mains, Hamburger, Trout, Sweets, Crème Brûlée', 'Mains'],
  ['both menus have it', 'HAM', 'Morning, Dinner', 'Mains, Hamburger', 'Mains'],
  ['accents and blanks don’t count', 'cremebr', 'Dinner', 'Sweets, Crème Brûlée', ''],
  ['only another menu has it', 'omel', 'Morning', 'Eggs, Omelette', 'Eggs'],
  ['a category’s name finds nothing', 'mains', '', '', ''],
])('%s', (_, query, menus, rows, chips) => {
  // Dinner is the chosen menu, so “HAM” shows its Hamburger although Morning comes first and has
  // Ham & Eggs. “omel”, which Dinner lacks, falls back to Morning.
  const list = buildMenuList(dinner, [morning, dinner], query);
  expect([list.menuList, list.listViewItems, list.stickyCategories].map(names)).toEqual([
    menus,
    rows,
    chips,
  ]);
});

test('a category shows 101 items at most', () => {
  const wines = Array.from({ length: 150 }, (_, index) => `Wine ${index}`);
  const cellar = menu('Cellar', [category('Red', wines), category('White', wines)]);
  // With no menu chosen the first result is shown. The limit holds for each category by itself:
  // 150 wines become 101 in both.
  const { categories } = buildMenuList(undefined, [cellar], '');
  expect(categories.map(({ items }) => items.length)).toEqual([101, 101]);
});

/*
 * Runs small hand-built feeds through orderMenuAt and checks the menus that come out. The builders
 * below make records in the wire's shape, with each id equal to its name unless a test overrides
 * it. Most expectations read the menus of one mode, because hiding and removal of duplicates
 * happen there and not in the full list. The last test compares objects by identity, which the
 * caching in orderMenuData has to preserve.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import type {
  CategoryRecord,
  MenuItemRecord,
  MenuRecord,
  ModifierGroupRecord,
  ModifierOptionRecord,
  OrderMenuFeed,
} from './menuFeed';
import type { OrderMenuData } from './orderMenu';
import { orderMenuAt } from './orderMenuData';

/**
 * Serves as an item or as an option, so it accepts the fields of both. It has no price unless one
 * is given, and a missing price is read as 0.
 */
const thing = (pos_id: string, more?: Partial<MenuItemRecord & ModifierOptionRecord>) => ({
  pos_id,
  name: pos_id,
  description: null,
  pricing_strategy: 'BASE_PRICE',
  content_advisories: { alcohol: { contains_alcohol: 'NO' } },
  ...more,
});
const alcohol = { content_advisories: { alcohol: { contains_alcohol: 'YES' } } };

const category = (name: string, items: MenuItemRecord[], ...categories: CategoryRecord[]) => ({
  pos_id: name,
  name,
  menu_items: items,
  categories,
});

const menu = (name: string, categories: CategoryRecord[], more?: Partial<MenuRecord>) => ({
  pos_id: name,
  name,
  categories,
  availability: { always_available: true },
  ...more,
});

/**
 * The options get their array indexes as keys, so a conversion that took ids from the keys instead
 * of pos_id would fail these tests.
 */
const group = (name: string, mode: string, ...options: ModifierOptionRecord[]) => ({
  pos_id: name,
  name,
  modifier_options: Object.fromEntries(options.entries()),
  required_mode: mode,
  min_selections: 0,
  max_selections: null,
  is_multi_select: true,
  pricing_strategy: 'NONE',
});

/**
 * Item 123 has four units left and 124 is sold out; an item with another id has no stock entry.
 */
const feedOf = (menus: MenuRecord[], ...groups: ModifierGroupRecord[]): OrderMenuFeed => ({
  config: { menus, modifiers: Object.fromEntries(groups.entries()), time_zone: 'America/Chicago' },
  availability: { 123: 4, 124: 'OUT_OF_STOCK' },
  schedules: [],
  overrides: [],
  takeout_prep_time: 15,
});

const menuOf = (...items: MenuItemRecord[]) => menu('Lunch', [category('Mains', items)]);

/**
 * 6 January 2025 is a Monday. The time is read as Chicago's own, like the feed's zone.
 */
const monday = (time: string) =>
  DateTime.fromISO(`2025-01-06T${time}`, { zone: 'America/Chicago' });
const read = (feed: OrderMenuFeed) => orderMenuAt(feed, monday('12:00'), true);
const itemsOf = (menus: OrderMenuData['menus']) =>
  menus.flatMap(({ categories }) => categories.flatMap(({ items }) => items));

test('sub-categories follow their parent, and an item shows in its first category only', () => {
  // Soup is also in A and pie is also in D, so C loses one item to an earlier category and takes
  // one from a later category.
  const c = category('C', [thing('soup'), thing('pie')]);
  const a = category('A', [thing('soup')], category('B', [], c));
  const { menus, pickUpMenus } = read(feedOf([menu('Lunch', [a, category('D', [thing('pie')])])]));
  const outline = ([first]: typeof menus) =>
    first?.categories.map(({ name, isRootCategory, items }) => [
      name,
      isRootCategory,
      items.length,
    ]);
  // The full list keeps duplicates and empty categories, so C still counts both of its items.
  expect(outline(menus)).toEqual([
    ['A', true, 1],
    ['B', false, 0],
    ['C', false, 2],
    ['D', true, 1],
  ]);
  // B had no items to begin with and is dropped before duplicates are removed. D loses its pie to
  // C only afterwards, and so stays with 0 items.
  expect(outline(pickUpMenus)).toEqual([
    ['A', true, 1],
    ['C', false, 1],
    ['D', true, 0],
  ]);
  expect(itemsOf(pickUpMenus).map(({ categoryId }) => categoryId)).toEqual(['A', 'C']);
});

test('an item needs a letter or a digit in its name, and a price that can be read', () => {
  // All five share one id. That does no harm here, because the full list isn't cleared of
  // duplicates.
  const named = ['---', '* *', '', '7UP', 'Fries (large)'].map((name) => thing('any', { name }));
  // An unreadable price removes the item, whereas a missing one counts as 0.
  const items = [...named, thing('Lobster', { price: Number.NaN })];
  // The escapes are zero-width spaces, which the conversion puts just inside the brackets.
  expect(itemsOf(read(feedOf([menuOf(...items)])).menus)).toMatchObject([
    { name: '7UP', price: 0 },
    { name: 'Fries (\u200Blarge\u200B)' },
  ]);
});

test('items and the options that draw on them know their stock', () => {
  // Only the first id leads to an item of this menu: its second part is 123. For 456.789 there is
  // no such item, and an id without a point names none.
  const options = [thing('456.123.9', { default_quantity: 2 }), thing('456.789'), thing('123')];
  const lunch = menuOf(thing('123'), thing('124'), thing('125'));
  const { menus } = read(feedOf([lunch], group('Sides', 'OPTIONAL', ...options)));
  // A count becomes both the availability and the maximum quantity. A word such as OUT_OF_STOCK
  // sets no maximum, and an item without a stock entry has neither.
  expect(itemsOf(menus).map((item) => [item.maxQuantity, item.availability])).toEqual([
    [4, 4],
    [undefined, 'OUT_OF_STOCK'],
    [undefined, undefined],
  ]);
  // The group is found by its pos_id, though its key in the feed was 0.
  expect(menus[0]?.modifiers.Sides).toMatchObject({
    defaultOptions: ['456.123.9'],
    modifierOptions: [
      { menuItemPosId: '123', defaultQuantity: 1 },
      { menuItemPosId: undefined, defaultQuantity: 0 },
      { menuItemPosId: undefined, defaultQuantity: 0 },
    ],
  });
});

test('each mode has its menus', () => {
  const food = [category('Mains', [thing('soup')])];
  const data = read(
    feedOf([
      menu('Both', food),
      menu('Counter', food, { visibility_level: ['takeout'] }),
      menu('Courier', food, { visibility_level: ['delivery'] }),
      menu('Neither', food, { visibility_level: [] }),
      menu('Bar', [category('Beer', [thing('ale', alcohol)])]),
      menu('Empty', [category('Soon', [], category('Later', []))]),
    ]),
  );
  const names = (menus: typeof data.menus) => menus.map(({ name }) => name);
  // An empty visibility list hides a menu in both modes, yet leaves it in the full list. Only the
  // menu without a single item is missing.
  expect(names(data.menus)).toEqual(['Both', 'Counter', 'Courier', 'Neither', 'Bar']);
  expect(names(data.pickUpMenus)).toEqual(['Both', 'Counter', 'Bar']);
  // Bar is gone because its one item is alcohol: without it the category is empty, and then so is
  // the menu.
  expect(names(data.deliveryMenus)).toEqual(['Both', 'Courier']);
});

/**
 * In delivery this group has no option left, while Drink below survives through its soda.
 */
const wine = group('Wine', 'REQUIRED', thing('red', alcohol));
const drink = group('Drink', 'OPTIONAL', thing('ale', alcohol), thing('soda'));

test.each([
  ['a required group of alcohol beside another group takes the item', ['Wine', 'Drink'], undefined],
  ['a required group of alcohol alone goes by itself', ['Wine'], []],
  ['an unknown group goes, and requires nothing', ['Gone', 'Drink'], ['Drink']],
])('in delivery %s', (_, modifiers, left) => {
  const { deliveryMenus } = read(feedOf([menuOf(thing('plate', { modifiers }))], wine, drink));
  // When the item goes, its category and menu go with it, so there is no first item and the result
  // is undefined.
  expect(itemsOf(deliveryMenus)[0]?.modifiers).toEqual(left);
});

test('a portion without a group goes; a group that stays keeps all its options', () => {
  const portions = [
    { pos_id: 'left', name: 'Left', modifiers: ['Wine'] },
    { pos_id: 'right', name: 'Right', modifiers: ['Wine', 'Drink'] },
  ];
  const { deliveryMenus } = read(feedOf([menuOf(thing('pizza', { portions }))], wine, drink));
  // Wine drops out of both portions. That leaves the left one with no group, and the right one
  // with Drink.
  expect(itemsOf(deliveryMenus)[0]?.portions).toEqual([
    { posId: 'right', name: 'Right', modifiers: ['Drink'] },
  ]);
  // The ale is still listed in the delivery menu's group, so whoever shows the options has to
  // filter them by mode.
  expect(deliveryMenus[0]?.modifiers.Drink?.modifierOptions).toHaveLength(2);
});

test('as time passes, only a menu that opens or closes is a new object', () => {
  // The end is exclusive: the menu is served at 10:59 and no longer at 11:00.
  const schedule = [{ days: ['MONDAY'], time_ranges: [{ start: '07:00', end: '11:00' }] }];
  const morning = menu('Morning', [category('Eggs', [thing('omelet')])], {
    availability: { always_available: false, schedule },
  });
  const feed = feedOf([morning, menuOf(thing('soup'))]);
  const served = ({ pickUpMenus }: OrderMenuData) => pickUpMenus.map((one) => one.isAvailable);

  const early = orderMenuAt(feed, monday('10:58'), true);
  expect(served(early)).toEqual([true, true]);
  // A minute later the same menus are served, so the very same object must come back.
  expect(orderMenuAt(feed, monday('10:59'), true)).toBe(early);

  const late = orderMenuAt(feed, monday('11:00'), true);
  expect(served(late)).toEqual([false, true]);
  // The closed menu is a new object, but a shallow copy: its categories are still the ones
  // converted once from the feed.
  expect(late.pickUpMenus[0]?.categories).toBe(early.pickUpMenus[0]?.categories);
  expect(late.pickUpMenus[1]).toBe(early.pickUpMenus[1]);
  expect(late.hours).toBe(early.hours);

  // 10:00 lies within the morning hours, but when the location takes no orders for that time, no
  // menu counts as served.
  expect(served(orderMenuAt(feed, monday('10:00'), false))).toEqual([false, false]);
});

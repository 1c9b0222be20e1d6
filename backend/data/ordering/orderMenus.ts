/*
 * Puts together the order menus of a place in the record shape of the menu feed. The fixed
 * categories and their items are built once, when the module loads, and the same objects go into
 * the menus of every place. menusOf then chooses among them by cuisine, ordering hours and
 * delivery, and adds main dishes of the place's own cuisine. A length set for the location in the
 * state replaces all of this with one long generated menu.
 */
import { required } from '@/core/wire';
import { daysOfWeek } from '@/domain/hours/weekdays';
import type { CategoryRecord, MenuRecord } from '@/ordering/model/menuFeed';
import type { StockMap } from '@/ordering/model/orderMenu';
import type { State } from '../../state';
import type { Place } from '../city';
import type { CuisineName } from '../cuisines';
import { mainDishes } from './mainDishes';
import { alcohol, asks, category, idOf, item, on, pricedBy, sequence } from './menuParts';
import { groups } from './modifierGroups';
import { orderingWeekOf } from './orderingHours';

/**
 * The keys spell dish names from the categories below in lower case with hyphens. A value is
 * either a status word or a number, and 0 is an entry of its own, not a missing one.
 */
export const usualStock: StockMap = {
  'rosemary-fries': 'IN_STOCK',
  'charred-broccolini': 3,
  'marinated-olives': 8,
  'truffle-potatoes': 'OUT_OF_STOCK',
  'olive-oil-cake': 'LOW_STOCK',
  'pistachio-gelato': 0,
};

/**
 * The price hangs on the group whose id is given here. Each caller also asks that same group,
 * since without the question a guest could not choose the size that sets the price.
 */
const bySize = ({ pos_id }: { pos_id: string }) =>
  pricedBy('SIZE_PRICE', { size_specific_pricing_guid: pos_id });

/**
 * Both halves offer the same sauces and toppings, so only the name, and the id made from it, tells
 * them apart.
 */
const half = (name: string) => ({
  pos_id: idOf(name),
  name,
  ...asks(groups.halfSauce, groups.halfToppings),
});

/**
 * Margherita states 0 because its price comes from the crust size, while Half and Half has a fixed
 * price of 18 and asks its questions per portion.
 */
const oven = category('From the Oven', [
  item(['Margherita', 0, 'Crushed tomato, fresh mozzarella and basil.', 'pizza'], {
    ...bySize(groups.crustSize),
    ...asks(groups.crustSize, groups.toppings),
  }),
  item(['Half and Half', 18, 'One crust, two minds. Dress each half as you like.', 'pizza'], {
    portions: [half('Left Half'), half('Right Half')],
  }),
  item(
    ['Flatbread and Spreads', 12, 'Two spreads come with it, more cost a little.', 'mezze'],
    asks(groups.spreads),
  ),
]);

const hasOven = (cuisine: CuisineName) => ['pizza', 'italian', 'mediterranean'].includes(cuisine);

/**
 * Kept as a constant because two categories hold it: both list the same object, and so the same
 * id.
 */
const fries = item(['Rosemary Fries', 6, 'Cut by hand and fried twice.'], asks(groups.dip));

const sides = category('Sides', [
  fries,
  item(['Charred Broccolini', 7.5, 'With lemon and toasted almonds.', 'salad']),
  item(['Truffle Potatoes', 9, 'Smashed, crisped and showered with parmesan.']),
  item(['Marinated Olives', 4.35, 'With orange peel and fennel seed.', 'mezze']),
  // A line between items, which the app leaves out.
  item(['-----', 0, '']),
  item(['Roasted Tomato Soup', 0, 'With a swirl of cream.', 'curry'], {
    ...pricedBy('SIZE_SEQUENCE_PRICE', {
      size_specific_pricing_guid: groups.soupSize.pos_id,
      size_sequence_pricing_rules: [sequence([5]), sequence([5], 'Cup'), sequence([8.5], 'Bowl')],
    }),
    ...asks(groups.soupSize),
  }),
  item(
    ['Warm Bread (2 pieces)', 0, 'With whipped butter and sea salt.'],
    pricedBy('SEQUENCE_PRICE', { size_sequence_pricing_rules: [sequence([3, 2.5])] }),
  ),
]);

const sweets = category('Something Sweet', [
  item(['Olive Oil Cake', 8, 'With candied lemon and mascarpone.', 'dessert']),
  item(['Pistachio Gelato', 6.5, 'Two scoops, churned this morning.', 'dessert']),
  item(
    ['Cheese Plate with a Glass', 19, 'Three cheeses and a wine to match.', 'mezze'],
    asks(groups.pairing, groups.extras),
  ),
]);

const latte = item(['Honey Latte', 0, 'A double shot, with cinnamon.', 'coffee'], {
  ...bySize(groups.cupSize),
  ...asks(groups.cupSize, groups.milk),
});

/**
 * The usual price is given twice, in the item and in this rule, and the two have to agree. Mint
 * Lemonade states 5 in both and has 3.5 as its price from 16:00 to 18:00 on each day of the week.
 */
const happyHour = (base_price: number, time_specific_price: number) =>
  pricedBy('TIME_SPECIFIC_PRICE', {
    time_specific_pricing_rules: [
      { base_price, time_specific_price, schedule: on(daysOfWeek, '16:00', '18:00') },
    ],
  });

const drinks = category(
  'Drinks',
  [
    item(
      ['Mint Lemonade', 5, 'Squeezed to order. Less from 4 to 6 pm.', 'drinks'],
      happyHour(5, 3.5),
    ),
  ],
  [
    category('Coffee', [latte]),
    category('Beer and Wine', [
      item(['Hazy Pale Ale', 8, 'Brewed across the river.', 'drinks'], alcohol),
      item(['Bottle of House Red', 29, 'Light, bright and good a little chilled.'], alcohol),
    ]),
  ],
);

const breakfast = category('Breakfast', [
  item(
    ['Two Eggs and Toast', 11, 'With roasted tomatoes and salted butter.', 'breakfast'],
    asks(groups.eggs, groups.extras),
  ),
  item(['Ricotta Pancakes', 13.5, 'With blueberries and warm maple syrup.', 'dessert']),
  item(['Shakshuka', 14, 'Eggs baked in peppers and tomato.', 'curry'], asks(groups.heat)),
]);

const feasts = category('For the Table', [
  item(
    ['Dinner for Two', 48, 'Two mains, two sides and a dessert to share.', 'mezze'],
    asks(groups.heat),
  ),
  item(
    ['Family Feast', 86, 'Feeds five, with enough left for lunch.', 'friedChicken'],
    asks(groups.heat, groups.dip),
  ),
]);

/**
 * The extra fields are spread last and replace the defaults whole, without merging. A caller that
 * sets a schedule must therefore pass always_available along with it.
 */
const menu = (
  name: string,
  categories: CategoryRecord[],
  more?: Partial<MenuRecord>,
): MenuRecord => ({
  pos_id: idOf(name),
  name,
  categories,
  visibility_level: ['pos', 'takeout', 'delivery'],
  availability: { always_available: true, schedule: null },
  ...more,
});

/**
 * Times are compared as text, which works while they are written as HH:mm with leading zeros. A
 * week from 00:00 counts as early, one from 11:00 does not. A single early day is enough, and days
 * without ranges are passed over.
 */
const opensEarly = (place: Place) =>
  orderingWeekOf(place).some(({ time_ranges }) =>
    time_ranges?.some(({ start }) => start < '11:00'),
  );

const CATEGORY_LENGTH = 25;

/** The dishes of all kitchens, over and over. */
export function longMenu(length: number): MenuRecord {
  const dishes = Object.values(mainDishes).flat();
  const items = Array.from({ length }, (_, index) => {
    // The index wraps around, so the dishes start again when the length exceeds their number. The
    // running number added to the name keeps repeated dishes distinct.
    const [name, ...rest] = required(dishes[index % dishes.length]);
    return item([`${name} No. ${index + 1}`, ...rest]);
  });
  // Rounding up keeps the last, partly filled category: 60 items make three categories of 25, 25
  // and 10.
  const categories = Array.from({ length: Math.ceil(length / CATEGORY_LENGTH) }, (_, index) =>
    category(
      `Course ${index + 1}`,
      items.slice(index * CATEGORY_LENGTH, (index + 1) * CATEGORY_LENGTH),
    ),
  );
  return menu('All Day', categories);
}

export function menusOf(place: Place, lengths: State['menuLengths']): MenuRecord[] {
  const { cuisine, record } = place;
  const length = lengths[record.id];
  // A length of 0 counts like a missing one and leads to the ordinary menus.
  if (length) return [longMenu(length)];

  const mains = mainDishes[cuisine].map((dish) => item(dish, asks(groups.side, groups.extras)));
  // The fries stand among the sides as well, and show only here.
  const favorites = category('House Favorites', [...mains, fries]);
  const morning = menu('Morning', [breakfast, category('Coffee', [latte])], {
    availability: { always_available: false, schedule: on(daysOfWeek, '06:00', '11:00') },
  });
  const delivered = menu('Delivery Feasts', [feasts], { visibility_level: ['delivery'] });
  // Without delivery, All Day must name its channels, since the default of menu() would include
  // delivery; with delivery the list is replaced by null. Seasonal holds a category without items.
  return [
    ...(opensEarly(place) ? [morning] : []),
    menu('All Day', [favorites, ...(hasOven(cuisine) ? [oven] : []), sides, sweets, drinks], {
      visibility_level: record.delivery ? null : ['pos', 'takeout'],
    }),
    ...(record.delivery ? [delivered] : []),
    menu('Seasonal', [category('Coming Soon', [])]),
  ];
}

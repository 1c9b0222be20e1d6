/*
 * Defines the groups of choices that items on an ordering menu can ask for. Groups don't nest;
 * they point to each other by id, as the fries do to the dips and the chili honey to the heat.
 * Whoever follows such an id needs the target group at hand as well. Groups that others point to
 * are constants declared first, because their ids are read while the module loads.
 */
import { alcohol, asks, group, idOf, option, pricedBy, sequence } from './menuParts';

/**
 * Extra fields for an option that starts out with a quantity of one. In a group that allows a
 * single selection, no more than one option should carry them.
 */
const chosen = { default_quantity: 1 };
const severalTimes = { allows_duplicates: true };

/** An option that takes from the stock of the item with the same name. */
const fromStock = (prefix: string, name: string) => ({ pos_id: `${prefix}.${idOf(name)}` });

/** Options that cost what their group's rules say. */
const groupPriced = (names: string[]) =>
  names.map((name) => option(name, null, { ...pricedBy('GROUP_PRICE', {}), ...severalTimes }));

const cupSize = group(
  'Cup Size',
  [1, 1],
  [option('Small', 3.5), option('Medium', 4.25), option('Large', 5)],
);

/**
 * The topping prices find their size by the ids made from these two names, so a renamed size must
 * be renamed in the topping rules too.
 */
const crustSize = group('Size', [1, 1], [option('Ten Inch', 14), option('Fourteen Inch', 19)]);

/**
 * The garden salad has no price of its own and points here for it: 3 for the regular size, 5.50 to
 * share.
 */
const sideSize = group('Side Size', [1, 1], [option('Regular', 3), option('To Share', 5.5)]);

const heat = group(
  'Heat',
  [1, 1],
  [option('Gentle', null, chosen), option('Warm'), option('Fiery', 0.25)],
);

const dip = group(
  'Pick a Dip',
  [1, 2],
  [
    option('Roasted Garlic Aioli', null, chosen),
    option('Smoked Ketchup'),
    option('Chili Honey', 0.75, asks(heat)),
  ],
);

/**
 * The price of a topping depends on the size and on how many came before it. On the fourteen-inch
 * crust three toppings cost 2.50, 2 and 1.50, together 6; on the ten-inch one the first two cost
 * 1.50 and 1, together 2.50.
 */
const toppingRules = {
  size_specific_pricing_guid: crustSize.pos_id,
  size_sequence_pricing_rules: [
    sequence([1.5, 1], 'Ten Inch'),
    sequence([2.5, 2, 1.5], 'Fourteen Inch'),
  ],
};

/**
 * The keys serve the code only, while the ids come from the display names, so a new display name
 * changes the id that items refer to. A minimum above zero makes a group required, and null as the
 * maximum sets no upper limit. For the spreads, two are required and free, the third costs 2.50
 * and the fourth 1.75, so all four come to 4.25.
 */
export const groups = {
  cupSize,
  crustSize,
  sideSize,
  heat,
  dip,
  /** Its fries ask for a dip, and one of the dips for its heat. */
  side: group(
    'Add a Side',
    [0, 1],
    [
      option('Rosemary Fries', 4, asks(dip)),
      option(
        'Garden Salad',
        null,
        pricedBy('SIZE_PRICE', { size_specific_pricing_guid: sideSize.pos_id }),
      ),
      option('Charred Broccolini', 5, fromStock('side', 'Charred Broccolini')),
      option('Truffle Potatoes', 6, fromStock('side', 'Truffle Potatoes')),
    ],
  ),
  extras: group(
    'Extras',
    [0, null],
    [
      option('Fresh Herbs', null, { default_quantity: 2 }),
      option('Pickled Onions', 0.75),
      option('Avocado', 2.5, severalTimes),
      option('Marinated Olives', 2, { ...fromStock('extra', 'Marinated Olives'), ...severalTimes }),
    ],
  ),
  toppings: group(
    'Toppings',
    [0, 5],
    groupPriced(['Wild Mushrooms', 'Spicy Salami', 'Artichokes', 'Whipped Feta', 'Sweet Peppers']),
    pricedBy('SIZE_SEQUENCE_PRICE', toppingRules),
  ),
  halfSauce: group(
    'Sauce',
    [1, 1],
    [option('Crushed Tomato', null, chosen), option('Basil Pesto', 1), option('Garlic Cream', 1)],
  ),
  halfToppings: group(
    'On This Half',
    [0, 3],
    [option('Burrata', 2.5), option('Fennel Sausage', 2), option('Roasted Eggplant', 1.25)],
  ),
  spreads: group(
    'Choose Your Spreads',
    [2, 4],
    groupPriced(['Hummus', 'Smoky Eggplant', 'Walnut and Red Pepper', 'Minted Yogurt']),
    pricedBy('SEQUENCE_PRICE', { size_sequence_pricing_rules: [sequence([0, 0, 2.5, 1.75])] }),
  ),
  /** The soup's own rules hold its prices. */
  soupSize: group('Cup or Bowl', [1, 1], [option('Cup', null, chosen), option('Bowl')]),
  milk: group(
    'Milk',
    [0, 1],
    [option('Whole Milk', null, chosen), option('Oat Milk', 0.75), option('Almond Milk', 0.75)],
  ),
  eggs: group(
    'How Do You Like Your Eggs?',
    [1, 1],
    [option('Sunny Side Up'), option('Scrambled'), option('Poached')],
  ),
  /** Nothing but alcohol: an item that requires it isn't delivered. */
  pairing: group(
    'Your Glass',
    [1, 1],
    [option('Crisp White', null, alcohol), option('Juicy Red', 1, alcohol)],
  ),
};

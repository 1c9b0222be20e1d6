/*
 * Turns short argument lists into menu entry records and fills the categories that don't depend on
 * a location's cuisine. The shaping happens in one function, which formats the price, derives the
 * image path and tags vegan dishes. The categories are built once, when the module loads, and
 * locationMenus.ts puts the same objects into the menus of different places, so changing one in
 * place would show up in all of those menus.
 */
import type { MenuCategoryRecord, MenuEntryRecord } from '@/restaurant/menu/locationMenu';
import type { PictureKind } from '../../pictures';
import { idOf } from '../ordering/menuParts';

type Extras = { picture?: PictureKind; badge?: string };

/**
 * A number becomes dollars with two decimals, so 6.5 gives "$6.50". A string such as 'Market
 * price' passes through as it is, and null stays null. The image path joins the picture kind with
 * the id made from the title, so renaming a dish also changes the file it points to. The badge
 * must be exactly 'Vegan' to fill dietary_info; with another spelling the list stays empty.
 */
export const entry = (
  title: string,
  price: number | string | null,
  description: string | null,
  { picture, badge }: Extras = {},
): MenuEntryRecord => ({
  title,
  description,
  price: typeof price === 'number' ? `$${price.toFixed(2)}` : price,
  badge: badge ?? null,
  image: picture ? { path: `${picture}/${idOf(title)}.jpg` } : null,
  dietary_info: badge === 'Vegan' ? ['vegan'] : [],
});

/**
 * The order matters: the Happy Hour menu takes the items from index 2 on, which are the olives and
 * the oysters. A dish inserted above them would move that cut.
 */
export const starters: MenuCategoryRecord = {
  title: 'Starters',
  items: [
    entry('Plates to Share', 18, 'Three small things from the kitchen, with warm flatbread.', {
      picture: 'mezze',
      badge: 'For the table',
    }),
    entry('Soup of the Day', 9, 'Ask what is in the pot. With bread and cultured butter.'),
    entry('Marinated Olives', 6.5, 'Orange peel, fennel seed and bay.', { badge: 'Vegan' }),
    entry('Oysters on the Half Shell', 'Market price', 'With lemon and shallot vinegar.'),
  ],
};

export const sides: MenuCategoryRecord = {
  title: 'Sides',
  items: [
    entry('Crisp Potatoes', 7, 'Rosemary salt and garlic mayonnaise.'),
    entry('Charred Greens', 8, 'With chili and lemon.', { badge: 'Vegan' }),
    entry('Bread and Butter', 4, null),
  ],
};

export const salads: MenuCategoryRecord = {
  title: 'Salads',
  items: [
    entry('Little Gem Salad', 14, 'Radishes, soft herbs and a lemon dressing.', {
      picture: 'salad',
    }),
    entry('Roasted Beets', 13, 'Whipped goat cheese, hazelnuts and sherry vinegar.'),
  ],
};

export const desserts: MenuCategoryRecord = {
  title: 'Desserts',
  items: [
    entry('From the Pastry Counter', 11, 'Whatever our baker was proudest of this morning.', {
      picture: 'dessert',
    }),
    entry('Lemon Tart', 10, 'Sharp curd in a buttery shell.'),
    entry('Ice Cream and Sorbet', null, 'Churned every morning. Ask for today’s flavors.'),
  ],
};

export const brunch: MenuCategoryRecord[] = [
  {
    title: 'Eggs',
    items: [
      entry('The Big Breakfast', 19, 'Two eggs as you like them, bacon, tomatoes and toast.', {
        picture: 'breakfast',
        badge: 'Weekends',
      }),
      entry('Herb Omelet', 15, 'With goat cheese and a green salad.'),
    ],
  },
  {
    title: 'Something Sweet',
    items: [
      entry('Ricotta Pancakes', 16, 'Blueberries, lemon and maple syrup.'),
      entry('House Granola', 11, 'Thick yogurt and the fruit of the season.'),
    ],
  },
];

/**
 * A list, because it fills a whole menu and not one category of it. Wine has sub-categories and no
 * items, so code that walks these records has to cope with either being absent. Its prices are
 * strings, since two amounts don't fit in one number.
 */
export const drinks: MenuCategoryRecord[] = [
  {
    title: 'Cocktails',
    items: [
      entry('House Spritz', 14, 'Bitter orange, sparkling wine and soda.', { picture: 'drinks' }),
      entry('Negroni', 13, 'Gin, vermouth and bitters, stirred.'),
      entry('Smoky Paloma', 15, 'Mezcal, grapefruit and lime, with a salted rim.'),
    ],
  },
  {
    title: 'Wine',
    sub_categories: [
      {
        title: 'White',
        items: [
          entry('Sauvignon Blanc', '$13 / $48', 'Gooseberry and lemon, dry and bright.'),
          entry('Chardonnay', '$15 / $56', 'Ripe pear, a little oak.'),
        ],
      },
      {
        title: 'Red',
        items: [
          entry('Pinot Noir', '$16 / $60', 'Sour cherry, served slightly cool.'),
          entry('Malbec', '$14 / $52', 'Plum and cocoa.'),
        ],
      },
    ],
  },
  {
    title: 'Coffee and Tea',
    items: [
      entry('Cappuccino', 5, 'With whole or oat milk.', { picture: 'coffee' }),
      entry('Pot of Tea', 5.5, 'Breakfast, jasmine or fresh mint.'),
    ],
  },
];

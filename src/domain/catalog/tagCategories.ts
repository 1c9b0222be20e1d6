import type { ComponentType } from 'react';
import type { Tag } from '@/store/records/catalog';
import { store } from '@/store/store';

type TagCategoryIcon = ComponentType<{
  fill?: string;
  width?: number | string;
  height?: number | string;
}>;

type IconName =
  | 'NoodlesIcon'
  | 'BeerIcon'
  | 'MartiniIcon'
  | 'SpaghettiIcon'
  | 'CoffeeMugIcon'
  | 'StuffedPittaIcon'
  | 'SaladIcon'
  | 'ChickenDinnerIcon'
  | 'OliveIcon'
  | 'FryingPanIcon';

type TagCategoryIcons = Record<IconName, TagCategoryIcon>;

let icons: Partial<TagCategoryIcons> = {};

/** The icon set hands in its drawings when it loads. */
export const setTagCategoryIcons = (drawings: TagCategoryIcons) => {
  icons = drawings;
};

/** A kind of cooking or place that gathers tags of the catalog. To most of the app it is a tag. */
export type TagCategory = Tag & {
  url: null;
  readonly iconElement?: TagCategoryIcon;
  readonly children: Tag[];
};

export const createTagCategory = (
  name: string,
  icon: IconName,
  members: string[],
): TagCategory => ({
  id: -1,
  name,
  url: null,
  color: null,
  slug: `category-${name}`,
  category: 'Tag Category',
  get iconElement() {
    return icons[icon];
  },
  get children() {
    const tags = Object.values(store.getState().brands.tags ?? {});
    return tags.filter((tag) => members.includes(tag.name));
  },
});

export const TAG_CATEGORIES: TagCategory[] = [
  createTagCategory('Asian', 'NoodlesIcon', [
    'Asian',
    'Asian Fusion',
    'Chinese',
    'Indian',
    'Japanese',
    'Omakase',
    'Southeast Asian',
    'Sushi',
    'Taiwanese',
    'Thai',
    'Vietnamese',
  ]),
  createTagCategory('Bars & Breweries', 'BeerIcon', [
    'Agave Bar',
    'Bar',
    'Brewery',
    'Champagne Bar',
    'GastroPub',
    'Whiskey Selection',
    'Winery',
  ]),
  createTagCategory('Lounge & Club', 'MartiniIcon', [
    'Cocktail Bar',
    'Cocktails',
    'Events',
    'Live Music',
    'Dance',
    'Bottle Service',
    'Agave Bar',
    'DJ',
  ]),
  createTagCategory('Italian', 'SpaghettiIcon', ['Italian', 'Pasta', 'Pizza']),
  createTagCategory('Coffee/Cafe', 'CoffeeMugIcon', [
    'Bagels',
    'Bakery',
    'Cafe',
    'Coffee',
    'Coffee Shop',
    'Crepes',
    'Juice Bar',
  ]),
  createTagCategory('Latin/Spanish', 'StuffedPittaIcon', [
    'Argentinian',
    'Caribbean',
    'Cuban',
    'Haitian',
    'Jamaican',
    'Latin American',
    'Puerto Rican',
    'Tapas',
  ]),
  createTagCategory('Healthy', 'SaladIcon', [
    'Gluten-Free',
    'Healthy',
    'Organic',
    'Salads',
    'Vegan',
    'Vegan Friendly',
    'Vegetarian Friendly',
  ]),
  createTagCategory('New American', 'ChickenDinnerIcon', [
    'American Fare',
    'Butcher',
    'Farm To Table',
    'New American',
    'Steakhouse',
  ]),
  createTagCategory('Mediterranean', 'OliveIcon', [
    'Arab',
    'Halal',
    'Israeli',
    'Kebab',
    'Mediterranean',
  ]),
  createTagCategory('Comfort', 'FryingPanIcon', [
    'Barbecue',
    'Comfort Food',
    'Creole',
    'Deli',
    'Fried Chicken',
    'Soups',
    'Street Food',
  ]),
];

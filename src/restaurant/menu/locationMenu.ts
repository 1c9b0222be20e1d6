/*
 * Describes menus as the API sends them and as the app uses them, and turns the first into the
 * second. A menu goes through `transformApiMenu` to its categories, from there to one level of
 * sub-categories, and at each level to the entries. The functions keep no state and leave their
 * input unchanged.
 */
import { parseImage, type RemoteImage } from '@/core/images';
import { listOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';

export type MenuEntryRecord = {
  title: string;
  description?: string | null;
  price?: string | null;
  badge?: string | null;
  /** A path on the CDN, or a whole address. */
  image?: string | { path: string } | null;
  /**
   * Handed on as `dietaryTags` without being looked into, which is why both are `unknown`.
   */
  dietary_info?: unknown;
};

export type MenuCategoryRecord = {
  title: string;
  items?: MenuEntryRecord[];
  /**
   * The type allows any depth, but only the first level below a category is kept.
   */
  sub_categories?: MenuCategoryRecord[];
};

export type LocationMenuRecord = { title: string; categories: MenuCategoryRecord[] };

export type LocationMenusReply = { menus: LocationMenuRecord[] };
export type MenuHighlightsReply = { items: MenuEntryRecord[] };

export type LocationMenuEntry = {
  name: string;
  description?: string;
  /** As the restaurant writes it, which may be "Market price". */
  price?: string;
  badge?: string;
  image?: RemoteImage;
  dietaryTags?: unknown;
  /**
   * Present exactly when `image` is, and `full` is that same object.
   */
  gallery?: { full: RemoteImage; thumbnail?: RemoteImage };
};

export type LocationMenuCategory = {
  title: string;
  items: LocationMenuEntry[];
  subCategories: LocationMenuCategory[];
};

export type LocationMenu = { title: string; categories: LocationMenuCategory[] };

export function transformApiMenuItem(item: MenuEntryRecord): LocationMenuEntry {
  // A string goes on as it is. A record, null or undefined becomes a record with a path that may
  // be undefined, which gives no image and therefore no gallery.
  const picture = typeof item.image === 'string' ? item.image : { path: textOf(item.image?.path) };
  const image = parseImage(picture, 'menu');
  return {
    name: required(textOf(item.title)),
    description: textOf(item.description),
    price: textOf(item.price),
    badge: textOf(item.badge),
    image,
    dietaryTags: item.dietary_info,
    gallery: image && { full: image, thumbnail: parseImage(picture, 'thumbnail') },
  };
}

/**
 * Ignores the record's own `sub_categories`, which is what ends the nesting at two levels.
 */
const toSubCategory = (category: MenuCategoryRecord): LocationMenuCategory => ({
  title: textOf(required(recordOf(category)).title) ?? '',
  items: listOf(category.items, transformApiMenuItem),
  subCategories: [],
});

/**
 * The spread must come first, since it brings an empty `subCategories` that the next line
 * replaces.
 */
const toCategory = (category: MenuCategoryRecord): LocationMenuCategory => ({
  ...toSubCategory(category),
  subCategories: listOf(category.sub_categories, toSubCategory),
});

export const transformApiMenu = (menu: LocationMenuRecord): LocationMenu => ({
  title: textOf(menu.title) ?? '',
  categories: requiredListOf(menu.categories, toCategory),
});

/** What was found on several menus is first shown all together. */
export const responseWithAllMenu = (menus: LocationMenu[]): LocationMenu[] =>
  menus.length > 1
    ? [{ title: 'All', categories: menus.flatMap(({ categories }) => categories) }, ...menus]
    : menus;

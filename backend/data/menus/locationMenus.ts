/*
 * Joins the main dishes of a place's cuisine with the shared categories to form its menus, narrows
 * menus to a search text, and lists the menu links of a restaurant's website. The menus and the
 * highlights use the same speciality entries, and both come back empty without an integrated menu.
 * The function that assembles the menus doesn't check for that itself.
 */
import type {
  LocationMenuRecord,
  MenuCategoryRecord,
  MenuEntryRecord,
} from '@/restaurant/menu/locationMenu';
import type { Place } from '../city';
import { mainDishes } from '../ordering/mainDishes';
import { pageOf } from '../reservations';
import { brunch, desserts, drinks, entry, salads, sides, starters } from './commonDishes';

/**
 * The position in the cuisine's list decides the extras. Index 0 gets a picture and 'Most
 * ordered', index 1 only a picture, index 2 only 'Chef’s pick'. Later positions would read
 * undefined and end up with neither.
 */
const specialities = ({ cuisine }: Place) =>
  mainDishes[cuisine].map(([title, price, description, picture], index) =>
    entry(title, price, description, {
      picture: index < 2 ? picture : undefined,
      badge: ['Most ordered', undefined, 'Chef’s pick'][index],
    }),
  );

/** What a location serves at its tables, if the app is to draw it. */
export const menusAt = (place: Place): LocationMenuRecord[] =>
  place.record.integrated_menu ? servedAt(place) : [];

/**
 * With both day parts the titles are Dinner, Brunch, Drinks and Happy Hour; with neither they are
 * All Day, Drinks and Happy Hour.
 */
export function servedAt(place: Place): LocationMenuRecord[] {
  const { day_parts } = place.record;
  const ours = { title: 'Specialties', items: specialities(place) };
  return [
    {
      title: day_parts?.dinner ? 'Dinner' : 'All Day',
      categories: [ours, starters, salads, sides, desserts],
    },
    ...(day_parts?.brunch ? [{ title: 'Brunch', categories: brunch }] : []),
    { title: 'Drinks', categories: drinks },
    { title: 'Happy Hour', categories: [{ title: 'At the Bar', items: starters.items?.slice(2) }] },
  ];
}

export const highlightsAt = (place: Place): MenuEntryRecord[] =>
  place.record.integrated_menu ? specialities(place) : [];

/** The menus with only those items that mention the text. */
export function searchMenus(menus: LocationMenuRecord[], text: string): LocationMenuRecord[] {
  // Blank text becomes an empty string, which every item contains, so no item is filtered out.
  const wanted = text.trim().toLowerCase();
  // Category titles aren't searched, only the titles and descriptions of items. A parent stays if
  // anything below it matches: 'plum' keeps Wine, then Red, then Malbec. New objects are built
  // because the categories are shared between places.
  const matching = (categories: MenuCategoryRecord[] = []): MenuCategoryRecord[] =>
    categories
      .map(({ title, items = [], sub_categories }) => ({
        title,
        items: items.filter((item) =>
          `${item.title} ${item.description ?? ''}`.toLowerCase().includes(wanted),
        ),
        sub_categories: matching(sub_categories),
      }))
      .filter(({ items, sub_categories }) => items.length + sub_categories.length > 0);
  return menus
    .map(({ title, categories }) => ({ title, categories: matching(categories) }))
    .filter(({ categories }) => categories.length > 0);
}

/** The menus on a restaurant's website: one page, one document, or several of them. */
export function menuLinksAt(place: Place, origin: string) {
  const { record, brand } = place;
  const site = `https://${brand.slug}.example`;
  const page = pageOf(origin, 'menu', place);
  if (!record.menu && !record.integrated_menu) return [];
  if (record.menu && record.integrated_menu) return [{ type: 'Menu', url: page }];
  // Exactly one of the two menu fields is set from here on. An id of 9 gives a single PDF, an id
  // of 10 the three links below.
  if (record.id % 3 === 0) return [{ type: 'Menu', url: `${site}/menu.pdf` }];
  return [
    { type: 'Menu', url: page },
    { type: 'Drinks', url: `${page}&menu=Drinks` },
    { type: 'Private Dining', url: `${site}/private-dining.pdf` },
  ];
}

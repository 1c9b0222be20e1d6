/*
 * Puts together the list of tags: awards and offers, guides, and a plain tag for each name that
 * the cuisines use. Plain ids follow from the position in that list, starting at 101, so
 * reordering the cuisines' tags renumbers them, and they have to stay below the guides' 901.
 */
import type { TagRecord } from '@/domain/catalog/catalogRecords';
import { cuisines } from './cuisines';

const slugs: Record<string, string> = {
  'Live Music': 'music',
  'Small Bites': 'smallbites',
  'Outdoor Seating': 'outdoorseating',
};

/**
 * Names listed in slugs keep their special form and the rest follow the rule: 'Live Music' gives
 * 'music', while 'Date Night' gives 'date_night'.
 */
const slugOf = (name: string) => slugs[name] ?? name.toLowerCase().replaceAll(' ', '_');

const marked = (
  id: number,
  name: string,
  category: string | null,
  color: string,
  icon: string,
): TagRecord => ({
  id,
  name,
  slug: slugOf(name),
  category,
  color,
  icon: { path: `icon/${icon}.svg` },
});

/** What a place has earned or offers. The app's own home feed asks for the awards by these ids. */
export const honours = {
  awardWinning: marked(66, 'Award Winning', 'Awards', 'EEB804', 'trophy'),
  highlyRated: marked(67, 'Highly Rated', 'Awards', '#EEB804', 'star'),
  criticsPick: marked(68, 'Critics Pick', 'Awards', '#E7B84A', 'trophy'),
  localFavorite: marked(69, 'Local Favorite', 'Awards', 'E7B84A', 'star'),
  takeout: marked(70, 'Takeout', 'Order', '#007AFF', 'bag'),
  delivery: marked(71, 'Delivery', 'Order', '#007AFF', 'bike'),
  newlyAdded: marked(72, 'Newly Added', null, '#29CE68', 'spark'),
  casual: { id: 73, name: 'Casual', slug: 'casual', category: null },
};

/** A guide's tag and the guide itself share their id. */
export const guideTags = [
  marked(901, 'Best Date Nights', 'Marketing Guide', '#C8553D', 'map'),
  marked(902, 'Late Night Bites', 'Marketing Guide', '#3B2A3F', 'map'),
  marked(903, 'Brunch With Friends', 'Marketing Guide', '#E0A13C', 'map'),
  marked(904, 'Worth the Trip', 'Marketing Guide', '#2F6D74', 'map'),
];

/**
 * The set drops repeats and keeps the first position of a name, so a tag that several cuisines
 * share gets a single id.
 */
const names = [...new Set(Object.values(cuisines).flatMap(({ tags }) => tags as string[]))];

const plain = names.map(
  (name, index): TagRecord => ({ id: 101 + index, name, slug: slugOf(name) }),
);

const ids = new Map(plain.map(({ id, name }) => [name, id]));

/**
 * The map holds only the names from the cuisines, and the cast relies on callers passing one of
 * those.
 */
export const tagId = (name: string) => ids.get(name) as number;

export const tags: TagRecord[] = [...Object.values(honours), ...guideTags, ...plain];

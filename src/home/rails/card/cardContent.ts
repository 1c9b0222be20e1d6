// What a card, and a row of what is trending, shows of a restaurant.
import type { RemoteImage } from '@/core/images';
import { sortTags } from '@/domain/catalog/tags';
import type { Brand, EntityTag, Location } from '@/domain/entities';
import { shownTags } from '@/locations/tiles/shownTags';
import { shuffleWithSeed } from '../seededShuffle';

const MOST_PICTURES = 5;
const MOST_TAGS = 4;

/** The brand's header, then its gallery in an order that differs from branch to branch. */
export function cardPictures(
  { header, gallery = [] }: Partial<Pick<Brand, 'header' | 'gallery'>>,
  locationId: number,
  seed: number,
): RemoteImage[] {
  const pictures = gallery.flatMap(({ full, thumbnail }) => full ?? thumbnail ?? []);
  const shuffled = shuffleWithSeed(pictures, `${locationId}-${seed}-gallery`);
  return (header ? [header, ...shuffled] : shuffled).slice(0, MOST_PICTURES);
}

type Tagged = Pick<Location, 'tags' | 'brandTags'>;

const namesOf = (tags: EntityTag[]) => tags.slice(0, MOST_TAGS).map(({ name }) => name);

/** The featured tags, or all tags where fewer than two are featured. */
export function cardTagLine({ tags, brandTags }: Tagged): string {
  const all = [...tags, ...brandTags];
  const featured = shownTags(all);
  if (featured.length >= 2) return namesOf(featured).join(' · ');
  const distinct = all.filter((tag, at) => all.findIndex(({ id }) => id === tag.id) === at);
  return namesOf(sortTags(distinct)).join(' · ');
}

export const trendingTagLine = ({ tags, brandTags }: Tagged) =>
  namesOf(shownTags([...tags, ...brandTags])).join(' • ');

/** Whether a label promises more than 20% back. */
export const isHighCashback = (label: string) =>
  Number(/(\d+(?:\.\d+)?)%\s*back/i.exec(label)?.[1]) > 20;

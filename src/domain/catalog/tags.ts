import type { Tag, TagReference } from '@/store/records/catalog';
import { store } from '@/store/store';
import { oncePerRecord } from '../cachedSelector';
import type { EntityTag } from '../entities';
import { TAG_CATEGORIES, type TagCategory } from './tagCategories';

function rank({ category, color }: Tag) {
  if (category === 'Awards') return 3;
  if (category === 'Order') return 2;
  return color ? 1 : 0;
}

/** Awards first, then ways to order, then the tags with a colour. */
export const sortTags = <T extends Tag>(tags: T[]): T[] =>
  [...tags].sort((one, other) => rank(other) - rank(one));

type Forms = { featured: EntityTag; plain: EntityTag };

/** The tags of each rank, in the two forms that all who bear them share. */
const byRank = oncePerRecord((tags: Record<string, Tag>) => {
  const ranks: Record<string, Forms>[] = [{}, {}, {}, {}];
  for (const [id, tag] of Object.entries(tags)) {
    const forms = { featured: { ...tag, featured: true }, plain: { ...tag, featured: false } };
    Object.assign(ranks[rank(tag)] ?? {}, { [id]: forms });
  }
  return ranks.reverse();
});

/** The tags that a location or brand names, in order. Those that the catalog lacks are left out. */
export function tagsOf(references: TagReference[], tags: Record<string, Tag>): EntityTag[] {
  const found: EntityTag[] = [];
  for (const index of byRank(tags))
    for (const { id, feat } of references) {
      const forms = index[id];
      if (forms) found.push(feat ? forms.featured : forms.plain);
    }
  return found;
}

/** The cuisine categories, then the catalog's tags, each value of the field once. */
export function allTagsBy(field: 'name' | 'slug', tags: Tag[]): (Tag | TagCategory)[] {
  const found = new Map<string, Tag | TagCategory>();
  for (const tag of [...TAG_CATEGORIES, ...tags])
    if (!found.has(tag[field])) found.set(tag[field], tag);
  return [...found.values()];
}

export const queryAllTagsInline = () =>
  allTagsBy('slug', Object.values(store.getState().brands.tags ?? {}));

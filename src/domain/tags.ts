import type { Tag, TagReference } from '@/store/records/catalog';
import { store } from '@/store/store';
import { oncePerRecord } from './cachedSelector';
import type { EntityTag } from './entities';
import { TAG_CATEGORIES, type TagCategory } from './tagCategories';

function rank({ category, color }: Tag) {
  if (category === 'Awards') return 3;
  if (category === 'Order') return 2;
  return color ? 1 : 0;
}

/** Awards first, then ways to order, then the tags with a colour. */
export const sortTags = <T extends Tag>(tags: T[]): T[] =>
  [...tags].sort((one, other) => rank(other) - rank(one));

/** The tags that a location or brand names. Those that the catalog lacks are left out. */
export const tagsOf = oncePerRecord(
  (references: TagReference[], tags: Record<string, Tag>): EntityTag[] =>
    sortTags(
      references.flatMap(({ id, feat }) => {
        const tag = tags[id];
        return tag ? [feat ? featured(tag) : plain(tag)] : [];
      }),
    ),
);

const featured = oncePerRecord((tag: Tag): EntityTag => ({ ...tag, featured: true }));
const plain = oncePerRecord((tag: Tag): EntityTag => ({ ...tag, featured: false }));

/** The cuisine categories, then the catalog's tags, each value of the field once. */
export function allTagsBy(field: 'name' | 'slug', tags: Tag[]): (Tag | TagCategory)[] {
  const found = new Map<string, Tag | TagCategory>();
  for (const tag of [...TAG_CATEGORIES, ...tags])
    if (!found.has(tag[field])) found.set(tag[field], tag);
  return [...found.values()];
}

export const queryAllTagsInline = () =>
  allTagsBy('slug', Object.values(store.getState().brands.tags ?? {}));

import { sortTags } from '@/domain/catalog/tags';
import type { EntityTag } from '@/domain/entities';

/** The featured tags, each once. The limit cuts them as they come, before awards move to the front. */
export function shownTags(tags: EntityTag[], limit?: number): EntityTag[] {
  const featured = tags.filter((tag) => tag.featured);
  const distinct = featured.filter(
    (tag, at) => featured.findIndex(({ id }) => id === tag.id) === at,
  );
  return sortTags(distinct.slice(0, limit));
}

import { expect, test } from 'vitest';
import type { EntityTag } from '@/domain/entities';
import { shownTags } from './shownTags';

const tag = (id: number, more?: Partial<EntityTag>): EntityTag => ({
  id,
  name: `Tag ${id}`,
  slug: `tag-${id}`,
  featured: true,
  ...more,
});
const award = tag(9, { category: 'Awards' });

test.each([
  [
    'only featured ones, each once',
    [tag(1, { featured: false }), tag(2), tag(1), tag(2)],
    5,
    [2, 1],
  ],
  ['an award moves to the front', [tag(1), tag(2, { color: '#f00' }), award], 3, [9, 2, 1]],
  ['an award beyond the limit is cut', [tag(1), tag(2), award], 2, [1, 2]],
])('%s', (_, tags, limit, ids) => {
  expect(shownTags(tags, limit).map(({ id }) => id)).toEqual(ids);
});

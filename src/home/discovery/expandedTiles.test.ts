import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { PacingStatus } from '@/store/records/catalog';
import { expandedTiles } from './expandedTiles';

const tiles = [
  { id: 1 },
  { id: 2, popularityScoreA: 5, popularityScoreB: 1 },
  { id: 3, popularityScoreA: 1, popularityScoreB: 5 },
  { id: 4, popularityScoreA: 9, popularityScoreB: 9, pacingStatus: PacingStatus.OVER_PERFORMING },
].map((location) => ({ location: location as Location }));

test.each([
  ['all, as they are given', undefined, undefined, [1, 2, 3, 4]],
  ['by the first score, then paced', 'popular', undefined, [2, 3, 1, 4]],
  ['by the second score', 'popular', 'b', [3, 2, 1, 4]],
] as const)('%s', (_, filter, variant, ids) => {
  expect(expandedTiles(tiles, filter, variant).map(({ location }) => location.id)).toEqual(ids);
});

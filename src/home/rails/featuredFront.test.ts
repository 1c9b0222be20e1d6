import { expect, test } from 'vitest';
import { distancesFrom } from '@/domain/position/distanceTable';
import { sampleLocation, sampleRegion } from '@/domain/sampleLocation';
import { withFeaturedFront } from './featuredFront';

/** The lower its id, the nearer a location is. */
const places = (ids: number[]) => ids.map((id) => sampleLocation(id, {}, id / 100));
const distances = distancesFrom({ ...sampleRegion, highAccuracy: true });

test.each([
  ['without an offer the pinned ones lead, each once', [3, 8, 2], [], [9, 8], [9, 8, 3, 2]],
  ['the rail’s nearest offer leads', [5, 4, 3], [1, 4, 3], [9, 8], [3, 9, 8, 5, 4]],
  ['an offer outside the rail is brought in', [5, 4], [7, 2], [], [2, 5, 4]],
  ['a rail of one pinned offer has the pinned ones alone', [8], [8], [9, 8], [9, 8]],
])('%s', (_, rail, offers, pinned, order) => {
  const tiles = places(rail).map((location) => ({ location }));
  const front = { offerLocations: places(offers), pinned: places(pinned), distances };
  expect(withFeaturedFront(tiles, front).map(({ location }) => location.id)).toEqual(order);
});

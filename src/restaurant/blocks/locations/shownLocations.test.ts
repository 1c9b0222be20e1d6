/*
 * Checks which locations are listed, in what order and with what total, and which points the two
 * maps fit.
 */
import { expect, test } from 'vitest';
import { sampleLocation } from '@/domain/sampleLocation';
import { listLocations, pointsToFit } from './shownLocations';

const visible = [1, 2, 3, 4, 5].map((id) => sampleLocation(id));
/**
 * The exact reverse of the brand's order, so that the expected ids reveal which of the two lists
 * was used.
 */
const nearestFirst = visible.toReversed();

// The columns are the own id, the count, the listed ids and the total. In the fourth row the first
// three are 1, 2 and 3; the own 2 is dropped from them and put in front, giving 2, 1, 3.
test.each([
  ['a brand lists the nearest', undefined, 3, [5, 4, 3], 5],
  ['a location stands alone at first', 2, 1, [2], 5],
  ['expanded, it stays on top', 4, 5, [4, 1, 2, 3, 5], 5],
  ['collapsed, it isn’t listed twice', 2, 3, [2, 1, 3], 5],
  ['a hidden location counts on its own page', 9, 6, [9, 1, 2, 3, 4, 5], 6],
])('%s', (_, own, count, ids, all) => {
  const location = own ? sampleLocation(own) : undefined;
  const { listed, total } = listLocations({ location, visible, nearestFirst }, count);
  expect([listed.map(({ id }) => id), total]).toEqual([ids, all]);
});

const at = (latitude: number) => ({ latitude, longitude: 0 });
const [member, first, second] = [at(0), at(1), at(2)];

// The distances lie on either side of the limits of 300 and 3000. An unknown one keeps the member
// in view but doesn't count as near.
test.each([
  ['near, the large map leaves out the second', 250, [member, first, second], [member, first]],
  ['far, it shows all', 350, [member, first, second], [member, first, second]],
  ['overseas, the member is left out', 3500, [first, second], [first, second]],
  ['an unknown distance', undefined, [member, first, second], [member, first, second]],
])('%s', (_, miles, preview, large) => {
  expect(pointsToFit([first, second], member, miles)).toEqual({ preview, large });
});

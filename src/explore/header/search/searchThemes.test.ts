import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import { sampleLocation } from '@/domain/sampleLocation';
import { neighborhoodOf, themesOf } from './searchThemes';

const times = (count: number, miles?: number) => Array.from({ length: count }, () => ({ miles }));

test.each([
  ['up to the first that is far', [...times(22, 12), ...times(3, 21)], 22],
  ['one without a distance stays in', [...times(20, 20), ...times(1), ...times(1, 21)], 21],
  ['all that are near', times(30, 1), 30],
  ['19 when the 20th is far', times(25, 35), 19],
  ['19 when the 20th has no distance', [...times(19, 1), ...times(6)], 19],
  ['all of a few', times(7, 90), 7],
])('the neighborhood: %s', (_, nearest, size) => {
  expect(neighborhoodOf(nearest, ({ miles }) => miles)).toHaveLength(size);
});

test('a theme needs one of its tags nearby, and its meal', () => {
  const tagged = (slug: string) => [{ id: 1, name: slug, slug }] as Location['tags'];
  const casual = sampleLocation(1, { tags: tagged('casual') });
  const sushi = sampleLocation(2, { brandTags: tagged('sake') });
  sushi.supportedDayParts.dinner = true;
  const labels = (...locations: Location[]) => themesOf(locations).map(({ label }) => label);

  expect(labels(casual)).toEqual(['Cozy places nearby']);
  expect(labels(casual, sushi)).toEqual([
    'Casual dinner spots',
    'Cozy places nearby',
    'Sushi with sake',
  ]);
});

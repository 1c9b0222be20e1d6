import { expect, test } from 'vitest';
import { sampleRegion } from '@/domain/sampleLocation';
import { locationNamed, smartSearch, tagNamed, widened, withTag } from './searchChoices';

test.each([
  ["joe's pizza", true],
  ['Joe’s Pizza', true],
  ['joes', false],
])('"%s" names Joes Pizza.: %s', (text, isNamed) => {
  expect(Boolean(locationNamed(text, [{ name: 'Joes Pizza.' }]))).toBe(isNamed);
});

const thai = { id: 1, name: 'Thai', slug: 'thai' };

test('a tag is named apart from case only', () => {
  expect(tagNamed('THAI', [thai])).toBe(thai);
  expect(tagNamed('thai!', [thai])).toBeUndefined();
});

test('a tag replaces text, its order and cuisines, and a guide brings its own order', () => {
  const before = {
    ...{ rating: 4, cuisines: [thai] },
    ...smartSearch({}, 'tacos'),
  };
  const guide = { ...thai, category: 'Marketing Guide' };
  expect(withTag(before, thai)).toEqual({ rating: 4, cuisines: [], filters: [thai] });
  expect(withTag(before, guide)).toMatchObject({ guide, label: 'Thai', sort: 'guide' });
});

test.each([
  [0.01, 0.3, 0.05, 0.05],
  [0.06, 0.3, 0.06, 0.3],
])('a place of %d by %d degrees shows as %d by %d', (latitudeDelta, longitudeDelta, ...shown) => {
  const region = widened({ ...sampleRegion, latitudeDelta, longitudeDelta });
  expect([region.latitudeDelta, region.longitudeDelta]).toEqual(shown);
});

import { expect, test } from 'vitest';
import {
  filterEntitiesByActiveVisibilityMask,
  hasActiveVisibilityMask,
  type MaskName,
  parseVisibilityFlags,
} from './visibilityMask';

const everywhere: MaskName[] = [
  'hideMap',
  'hideSearch',
  'hideAutocomplete',
  'hideCarousels',
  'hideOnBrandScreen',
];

test.each<[string, number | undefined, MaskName[], MaskName[]]>([
  ['nothing is hidden', undefined, [], []],
  ['the map, from new members', 1, ['hideMap'], []],
  ['the map, from those who were there', 2, [], ['hideMap']],
  ['the map, from all', 3, ['hideMap'], ['hideMap']],
  ['the search, from new members', 4, ['hideSearch'], []],
  ['the restaurant page, from all', 768, ['hideOnBrandScreen'], ['hideOnBrandScreen']],
  ['all', 1023, everywhere, everywhere],
])('%s', (_, vm, fromNew, fromGuests) => {
  const hidden = (brandVisitCount?: number) =>
    everywhere.filter((mask) =>
      hasActiveVisibilityMask({ entity: { vm, brandVisitCount }, appliedMask: [mask] }),
    );
  expect(hidden()).toEqual(fromNew);
  expect(hidden(1)).toEqual(fromGuests);
});

test('a list is filtered by any of the surfaces, and left alone without one', () => {
  const entities = [{ vm: 1 }, { vm: 4 }, { vm: 16 }, {}];
  const predicate = (entity: { vm?: number }) => entity.vm === 16;
  const filter = (appliedMask: MaskName[]) =>
    filterEntitiesByActiveVisibilityMask(entities, { appliedMask, predicate });
  expect(filter(['hideMap', 'hideSearch'])).toEqual([{ vm: 16 }]);
  expect(filter([])).toBe(entities);
});

test('the flags of a mask by name', () => {
  const { hideMapRepeat, hideCarouselsNew, hideMapNew } = parseVisibilityFlags(66);
  expect([hideMapRepeat, hideCarouselsNew, hideMapNew]).toEqual([true, true, false]);
});

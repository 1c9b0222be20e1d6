import { expect, test } from 'vitest';
import type { Brand, Location } from '@/domain/entities';
import { challengeLocations, ineligibleBrands, offerLocations } from './eligibleLocations';

const [pickup, delivery, loyalty] = [
  { id: 1, pickupSupported: true },
  { id: 2, deliverySupported: true },
  { id: 3, isLoyalty: true },
] as [Location, Location, Location];
const all = [pickup, delivery, loyalty];

const nowhere = {
  eligibleLocations: [],
  validForDineIn: false,
  validForTakeout: false,
  validForDelivery: false,
};

test.each([
  ['names no location', { validForDineIn: true }, [], all],
  ['names one', { validForDineIn: true, eligibleLocations: [2] }, [delivery], [delivery]],
  ['names one that the catalog lacks', { validForDineIn: true, eligibleLocations: [9] }, [], []],
  ['is for takeout and delivery', { validForTakeout: true, validForDelivery: true }, [], [pickup]],
  ['is for delivery', { validForDelivery: true }, [], [delivery]],
  ['is for no kind of order', {}, [], []],
])('an offer that %s', (_, limits, named, found) => {
  expect(offerLocations({ ...nowhere, ...limits }, { named, all })).toEqual(found);
});

test.each([
  ['its own list', [2], undefined, [delivery]],
  ['its brand, when the list is empty', [], { locations: [pickup, loyalty] } as Brand, [pickup]],
  ['the whole network', undefined, undefined, [pickup, delivery]],
])('a challenge counts at %s', (_, eligibleLocations, brand, found) => {
  expect(challengeLocations({ eligibleLocations }, { named: [delivery], all, brand })).toEqual(
    found,
  );
});

test.each([
  ['sells', {}, {}, false],
  ['is a loyalty brand', { isLoyalty: true }, {}, true],
  ['has stopped selling', { isSelling: false }, {}, true],
  ['is of a group that has stopped', {}, { isSelling: false }, true],
  ['has no balance left', { isLoyalty: true }, { balance: 0 }, false],
])('a brand that %s is left out of challenges or not', (_, own, group, isLeftOut) => {
  const getGroup = () => ({ isSelling: true, balance: 20, ...group });
  const brand = { isSelling: true, getGroup, ...own } as Brand;
  expect(ineligibleBrands([brand])).toEqual(isLeftOut ? [brand] : []);
});

import { expect, test } from 'vitest';
import { money } from '@/core/money';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { getMarkers } from './getMarkers';

const HIDDEN_ON_BRAND_SCREEN = 1 << 8;

const place = (id: number, { isSelling = true, latitude = 40, vm = 0 } = {}) =>
  ({
    id,
    groupId: id,
    vm,
    location: { latitude, longitude: -75 },
    getGroup: () => ({ isSelling }),
  }) as Location;

const hidden = place(5, { vm: HIDDEN_ON_BRAND_SCREEN });
const results = [place(1), place(2), place(3), place(4, { isSelling: false })];
const balances = { 1: money(20), 2: money(0) };
const brand = { locations: [hidden, place(6)] } as Brand;
const group = {
  brands: [brand, { locations: [place(7), place(8, { latitude: 0 })] }],
} as BrandGroup;

test.each([
  ['all', getMarkers(balances, results, 'ALL'), [1, 2, 3, 4]],
  ['my accounts', getMarkers(balances, results, 'MY_ACCOUNTS'), [1]],
  ['new accounts', getMarkers(balances, results, 'NEW_ACCOUNTS'), [2, 3]],
  ['a group', getMarkers(balances, results, 'CUSTOM', group), [5, 6, 7]],
  ['a brand', getMarkers(balances, results, 'CUSTOM', group, brand), [6]],
  [
    'a brand’s hidden one, chosen',
    getMarkers(balances, results, 'CUSTOM', group, brand, hidden),
    [5, 6],
  ],
  ['neither', getMarkers(balances, results, 'CUSTOM'), []],
])('the map shows %s', (_, shown, ids) => {
  expect(shown.map(({ id }) => id)).toEqual(ids);
});

import { expect, test } from 'vitest';
import { setCountry } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { isCityState, isZipCode } from './places';

test.each([
  ['US', ['10001', '10001-1234'], ['1001', '10001-12', ' 10001', 'K1A 0B1']],
  ['CAN', ['K1A 0B1', 'k1a0b1', 'K1A-0B1'], ['10001', 'K1A  0B1']],
  ['NZL', ['6011'], ['60111']],
  [undefined, ['10001'], ['6011']],
])('postal codes of %s', (country, codes, others) => {
  store.dispatch(setCountry(country));
  expect(codes.filter(isZipCode)).toEqual(codes);
  expect(others.filter(isZipCode)).toEqual([]);
});

test('a city and a state code', () => {
  const places = ['Austin, TX', 'new york ny', ' Boise,ID ', 'sushi'];
  const others = ['LA, CA', 'Austin, Texas', 'St. Paul, MN', 'Austin,  TX', 'Boston'];
  expect(places.filter(isCityState)).toEqual(places);
  expect(others.filter(isCityState)).toEqual([]);
});

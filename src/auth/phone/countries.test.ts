import { expect, test, vi } from 'vitest';
import { findCountry, isForeign, typedPhoneNumber } from './countries';

vi.mock('./flags', () => ({ UnitedStatesFlag: 0, NewZealandFlag: 0, AustraliaFlag: 0 }));

test.each([
  ['US', '2125550101', 'US', '2125550101'],
  ['US', '1 (212) 555-0101', 'US', '2125550101'],
  ['US', '+1 (212) 555-0101', 'US', '2125550101'],
  ['NZL', '+64 21 555 0110', 'NZL', '215550110'],
  ['AUS', '+61 491 570 156', 'AUS', '491570156'],
  ['NZL', '+64 (0)21 555 0110', 'NZL', '215550110'],
  // Its last ten digits would be the number of somebody else.
  ['US', '+64215550110', 'NZL', '215550110'],
  ['AUS', '+44 7911 123456', 'AUS', '+447911123456'],
  ['US', '21255501019', 'US', '2125550101'],
  ['NZL', '02112345678', 'NZL', '2112345678'],
  // Without the sign as well, on its tenth digit at the latest.
  ['NZL', '64 21 555 0110', 'NZL', '215550110'],
  ['NZL', '0064 21 555 0110', 'NZL', '215550110'],
  ['AUS', '6149157015', 'AUS', '49157015'],
  ['US', '1212555010', 'US', '212555010'],
  ['US', '6465550101', 'US', '6465550101'],
])('with %s chosen, %s is a number of %s', (chosen, text, country, digits) => {
  const number = typedPhoneNumber(text, findCountry(chosen));
  expect([number.country.value, number.digits]).toEqual([country, digits]);
});

/** Each key adds to what the field has made of the ones before. */
function typeKeys(keys: string, chosen: string) {
  let number = { digits: '', country: findCountry(chosen) };
  for (const key of keys) number = typedPhoneNumber(number.digits + key, number.country);
  return number;
}

test.each([
  ['US', '+61491570156', 'AUS', '491570156'],
  ['NZL', '+61491570156', 'AUS', '491570156'],
  ['NZL', '+12125550101', 'US', '2125550101'],
  ['US', '+64215550110', 'NZL', '215550110'],
  ['US', '+447911123456', 'US', '+447911123456'],
])('with %s chosen, %s is typed key by key for %s', (chosen, keys, country, digits) => {
  const number = typeKeys(keys, chosen);
  expect([number.country.value, number.digits]).toEqual([country, digits]);
  expect(isForeign(number.digits)).toBe(keys.startsWith('+44'));
});

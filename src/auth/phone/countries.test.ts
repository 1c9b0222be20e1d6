import { expect, test, vi } from 'vitest';
import { findCountry, typedPhoneNumber } from './countries';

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
  ['AUS', '+44 7911 123456', 'AUS', ''],
  // Without the sign as well, on its tenth digit at the latest.
  ['NZL', '64 21 555 0110', 'NZL', '215550110'],
  ['NZL', '0064 21 555 0110', 'NZL', '215550110'],
  ['AUS', '6149157015', 'AUS', '49157015'],
  ['US', '1212555010', 'US', '212555010'],
  ['US', '6465550101', 'US', '6465550101'],
  // A phone shows the sign for an instant before the field is drawn anew.
  ['NZL', '+1', 'NZL', ''],
])('with %s chosen, %s is a number of %s', (chosen, text, country, digits) => {
  const number = typedPhoneNumber(text, findCountry(chosen));
  expect([number.country.value, number.digits]).toEqual([country, digits]);
});

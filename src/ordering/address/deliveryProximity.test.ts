import { expect, test } from 'vitest';
import { getDistance } from '@/domain/position/ruler';
import { distanceDoubt, isAddressInDeliveryProximity } from './deliveryProximity';

const home = { latitude: 40.7, longitude: -74 };
const milesPerDegree = getDistance(home, { ...home, longitude: -73 }, 'miles');
const milesAway = (miles: number) => ({ ...home, longitude: -74 + miles / milesPerDegree });
const precise = (miles: number) => ({ ...milesAway(miles), highAccuracy: true });

test.each([
  ['just within 8 miles', home, milesAway(7.999), true],
  ['just beyond', home, milesAway(8.001), false],
  ['an address without coordinates', {}, home, false],
  ['no address', undefined, home, false],
  [
    'a restaurant whose place is unknown',
    { latitude: 0.01, longitude: 0.01 },
    { latitude: 0, longitude: 0 },
    false,
  ],
])('delivery range: %s', (_, address, location, isInRange) => {
  expect(isAddressInDeliveryProximity(address, { location })).toBe(isInRange);
});

test.each([
  ['the member is there', home, 1, precise(0.199), undefined],
  ['the member is elsewhere', home, 1, precise(0.201), 'farFromMember'],
  ['too far to deliver, wherever the member is', home, 9, precise(0), 'farFromRestaurant'],
  ['too far from both', home, 9, precise(5), 'farFromRestaurant'],
  ['a rough position', home, 9, { ...precise(5), highAccuracy: false }, undefined],
  ['no position', home, 9, undefined, undefined],
  ['an address without coordinates', {}, 9, precise(5), undefined],
])('what to ask about: %s', (_, address, miles, position, doubt) => {
  expect(distanceDoubt(address, { location: milesAway(miles) }, position)).toBe(doubt);
});

import { expect, test } from 'vitest';
import { type EntryFacts, entryDecision } from './entryDecision';

const kitchen = { latitude: 40, longitude: -74 };
const addressAt = (miles: number) => ({
  ...kitchen,
  id: miles,
  label: `${miles} miles north`,
  latitude: kitchen.latitude + miles / 69,
});
const [near, far] = [addressAt(7), addressAt(9)];
const usual: EntryFacts = {
  mayDeliver: true,
  deliveryAvailable: true,
  location: { location: kitchen },
  savedAddresses: [near],
};
const pickup = { isDelivery: false, warnsOfDistance: false };

test.each<[string, Partial<EntryFacts>, object]>([
  ['the first address is within reach', {}, { isDelivery: true, presetAddress: near }],
  ['only the second address is', { savedAddresses: [far, near] }, { isDelivery: true }],
  ['the order has an address already', { deliveryAddress: far }, { isDelivery: true }],
  [
    'a delivery asks nobody how far they are',
    { savedAddresses: [], miles: 80 },
    { isDelivery: true },
  ],
  ['the member has no delivery', { mayDeliver: false }, pickup],
  ['the location delivers nothing now', { deliveryAvailable: false }, pickup],
  ['a pickup time was asked for', { requestedPickupDate: new Date(0) }, pickup],
  ['a pickup just under 25 miles away', { mayDeliver: false, miles: 24.9 }, pickup],
  [
    'a pickup 25 miles away',
    { mayDeliver: false, miles: 25 },
    { ...pickup, warnsOfDistance: true },
  ],
])('%s', (_, facts, decision) => {
  expect(entryDecision({ ...usual, ...facts })).toEqual(decision);
});

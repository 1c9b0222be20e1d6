import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import type { CatalogCache } from '@/store/records/catalog';
import { setupStore, store, syncStore } from '@/store/store';
import {
  accountsLabel,
  countLabel,
  formatExpirationLabel,
  formatPhoneNumber,
  isDeliveryCharge,
  tagsList,
  totalLocationCount,
  universalLocationsCount,
  universalLocationsLabel,
  unpluralize,
} from './labels';

const appStore = store;
afterEach(() => {
  setClock();
  syncStore(appStore);
});

test.each([
  [countLabel(1, 'Location'), '1 Location'],
  [countLabel(0, 'Location'), '0 Locations'],
  [countLabel(1234, 'Box', 'es'), '1,234 Boxes'],
  [accountsLabel(2), 'You have 2 House Accounts'],
  [unpluralize(1, 'Burgers'), 'Burger'],
  [unpluralize(1, 'Chef’s'), 'Chef'],
  [unpluralize(1, "Chef's"), 'Chef'],
  [unpluralize(1, 'Sushi'), 'Sushi'],
  [unpluralize(2, 'Burgers'), 'Burgers'],
  [formatPhoneNumber('+12125550123', 'US'), '(212) 555-0123'],
  [formatPhoneNumber('2125550123', 'US'), '(212) 555-0123'],
  [formatPhoneNumber('call us', 'US'), 'call us'],
])('%s', (label, expected) => {
  expect(label).toBe(expected);
});

test.each([
  ['later today', '2025-03-08T23:59', undefined],
  ['just after midnight', '2025-03-09T00:01', 'Exp. Tomorrow'],
  ['after the clocks have changed', '2025-03-11T00:01', 'Exp. 3 days'],
  ['yesterday', '2025-03-07T12:00', undefined],
])('what expires %s', (_, end, label) => {
  setClock('2025-03-08T23:00');
  expect(formatExpirationLabel(new Date(end))).toBe(label);
});

test('the first three featured tags', () => {
  const tags = ['A', 'B', 'C', 'D', 'E'].map((name) => ({ name, featured: name !== 'B' }));
  expect(tagsList(tags)).toBe('A • C • D');
  expect(tagsList([])).toBe('');
});

test('delivery charges go by many names', () => {
  const types = ['delivery_fee', 'DELIVERY', 'gratuity', undefined];
  expect(types.map((type) => isDeliveryCharge({ type }))).toEqual([true, true, false, false]);
});

test('the reach of the balance is counted once there is a catalog, then stays', () => {
  const withLocations = (count: number) =>
    syncStore(
      setupStore({
        brands: {
          groups: {
            1: { isSelling: true, isLoyalty: false },
            2: { isSelling: true, isLoyalty: true },
            3: { isSelling: false, isLoyalty: false },
          },
          locations: Object.fromEntries(
            Array.from({ length: count + 20 }, (_, id) => [
              id,
              { id, groupId: id < count ? 1 : id < count + 10 ? 2 : 3 },
            ]),
          ),
        } as unknown as CatalogCache,
      }),
    );
  expect([universalLocationsCount(), universalLocationsLabel()]).toEqual([0, '2,100']);
  withLocations(9);
  expect(universalLocationsCount()).toBe(0);
  withLocations(1234);
  expect([universalLocationsCount(), totalLocationCount()]).toEqual([1200, 1244]);
  withLocations(50);
  expect([universalLocationsCount(), totalLocationCount()]).toEqual([1200, 1244]);
});

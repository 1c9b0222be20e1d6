import { beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { type Restaurant, useBrandActions } from './useBrandActions';

const { opened, open } = vi.hoisted(() => {
  const opened: unknown[][] = [];
  return { opened, open: (...target: unknown[]) => void opened.push(target) };
});

vi.mock('@/ui/modals/useModal', () => ({
  useModal: () => ({ openModal: open, closeAllModals() {} }),
}));
vi.mock('@/core/navigation', () => ({
  NavigationRef: { current: { navigate: open, getCurrentRoute() {} } },
}));
vi.mock('@/domain/detailedLocation/detailedLocationQuery', () => ({
  prefetchDetailedLocation: () => Promise.reject(new Error('No connection')),
}));

const group = { id: 1 } as BrandGroup;
const brand = { id: 2, slug: 'lucia' } as Brand;
const at = (abilities: Partial<Location>) => ({
  group,
  brand,
  location: { id: 3, ...abilities } as Location,
});
const actionsAt = (restaurant: Restaurant) => renderHook(useBrandActions, restaurant).latest();

const paysOnly = at({ onlineOrderEnabled: true });
const integrated = at({ onlineOrderEnabled: true, integratedOrderingSupported: true });
const bookable = at({ reservationsSupported: true });

beforeEach(() => void opened.splice(0));

test.each([
  [
    'ordered elsewhere is paid',
    paysOnly,
    ['Pay', { orderOnly: true, brandSlug: 'lucia', locationId: 3 }],
  ],
  ['of ours is made in the app', integrated, ['OnlineOrder', integrated]],
  [
    'without a location starts with its choice',
    { group, brand },
    ['OnlineOrder', { group, brand }],
  ],
])('an order %s', (_, restaurant, target) => {
  actionsAt(restaurant).openOrderModal();
  expect(opened).toEqual([target]);
});

test.each([
  ['at its location, though the details fail', bookable, [['Reservation', bookable]]],
  ['elsewhere, when the location takes none', paysOnly, [['Reservation', { group, brand }]]],
  ['not at all without a brand', { group }, []],
])('a table is booked %s', async (_, restaurant, targets) => {
  await actionsAt(restaurant).openReservationModal();
  expect(opened).toEqual(targets);
});

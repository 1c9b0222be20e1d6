import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/core/config';
import { getLightweightCache } from '@/domain/catalog/getLightweightCache';
import { getCashCache } from '@/domain/wallet/cashCache';
import { requestClaimOffer } from '@/domain/wallet/claimOffer';
import { getWalletCache } from '@/domain/wallet/getWalletCache';
import type { User } from '@/store/records/user';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { createBackend } from '../../backend/server';

// The app's own client and converters read what the backend says.
beforeEach(() => {
  const backend = createBackend();
  config.BACKEND_ENDPOINT = 'http://localhost';
  vi.stubGlobal('fetch', (address: string, options: RequestInit) =>
    backend.request(address, options),
  );
});

const signIn = (name: string) => store.dispatch(setUser({ token: `token-${name}` } as User));

test('New Zealand has one brand, at which the app pays and gifts without a choice', async () => {
  const { brands } = await getLightweightCache('NZL');
  expect(Object.keys(brands)).toEqual(['vyn']);
});

test('every restaurant reaches the app with its brand, its group and a place on the map', async () => {
  const { locations, brands, groups, tags } = await getLightweightCache('CAN');

  const places = Object.values(locations);
  expect(places.filter(({ location }) => location.country === 'US')).toHaveLength(326);
  expect(places.filter(({ location }) => location.country === 'CAN')).toHaveLength(16);
  const incomplete = places.filter(
    ({ brandSlug, groupId, tagIds, location, creditBackSchedule }) =>
      !brands[brandSlug] ||
      !groups[groupId]?.brandSlugs.includes(brandSlug) ||
      !tagIds.every(({ id }) => tags?.[id]) ||
      !location.latitude ||
      !location.longitude ||
      creditBackSchedule?.length !== 7,
  );
  // These two have no fixed place.
  expect(incomplete.map(({ name }) => name)).toEqual(['Wandering Tacos', 'Pop Up Supper Club']);
  const branches = Object.values(brands).flatMap((brand) => brand.location_ids);
  expect(branches.sort()).toEqual(places.map(({ id }) => id).sort());
});

test('each member has a wallet that the app understands', async () => {
  const { groups } = await getLightweightCache('US');
  const slugs = Object.values(groups).map(({ groupSlug }) => groupSlug);

  signIn('ana');
  const ana = await getWalletCache();
  expect(ana.cashBalance).toBe(84.5);
  expect(ana.offers.map(({ id, amount }) => [id, amount])).toEqual([
    [501, 10],
    [502, 12.35],
    [503, 15],
  ]);
  expect(Object.values(ana.accounts).map(({ balance }) => balance)).toEqual([17.25, 40]);
  expect(slugs).toEqual(expect.arrayContaining(Object.keys(ana.accounts)));

  const { members } = await (await fetch('http://localhost/_control/state')).json();
  for (const name of Object.keys(members)) {
    signIn(name);
    const { cashBalance, accounts } = await getWalletCache();
    const amounts = [cashBalance, ...Object.values(accounts).map(({ balance }) => balance)];
    expect(amounts.every(Number.isFinite), name).toBe(true);
  }
});

test('a claimed offer is claimed', async () => {
  signIn('ana');
  expect((await requestClaimOffer(504)).status).toBe('active');

  expect((await getWalletCache()).offers.map(({ id }) => id)).toContain(504);
  await expect(requestClaimOffer(504)).rejects.toThrow('has already been claimed');
});

test('plans and credit are on sale', async () => {
  const { subscriptionLevels, creditOptions, onboardingCreditOptions, giftOptions } =
    await getCashCache();
  expect(subscriptionLevels?.map(({ amountToCharge }) => amountToCharge)).toEqual([
    9.99, 24.99, 9.99, 99.9,
  ]);
  expect(creditOptions?.map(({ payAmount }) => payAmount)).toEqual([50, 100, 250, 500]);
  expect([onboardingCreditOptions, giftOptions].map((options) => options?.length)).toEqual([2, 2]);
});

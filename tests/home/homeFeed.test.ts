import { beforeEach, expect, test, vi } from 'vitest';
import { selectBrand } from '@/domain/selectors';
import { getAllLocations, getLocations } from '@/domain/storeHooks';
import { useSimilarLocations } from '@/home/discovery/useSimilarLocations';
import { applyCarouselOrdering } from '@/home/feed/carouselRules';
import { applyCarouselFilter, useBadgedCarousels } from '@/home/feed/carouselTiles';
import { type CarouselConfig, updateHomeFeed, useDiscovery } from '@/home/feed/homeFeed';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish } from '../inProcess';
import { outcome, screenWith, signInAs, wait } from '../memberInProcess';

vi.mock('@/locations/tiles/badges', () => ({ RewardBadge: 'reward', CreditBackBadge: 'credit' }));

const HOME = '/api/v5/current_user/home';
const SIMILAR = '/api/v5/current_user/recommendations/locations/*';
const [LUCIA, PIZZA] = [10_001, 10_002];

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  await signInAs(backend, 'ana');
});

test('the built-in feed shows until the server’s has come, which a failure doesn’t take away', async () => {
  const rails = [
    { name: 'For you', type: 'for_you', show_day_part_filter: false, sort_rule: null },
    { name: null, type: 'rewards' },
    { name: 'Picks', type: 'editorial', location_ids: [12, 40], sort_rule: [] },
  ];
  await backend.change({ home: rails });
  const home = screenWith(useDiscovery);
  expect(home().carousels[0]?.id).toBe('Featured-for_you');
  await wait();
  const feed = [
    { id: 'For you-for_you', showDayPartFilter: true, sortRules: undefined, locationIds: [] },
    { id: 'Picks-editorial', showDayPartFilter: false, sortRules: [], locationIds: [12, 40] },
  ];
  expect(home().carousels).toMatchObject(feed);

  await backend.fail({ path: HOME, status: 200, body: { rails } });
  expect(await outcome(home().update)).toMatchObject({ feed });
  expect(home().carousels).toMatchObject(feed);
});

test('the feed is fresh for five minutes', async () => {
  for (const pause of [290_000, 20_000, 1000]) {
    screenWith(useDiscovery);
    await wait(pause);
  }
  expect(await backend.requests(HOME)).toHaveLength(2);
});

function useTiles(rail: CarouselConfig) {
  const [all, named] = [getAllLocations(), getLocations(rail.locationIds)];
  const admitted = applyCarouselFilter(named.length > 0 ? named : all, rail);
  return useBadgedCarousels(applyCarouselOrdering(admitted, rail));
}

test('every rail has restaurants for a regular, each brand once', async () => {
  for (const rail of (await finish(updateHomeFeed())).feed) {
    const tiles = screenWith(() => useTiles(rail));
    await wait();
    const slugs = tiles().map(({ location }) => location.brandSlug);
    expect(slugs.length, rail.name).toBeGreaterThan(1);
    expect(slugs).toEqual([...new Set(slugs)]);
  }
});

test('a tile bears the member’s offer, else the plan’s rate, and never the credit back', async () => {
  const heron = selectBrand(store.getState(), 'blue-heron');
  const ids = [...(heron?.location_ids ?? []), LUCIA];
  const tiles = screenWith(() => useBadgedCarousels(getLocations(ids)));
  await wait();
  expect(tiles().map(({ badge }) => badge?.component)).toMatchObject([
    { type: 'reward', props: { label: '$15 off $60+' } },
    { type: 'credit', props: { label: '5% Back' } },
  ]);
});

test.each([
  ['the nearest of each brand, nearest first', 25, ['Juniper & Rye SoHo', 'Osteria Lucia']],
  ['only within the miles', 2, ['Juniper & Rye SoHo']],
])('similar restaurants: %s', async (_, miles, names) => {
  const brands = ['osteria-lucia', 'gone', 'juniper-and-rye'];
  await backend.fail({ path: SIMILAR, status: 200, body: { brands } });
  const similar = screenWith(() => useSimilarLocations(PIZZA, miles));
  await wait();
  expect(similar().map(({ name }) => name)).toEqual(names);
});

test('similar restaurants are asked for once, also in vain, and not without a location', async () => {
  await backend.fail({ path: SIMILAR, status: 500 });
  const lists = [PIZZA, undefined].map((id) => screenWith(() => useSimilarLocations(id, 25)));
  await wait(10_000);
  expect(lists.map((list) => list())).toEqual([[], []]);
  expect(await backend.requests(SIMILAR)).toHaveLength(1);
});

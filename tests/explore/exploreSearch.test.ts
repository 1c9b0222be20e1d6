import { environmentManager, onlineManager } from '@tanstack/react-query';
import { act } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { appStateStore } from '@/core/appState';
import { setClock } from '@/core/clock';
import { queryClient } from '@/core/queryCache';
import type { Location } from '@/domain/entities';
import { startHeartbeat, stopHeartbeat } from '@/domain/heartbeat';
import { reloadUser } from '@/domain/member/currentUser';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { selectAllLocations } from '@/domain/selectors';
import { useFilteredLocations } from '@/explore/query/useFilteredLocations';
import { useFilteredLocationsAsync } from '@/explore/query/useFilteredLocationsAsync';
import { setupStore, store, syncStore } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { guideTags } from '../../backend/data/tags';
import { backendInProcess, finish } from '../inProcess';
import { run, screenWith, wait } from '../memberInProcess';

const SEARCH = '/api/v6/app/search';
const MINUTE = 60_000;
const MORNING = '2026-01-06T13:00:00Z';
const EVENING = '2026-01-07T01:00:00Z';

let backend: BackendControl;
let all: Location[];

// On a server an answer never turns stale by itself.
environmentManager.setIsServer(() => false);

beforeEach(async () => {
  backend = backendInProcess();
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
  });
  setClock();
  queryClient.clear();
  appStateStore.setState('active');
  syncStore(setupStore({ user: { token: 'token-ana' } }));
  await finish(reloadUser());
  await finish(startHeartbeat({ forceStale: true }));
  stopHeartbeat();
  all = selectAllLocations(store.getState());
  await backend.change({ time: MORNING });
});

async function show<Result>(useResult: () => Result) {
  const latest = screenWith(useResult);
  await wait();
  return latest;
}

async function openMap(initial?: SearchConfig) {
  const shown = await show(() => useFilteredLocationsAsync(all, initial));
  const apply = (config: SearchConfig) => run(() => shown().applySearchConfig(config));
  return { shown, apply };
}

const brandsOf = ({ locations }: { locations: Location[] }) => [
  ...new Set(locations.map(({ brandSlug }) => brandSlug)),
];

test('a text is searched by the server, once for five minutes and the same area', async () => {
  const { shown, apply } = await openMap();
  const region = { latitude: 40.5, longitude: -74, latitudeDelta: 1, longitudeDelta: 2 };
  const config = Object.freeze({ remoteQueryString: 'osteria lucia', region });
  await apply(config);
  expect(brandsOf(shown())[0]).toBe('osteria-lucia');
  expect(shown()).toMatchObject({ remoteQueryHadEffect: true, filterWasApplied: true });
  expect(shown().scoreRelevanceIndex.hasThreshold).toBe(true);

  await apply({ ...config, rating: 4 });
  expect((await backend.requests(SEARCH)).map(({ query }) => query)).toEqual([
    { query: ['osteria lucia'], bbox: ['40,-75,41,-73'] },
  ]);
  await apply({ ...config, region: { ...region, latitude: 41 } });
  expect(await backend.requests(SEARCH)).toHaveLength(2);
  await wait(10 * MINUTE);
  expect(await backend.requests(SEARCH)).toHaveLength(3);
});

test.each([
  ['finds nothing', 'xyzzy', true, 0],
  ['means nothing to the server', 'near me', false, 2],
])('a text that %s', async (_, remoteQueryString, remoteQueryHadEffect, length) => {
  const { apply } = await openMap();
  const locationIds = all.slice(0, 2).map(({ id }) => id);
  expect(await apply({ remoteQueryString, locationIds })).toMatchObject({
    remoteQueryHadEffect,
    locations: { length },
  });
});

test.each([
  ['answer', {}],
  ['failure', { status: 500 }],
])('the late %s of an older search never shows', async (name, fault) => {
  const { shown, apply } = await openMap();
  await backend.fail({ path: SEARCH, delay: 3000, times: 1, ...fault });
  const older = vi.fn();
  act(
    () =>
      void shown()
        .applySearchConfig({ remoteQueryString: `pizza ${name}` })
        .catch(older),
  );
  expect(shown().loading).toBe(true);

  const { locations } = await apply({ hasReservations: true });
  await wait(5000);
  expect(older).toHaveBeenCalledWith(expect.objectContaining({ type: 'filter_search_cancelled' }));
  expect(shown().locations).toBe(locations);
  expect(shown().error).toBeUndefined();
});

test('the search that the map opened with gives way to the member’s own', async () => {
  await backend.fail({ path: SEARCH, delay: 5000, times: 1 });
  const { shown, apply } = await openMap({ remoteQueryString: 'tacos' });
  const { locations } = await apply({ hasReservations: true });
  await wait(6000);
  expect(shown().locations.length).toBe(locations.length);
});

test('a search that the member waits for goes on when the results are renewed meanwhile', async () => {
  const { shown } = await openMap();
  await wait(5 * MINUTE - 3000);
  await backend.fail({ path: SEARCH, delay: 4000, times: 1 });
  const answered = vi.fn();
  act(() => void shown().applySearchConfig({ remoteQueryString: 'ramen' }).then(answered));
  await wait(6000);
  expect(answered).toHaveBeenCalledWith(expect.objectContaining({ remoteQueryHadEffect: true }));
});

test('a cleared search brings back the very list, whose markers are known', async () => {
  const { shown, apply } = await openMap({});
  const { locations } = shown();
  await apply({ hasTakeout: true });
  expect((await apply({})).locations).toBe(locations);
});

test('a failed search tells why, and is tried again after five minutes', async () => {
  const { shown, apply } = await openMap();
  await backend.fail({ path: SEARCH, status: 500, times: 1 });
  expect(await apply({ remoteQueryString: 'sushi' })).toMatchObject({ locations: [] });
  expect(shown()).toMatchObject({ loading: false, error: { type: 'server_error' } });
  await wait(5 * MINUTE);
  expect(shown().error).toBeUndefined();
  expect(brandsOf(shown())).toContain('sushi-koyo');
});

test('offline a search for what is open fails, and doesn’t wait', async () => {
  const { shown, apply } = await openMap();
  await backend.fail({ path: '/api/*', answer: 'cut off' });
  onlineManager.setOnline(false);
  onTestFinished(() => onlineManager.setOnline(true));
  await apply({ openAt: { dayPart: 'now' }, guide: { id: 901, name: '', slug: '' } });
  expect(shown().error?.type).toBe('no_connection');
});

test('a guide shows in its own order', async () => {
  const [{ id = 0, slug = '' } = {}] = guideTags;
  const guide = { id, slug, name: '' };
  const { apply } = await openMap();
  const brands = brandsOf(await apply({ filters: [guide] })).reverse();
  expect(brands.length).toBeGreaterThan(1);
  const body = { guide: { id, brands } };
  await backend.fail({ path: '/api/v6/app/marketing_guides/*', status: 200, body });
  expect(brandsOf(await apply({ filters: [guide], guide }))).toEqual(brands);
});

test('a day with its part narrows a text’s results', async () => {
  const { apply } = await openMap();
  const config = { remoteQueryString: 'lucia koyo bagels coffee' };
  const { locations } = await apply(config);
  const served = locations.filter(
    ({ supportedDayParts, openDays }) => supportedDayParts.dinner && openDays?.[1] !== '0',
  );
  expect(served.length).toBeGreaterThan(0);
  expect(served.length).toBeLessThan(locations.length);
  const open = await apply({ ...config, openAt: { dayPart: 'dinner', day: 'MONDAY' } });
  expect(open.locations.map(({ id }) => id)).toEqual(served.map(({ id }) => id));
});

test('what has opened meanwhile appears on the map', async () => {
  const { shown } = await openMap({ openAt: { dayPart: 'now' } });
  expect(brandsOf(shown())).not.toContain('osteria-lucia');
  await backend.change({ time: EVENING });
  await wait(5 * MINUTE);
  expect(brandsOf(shown())).toContain('osteria-lucia');
});

test('a map that opens behind a system dialog loads once that is gone', async () => {
  appStateStore.setState('inactive');
  const { shown } = await openMap({});
  expect(shown().loading).toBe(true);
  act(() => appStateStore.setState('active'));
  await wait();
  expect(shown().locations).toHaveLength(all.length);
});

test('the search for what is open stays filled, and comes back after a failure', async () => {
  const config: SearchConfig = { openAt: { dayPart: 'now' } };
  const shown = await show(() => useFilteredLocations(all, config));
  expect(shown().loading).toBe(false);
  expect(brandsOf(shown())).not.toContain('osteria-lucia');

  await backend.change({ time: EVENING });
  await wait(5 * MINUTE + 2000);
  expect(brandsOf(shown())).toContain('osteria-lucia');

  await backend.fail({ path: '/api/v5/locations/open-now', status: 500 });
  await wait(6 * MINUTE);
  expect(shown().loading).toBe(true);
  await backend.mend();
  await wait(5 * MINUTE);
  expect(brandsOf(shown())).toContain('osteria-lucia');
});

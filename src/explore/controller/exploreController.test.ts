import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import type { Location } from '@/domain/entities';
import { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { sampleRegion as region, sampleLocation } from '@/domain/sampleLocation';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { ExploreRouteParams } from '@/shell/routes';
import { createExploreController } from './exploreController';
import type { Found } from './regionForResults';

const far = sampleLocation(1, {}, 2);
const elsewhere = { ...region, latitude: 45 };
const pizza = { id: 1, name: 'Pizza', slug: 'pizza', category: 'Cuisine' };

const found = (locations: Location[], more: Partial<Found> = {}): Found => ({
  locations,
  index: new GeoSpatialIndex(locations),
  ...more,
});

function open(answer: (query: SearchConfig) => Found | Promise<Found> = () => found([far])) {
  const map = {
    animateToRegion: vi.fn(),
    fitToCoordinates: vi.fn(),
    getSize: () => undefined,
    awaitSize: vi.fn(),
    coordinateForPoint: vi.fn(),
  };
  const sheet = { snapToIndex: vi.fn(), scrollToTop: vi.fn() };
  const query = {
    applySearchConfig: vi.fn(async (config: SearchConfig) => answer(config)),
    resetSearchConfig: vi.fn(),
    resetError: vi.fn(),
  };
  const log = vi.fn();
  const viewport = { width: 390, height: 800 };
  const controller = createExploreController(
    () => ({
      mapRef: { current: map },
      sheetRef: { current: sheet },
      coveredRef: { current: undefined },
      ...{ viewport, query, log },
    }),
    region,
  );
  return { controller, map, sheet, query, log, state: controller.state.get };
}

const pass = (milliseconds = 300) => vi.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  vi.useFakeTimers();
  setClock();
});
afterEach(() => vi.useRealTimers());

test('a filter shows with its results, which the map moves to', async () => {
  const { controller, map, sheet, log, state } = open();
  controller.select(far);
  controller.setSearchConfig({ region, filters: [pizza, pizza] });
  await pass(299);
  expect(state()).toMatchObject({ isApplying: true, viewed: [1] });
  expect(state().searchConfig.filters).toBeUndefined();

  await pass(1);
  const [fitted] = map.animateToRegion.mock.calls[0] ?? [];
  expect(fitted.latitudeDelta).toBeGreaterThan(4);
  expect(state()).toMatchObject({ isApplying: false, viewed: [], searchRegion: fitted });
  expect(state().searchConfig).toEqual({ region: fitted, filters: [pizza, pizza] });
  expect(sheet.snapToIndex).toHaveBeenCalledWith(1);
  expect(log.mock.calls).toEqual([
    ['view_brand_tag', { brand_tag_slug: 'pizza', brand_tag_category: 'Cuisine' }],
  ]);
});

test.each<[string, SearchConfig, string[], boolean]>([
  ['browsing', {}, ['hideMap'], false],
  ['a filter', { isNew: true }, ['hideSearch'], false],
  ['a guide', { guide: pizza }, [], false],
  ['a text', { remoteQueryString: 'pizza' }, ['hideSearch'], true],
  ['recommendations', { isRecommended: true }, ['hideSearch'], true],
])('the query for %s has its own masks and region', async (_, config, masks, hasRegion) => {
  const { controller, query } = open();
  controller.setSearchConfig({ ...config, region });
  await pass();
  expect(query.applySearchConfig.mock.lastCall?.[0]).toMatchObject({
    visibilityMasks: masks,
    region: hasRegion ? region : undefined,
    removeLocationsOutsideRegion: false,
  });
});

test.each([
  ['goes when the server makes nothing of it', false, undefined],
  ['stays for the retry when the search fails', undefined, 'pizza'],
])('a text %s', async (_, remoteQueryHadEffect, kept) => {
  const { controller, state } = open(() => found([], { remoteQueryHadEffect }));
  controller.setSearchConfig({ region, remoteQueryString: 'pizza', sort: 'relevance' });
  expect(state().searchConfig.remoteQueryString).toBe('pizza');
  await pass();
  expect(state().searchConfig.remoteQueryString).toBe(kept);
  expect(state().searchConfig.sort).toBe(kept && 'relevance');
});

test('an older search neither stores, nor moves the map, nor ends the wait', async () => {
  const { controller, map, state } = open(
    ({ isNew }) => new Promise((answer) => setTimeout(answer, 200, found(isNew ? [far] : []))),
  );
  controller.setSearchConfig({ region, isNew: true });
  await pass(400);
  controller.setSearchConfig({ region, hasTakeout: true });
  await pass(200);
  expect(state().isApplying).toBe(true);
  expect(state().searchConfig.isNew).toBeUndefined();
  await pass();
  expect(state().searchConfig).toEqual({ region, hasTakeout: true });
  expect(map.animateToRegion).not.toHaveBeenCalled();
});

test('a map that is moved during a search keeps its new region', async () => {
  const { controller, query, state } = open();
  controller.clearSearch();
  controller.onRegionChange(elsewhere);
  await pass();
  expect(state().searchConfig).toEqual({ region: elsewhere });
  expect(query.applySearchConfig).toHaveBeenCalledOnce();
});

test('from far results the map comes back when they go, unless the member has moved it', async () => {
  const near = [0, 0.01, 0.02].map((north, id) => sampleLocation(id, {}, north));
  const { controller, map, state } = open(({ isNew }) => found(isNew ? [far] : near));
  const search = async (config: SearchConfig) => {
    controller.setSearchConfig({ region: state().searchConfig.region, ...config });
    await pass();
    return map.animateToRegion.mock.lastCall?.[0];
  };
  const away = await search({ isNew: true });
  expect(away).not.toEqual(region);
  // The map rests a little beside the place that it was sent to.
  controller.onRegionChange({ ...away, latitude: away.latitude + 0.001 });
  expect(await search({ isNew: true, rating: 4 })).toEqual(away);
  expect(await search({ hasTakeout: true })).toEqual(region);
  expect(state()).toMatchObject({ searchConfig: { region }, searchRegion: region });
  expect(controller.followsMember()).toBe(true);

  await search({ isNew: true });
  controller.clearSearch();
  await pass();
  expect(map.animateToRegion).toHaveBeenLastCalledWith(region, 100);

  // The map follows the tiles that are swiped over it.
  await search({ isNew: true });
  controller.tileMap.current.animateToRegion(elsewhere);
  controller.onRegionChange({ ...elsewhere });
  expect(await search({ hasTakeout: true })).toEqual(region);

  await search({ isNew: true });
  const zoomedIn = { ...away, latitudeDelta: away.latitudeDelta / 2 };
  controller.onRegionChange(zoomedIn);
  expect(await search({})).toEqual(away);
  expect(state().searchConfig.region).toBe(zoomedIn);
});

test('whoever has named a town goes on searching there until they clear the search', async () => {
  const around = (place: number) =>
    [0, 0.01, 0.02].map((north, id) => sampleLocation(id, {}, place + north));
  const answers: Record<string, Found> = {
    'pizza in town': found(around(2), { center: { ...region, latitude: region.latitude + 2 } }),
    tacos: found(around(2)),
    ramen: found(around(-4)),
    'tacos near me': found(around(0)),
    pasta: found(around(0)),
  };
  const { controller, state } = open(({ remoteQueryString: text = 'tacos' }) => ({
    ...(answers[text] ?? found([])),
    remoteQueryHadEffect: true,
  }));
  const search = async (remoteQueryString: string) => {
    controller.setSearchConfig({ remoteQueryString });
    await pass();
    return state().searchConfig.region;
  };
  const town = await search('pizza in town');
  expect(town?.latitude).toBeCloseTo(region.latitude + 2);
  expect(await search('tacos')).toEqual(town);
  expect(await search('ramen')).not.toEqual(town);
  expect(await search('tacos')).toEqual(town);

  controller.clearForNextSearch();
  await pass();
  expect(state().searchConfig).toEqual({ region: town });
  expect(await search('tacos')).toEqual(town);
  controller.onFocus();
  await pass();
  expect(state().searchConfig).toEqual({ region: town, remoteQueryString: 'tacos' });

  expect(await search('tacos near me')).toEqual(region);
  await search('pizza in town');
  controller.clearForNextSearch();
  controller.onFocus();
  await pass();
  expect(state().searchConfig).toEqual({ region });
  expect(controller.followsMember()).toBe(true);

  // From another screen, which shows what is around the member.
  await search('pizza in town');
  controller.arrive({ searchConfig: { remoteQueryString: 'pasta' }, resetMapCenter: false })();
  await pass();
  expect(state().searchConfig).toEqual({ region, remoteQueryString: 'pasta' });
});

test('a cleared text that the map has never shown leaves it as it was', async () => {
  const { controller, query } = open();
  controller.clearForNextSearch();
  await pass();
  controller.onFocus();
  await pass();
  expect(query.applySearchConfig).toHaveBeenCalledOnce();
});

test('recommendations are searched again where the map comes to rest', async () => {
  const { controller, query, sheet } = open();
  controller.setSearchConfig({ region, isRecommended: true }, { snap: false, fit: false });
  await pass();
  controller.onRegionChange(elsewhere);
  await pass();
  expect(query.applySearchConfig.mock.lastCall?.[0].region).toBe(elsewhere);
  expect(sheet.snapToIndex).not.toHaveBeenCalled();
});

test.each([
  ['fits every result', undefined, 1],
  ['leaves the map alone when told so', false, 0],
])('a search that a route brings %s', async (_, resetMapCenter, moves) => {
  const { controller, map, state } = open(() => found([sampleLocation(2)]));
  const apply = controller.arrive({ searchConfig: { rating: 4.5 }, resetMapCenter });
  expect(state().searchConfig).toMatchObject({ rating: 4.5, region });
  apply();
  await pass();
  expect(map.animateToRegion).toHaveBeenCalledTimes(moves);
});

test('a reset clears the search and brings the map home, unless it is there without one', async () => {
  const { controller, map, state } = open();
  controller.resetMap(region, true);
  expect(state().isApplying).toBe(false);

  controller.setSearchConfig({ region, isNew: true }, { fit: false });
  await pass();
  controller.resetMap(region, true);
  await pass();
  expect(state().searchConfig).toEqual({ region });
  expect(map.animateToRegion).toHaveBeenCalledWith(region, 100);

  // The first catalog tells how near the restaurants are.
  const nearer = { ...region, latitudeDelta: 0.1 };
  controller.resetMap(nearer);
  expect(map.animateToRegion).toHaveBeenLastCalledWith(nearer, 100);
});

test('the map follows the member until they move it, and again once it is brought back', () => {
  const { controller } = open();
  controller.onRegionChange({ ...region, latitude: 40.01 });
  expect(controller.followsMember()).toBe(true);
  controller.onRegionChange(elsewhere);
  expect(controller.followsMember()).toBe(false);
  controller.placeMap(elsewhere);
  expect(controller.followsMember()).toBe(true);
});

test.each<[string, ExploreRouteParams]>([
  ['results', { searchConfig: { isNew: true } }],
  ['an address', { initialRegion: elsewhere }],
])('on its way to %s, and there, the map doesn’t follow the member', async (_, arrival) => {
  const { controller, map } = open();
  controller.arrive(arrival)();
  await pass();
  expect(controller.followsMember()).toBe(false);
  controller.onRegionChange(map.animateToRegion.mock.lastCall?.[0]);
  expect(controller.followsMember()).toBe(false);
});

test('the strip of tiles starts anew for a marker, and not for its own tiles', () => {
  const { controller, state } = open();
  const next = sampleLocation(2);
  controller.select(far);
  controller.setSelectedLocation(next);
  controller.select(next);
  expect(state()).toMatchObject({ selected: next, centered: far, viewed: [1, 2] });
});

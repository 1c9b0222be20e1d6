import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import type { CatalogReply } from '@/domain/catalog/catalogRecords';
import { keySearch, santizeValue } from '@/domain/search/keySearch';
import {
  processLocation,
  selectAllBrands,
  selectAllGroups,
  selectAllLocations,
  selectLocationsSpatialIndex,
  selectOffers,
  selectWalletGroups,
} from '@/domain/selectors';
import { setCache } from '@/store/brandsSlice';
import { setCashBalance } from '@/store/cashSlice';
import type { CatalogCache } from '@/store/records/catalog';
import { store } from '@/store/store';
import { createBackend } from '../backend/server';
import { compare, type Result } from './measure';

/** The work over the catalog that runs in plain Node. */
export async function measureCatalog(size: { locations: number; brands: number }, rounds: number) {
  const reply = await createBackend(size).request('/api/v6/app/locations?cc=US', {
    headers: { Authorization: 'Bearer token-ana' },
  });
  const text = await reply.text();
  const catalog = await buildV6Cache(JSON.parse(text), []);
  return [
    await toIndex(text, rounds),
    await afterNewBalance(catalog, rounds),
    await keyPress(rounds),
  ];
}

const toIndex = async (text: string, rounds: number): Promise<Result> => ({
  what: 'catalog from text to index',
  yardstick: 'JSON.parse of the same text',
  aim: 'at most 1.5 times',
  ...(await compare(
    rounds,
    () => {},
    () => buildV6Cache(JSON.parse(text) as CatalogReply, []),
    () => JSON.parse(text),
  )),
});

const selectors = [
  selectAllLocations,
  selectAllBrands,
  selectAllGroups,
  selectOffers,
  selectWalletGroups,
  selectLocationsSpatialIndex,
];
const readAll = () => selectors.map((select) => select(store.getState()));

async function afterNewBalance(catalog: CatalogCache, rounds: number): Promise<Result> {
  store.dispatch(setCache(catalog));
  readAll();
  const { brands, locations, tags = {} } = catalog;
  let balance = 0;
  return {
    what: 'a changed balance, until all selectors answer again',
    yardstick: 'building all enriched locations once',
    aim: 'at most a tenth',
    ...(await compare(
      rounds,
      () => {
        balance += 1;
      },
      () => {
        store.dispatch(setCashBalance(balance));
        readAll();
      },
      () =>
        Object.values(locations).map((location) =>
          processLocation({ ...location }, brands[location.brandSlug], {}, tags),
        ),
    )),
  };
}

const paths = ['name'];
const words = ['corner', 'sushi', 'juniper', 'zzz', 'casa', 'rye'];

async function keyPress(rounds: number): Promise<Result> {
  const locations = selectAllLocations(store.getState());
  const folded = locations.map(({ name }) => santizeValue(name));
  const typed = words.flatMap((word) => [...word].map((_, end) => word.slice(0, end + 1)));
  return {
    what: 'a key press in the local search',
    yardstick: 'a plain scan over names folded beforehand',
    aim: 'at most 2 times',
    ...(await compare(
      rounds,
      () => {
        // A list of its own each time, since the answers to the former one are remembered.
        const list = [...locations];
        keySearch(list, 'ready', paths);
        return list;
      },
      (list) => typed.map((text) => keySearch(list, text, paths)),
      () => typed.map((text) => folded.filter((name) => name.includes(text))),
    )),
  };
}

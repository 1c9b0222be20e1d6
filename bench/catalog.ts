/*
 * Times the catalog's way from a reply's text to the answers of the selectors, in plain Node. One
 * reply from a backend in the same process feeds measures that run one after another, as text or
 * as the cache built from it. They share the app's store, so their order counts: the search at the
 * end reads the locations that the measures before it dispatched.
 */
import { wait } from '@/core/async';
import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import type { CatalogReply } from '@/domain/catalog/catalogRecords';
import { prepareCatalog } from '@/domain/catalog/prepareCatalog';
import { keySearch, santizeValue } from '@/domain/search/keySearch';
import {
  processLocation,
  selectAllBrands,
  selectAllGroups,
  selectAllLocations,
  selectLocationsSpatialIndex,
} from '@/domain/selectors';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { selectWalletGroups } from '@/domain/wallet/walletSelectors';
import { setCache } from '@/store/brandsSlice';
import { setCashBalance } from '@/store/cashSlice';
import type { CatalogCache } from '@/store/records/catalog';
import { store } from '@/store/store';
import { createBackend } from '../backend/server';
import { compare, median, type Result } from './measure';

/** The work over the catalog that runs in plain Node. */
export async function measureCatalog(size: { locations: number; brands: number }, rounds: number) {
  const reply = await createBackend(size).request('/api/v6/app/locations?cc=US', {
    headers: { Authorization: 'Bearer token-ana' },
  });
  // Kept as text, so that each round can parse objects of its own.
  const text = await reply.text();
  const catalog = await buildV6Cache(JSON.parse(text), []);
  return [
    await toIndex(text, rounds),
    await newCatalog(text, rounds),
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

/** From the reply until all selectors answer. */
async function newCatalog(text: string, rounds: number): Promise<Result> {
  const longest: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const reply = JSON.parse(text) as CatalogReply;
    // The watch starts after the parse, which is therefore no part of the figure.
    const takeLongest = watchThread();
    const catalog = await buildV6Cache(reply, []);
    await prepareCatalog(catalog);
    store.dispatch(setCache(catalog));
    readAll();
    longest.push(await takeLongest());
  }
  return {
    what: 'a new catalog: milliseconds for which it holds the thread at once',
    yardstick: 'none',
    aim: 'at most 50',
    value: median(longest),
  };
}

/** Gives the function that ends the watch and tells for how long at most nothing else could run. */
function watchThread(): () => Promise<number> {
  let longest = 0;
  let ranAt = performance.now();
  const look = () => {
    const time = performance.now();
    longest = Math.max(longest, time - ranAt);
    ranAt = time;
  };
  // A tick can't run while other work holds the thread, so the gap between two looks shows how
  // long it was held. Looks at 10, 11 and 73 ms give gaps of 1 and 62, and the longest is 62.
  const timer = setInterval(look, 1);
  return async () => {
    // The work just before this may have run without a tick after it. The last look closes that
    // gap, and the cleared timer can't run on into later rounds.
    await wait(1);
    look();
    clearInterval(timer);
    return longest;
  };
}

async function afterNewBalance(catalog: CatalogCache, rounds: number): Promise<Result> {
  store.dispatch(setCache(catalog));
  // The selectors have answered for this catalog once before the rounds begin, so the first round
  // doesn't pay for that.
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
        // Each round dispatches a number that the store hasn't had from here: 1, 2, 3 and so on.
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
  // Folded once, outside the timed functions, so that the plain scan only compares.
  const folded = locations.map(({ name }) => santizeValue(name));
  // Every beginning of each word, as if typed letter by letter: "rye" gives "r", "ry" and "rye".
  // The six words make 28 texts, and one timed call searches for all of them.
  const typed = words.flatMap((word) => [...word].map((_, end) => word.slice(0, end + 1)));
  return {
    what: 'a key press in the local search',
    yardstick: 'a plain scan over names folded beforehand',
    aim: 'at most 2 times',
    ...(await compare(
      rounds,
      () => {},
      () => typed.map((text) => keySearch(locations, text, paths)),
      () => typed.map((text) => folded.filter((name) => name.includes(text))),
    )),
  };
}

import { type Reply, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import type { CatalogCache } from '@/store/records/catalog';
import { store } from '@/store/store';
import { buildV6Cache } from './buildV6Cache';
import type { CatalogReply, CheckoutHelpReply } from './catalogRecords';

/** On a slow line the download outlasts several heartbeats. */
const CATALOG_LIMIT = 300_000;

/** Downloads the restaurants of the US and of the given country, or only those named. */
export async function getLightweightCache(country = 'US', ids?: number[]): Promise<CatalogCache> {
  const query = new URLSearchParams({ cc: country, ...(ids?.length && { ids: ids.join() }) });
  const { data } = await download(`/api/v6/app/locations?cc=US&${query}`);
  return buildV6Cache(data, await getPosHelps());
}

/** A request without an answer by then may have got lost. */
const USUAL_TIME = 45_000;

/** Only one second request at a time: more would leave no connection for anything else. */
let isRetrying = false;

/** Asks once more when the first request seems to be lost, and takes what comes first. */
async function download(path: string) {
  const [giveUpFirst, giveUpSecond] = [new AbortController(), new AbortController()];
  let second: Promise<Reply<CatalogReply>> | undefined;

  function retry() {
    // Whoever has restaurants can wait.
    if (isRetrying || store.getState().brands.lastUpdatedAt > 0) return;
    isRetrying = true;
    second = SavoraAPI().get<CatalogReply>(path, { signal: giveUpSecond.signal });
    second
      .then(
        () => giveUpFirst.abort(),
        () => {},
      )
      .finally(() => {
        isRetrying = false;
      });
    // On a slow line the two hold each other up, and the first is further on.
    timer = setTimeout(() => giveUpSecond.abort(), USUAL_TIME);
  }

  let timer = setTimeout(retry, USUAL_TIME);
  try {
    const { signal } = giveUpFirst;
    const reply = await SavoraAPI().get<CatalogReply>(path, { limit: CATALOG_LIMIT, signal });
    giveUpSecond.abort();
    return reply;
  } catch (failure) {
    if (!second) throw failure;
    return second.catch(() => Promise.reject(failure));
  } finally {
    clearTimeout(timer);
  }
}

/** The restaurants are there by then, and wait for nothing else. */
const HELP_LIMIT = 20_000;

/** The catalog does without them when they can't be had. */
async function getPosHelps(): Promise<CheckoutHelpReply['pos_helps']> {
  try {
    const { data } = await SavoraAPI().get<CheckoutHelpReply>('/api/v5/checkout_help', {
      limit: HELP_LIMIT,
    });
    return data.pos_helps ?? [];
  } catch {
    return [];
  }
}

/** A fresh catalog for the country that the app runs for. Nothing is stored. */
export async function patchBrandGroup(): Promise<CatalogCache> {
  try {
    return await getLightweightCache(store.getState().settings.country);
  } catch (failure) {
    throw SavoraError.fromUnknown(failure);
  }
}

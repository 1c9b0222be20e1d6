import { SavoraError } from '@/core/api/errors';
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
  const { data } = await SavoraAPI().get<CatalogReply>(`/api/v6/app/locations?cc=US&${query}`, {
    limit: CATALOG_LIMIT,
  });
  return buildV6Cache(data, await getPosHelps());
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

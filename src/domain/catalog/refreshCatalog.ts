import { observable } from '@/core/observable';
import { sessionGuard } from '@/core/session';
import { setCache } from '@/store/brandsSlice';
import type { AppThunk } from '@/store/store';
import { getLightweightCache } from './getLightweightCache';
import { prepareCatalog } from './prepareCatalog';

type Download = { country?: string; isCurrent: () => boolean };

let latest: Download | undefined;

/** Why the last download failed, until the next one begins. */
export const catalogFailure = observable<unknown>(undefined);

export const isDownloadingCatalog = (country?: string): boolean =>
  latest?.country === country && latest?.isCurrent() === true;

/** Puts a fresh catalog into the store. When it can't be had, the stored one stays. */
export const refreshCatalog =
  (country?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = sessionGuard();
    const download = { country, isCurrent };
    latest = download;
    catalogFailure.set(undefined);
    try {
      const catalog = await getLightweightCache(country);
      await prepareCatalog(catalog);
      // A member whose country has changed meanwhile waits for the restaurants of the new one.
      if (isCurrent() && getState().user.country === country)
        dispatch(setCache({ ...catalog, country }));
    } catch (failure) {
      // The stored catalog counts as stale still, so the next heartbeat tries again.
      if (latest === download) catalogFailure.set(failure);
    } finally {
      if (latest === download) latest = undefined;
    }
  };

import { observable } from '@/core/observable';
import { sessionGuard } from '@/core/session';
import { setCache } from '@/store/brandsSlice';
import type { AppThunk } from '@/store/store';
import { getLightweightCache } from './getLightweightCache';
import { prepareCatalog } from './prepareCatalog';

type Download = { country?: string; isCurrent: () => boolean; end: Promise<void> };

let latest: Download | undefined;

/** Why the last download failed, until the next one begins. */
export const catalogFailure = observable<unknown>(undefined);

/** The end of the download that is under way for a country. */
export const runningDownload = (country?: string): Promise<void> | undefined =>
  latest?.country === country && latest?.isCurrent() ? latest.end : undefined;

/** Puts a fresh catalog into the store. When it can't be had, the stored one stays. */
export const refreshCatalog =
  (country?: string): AppThunk<Promise<void>> =>
  (dispatch) => {
    const download = { country, isCurrent: sessionGuard(), end: Promise.resolve() };
    latest = download;
    catalogFailure.set(undefined);
    download.end = dispatch(finish(download));
    return download.end;
  };

const finish =
  (download: Download): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { country, isCurrent } = download;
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

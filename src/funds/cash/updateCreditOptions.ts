import { sessionGuard } from '@/core/session';
import { setCreditOptions } from '@/store/brandsSlice';
import type { AppDispatch, RootState } from '@/store/store';
import { getPurchasePage } from './purchasePage';

/** Asks what credit a group sells today. Without an answer it keeps the options that it had. */
export const updateCreditOptions =
  (id: number) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const slug = getState().brands.groups[id]?.slug;
    if (!slug) return;
    const isCurrent = sessionGuard();
    const page = await getPurchasePage(slug).catch(() => undefined);
    if (page && isCurrent()) dispatch(setCreditOptions({ id, options: page.creditOptions }));
  };

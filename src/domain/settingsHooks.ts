import { useMemo } from 'react';
import { recordEvent } from '@/core/events/record';
import { NavigationRef } from '@/core/navigation';
import { clearClientCache, queryClient } from '@/core/queryCache';
import { resetBrandCache } from '@/store/brandsSlice';
import {
  incrementPaymentCount,
  incrementReviewPromptCount,
  resetSettings,
  setCountry,
  setDebugMapArea,
  setDistanceUnit,
  setLocationEnabled,
  setNotificationsEnabled,
  setTheme,
} from '@/store/settingsSlice';
import { type AppDispatch, useAppDispatch } from '@/store/store';
import { heartbeat } from './heartbeat';
import { selectSettings, useSelector } from './selectors';

export const operationsOf = (dispatch: AppDispatch) => {
  const dispatching =
    <Args extends unknown[]>(action: (...args: Args) => { type: string }) =>
    (...args: Args) => {
      dispatch(action(...args));
    };
  return {
    setTheme: dispatching(setTheme),
    setCountry: dispatching(setCountry),
    setDistanceUnit: dispatching(setDistanceUnit),
    setNotificationsEnabled: dispatching(setNotificationsEnabled),
    setLocationEnabled: dispatching(setLocationEnabled),
    setDebugMapArea: dispatching(setDebugMapArea),
    incrementPaymentCount: dispatching(incrementPaymentCount),
    incrementReviewPromptCount: (count = 1) => {
      dispatch(incrementReviewPromptCount(count));
    },
    resetSettings: dispatching(resetSettings),
    /** Empties the catalog; the next heartbeat brings it back. */
    resetCache() {
      dispatch(resetBrandCache());
      queryClient.resetQueries();
    },
    /** Sends the member through the start of the app, which loads the catalog anew. */
    reloadCache() {
      recordEvent('clear_cache');
      clearClientCache();
      NavigationRef.current?.reset({
        index: 0,
        routes: [{ name: 'Loading', params: { forceUpdateCache: true } }],
      });
    },
    /** Resolves when the heartbeat that loads the catalog has ended. If it fails, the old one stays. */
    reloadCacheAsync: () =>
      new Promise<void>((resolve) => {
        dispatch(heartbeat(resolve, undefined, { forceStale: true }));
      }),
  };
};

export function useSettings() {
  const dispatch = useAppDispatch();
  const settings = useSelector(selectSettings);
  const operations = useMemo(() => operationsOf(dispatch), [dispatch]);
  return {
    ...settings,
    forceMarketingConsent: settings.termsVersion === 2,
    notificationsEnabled: settings.notificationsSettings,
    locationAccessEnabled: settings.locationSettings?.enabled ?? false,
    ...operations,
  };
}

export const useLabelConstants = () => labelConstantsOf(useSelector(selectSettings).country);

/** What prepaid accounts are called in a country. */
export const labelConstantsOf = (country?: string) =>
  country === 'NZL'
    ? { account: 'Voucher', houseAccount: 'Vyn Voucher', aHouseAccount: 'a Vyn Voucher' }
    : { account: 'House Account', houseAccount: 'House Account', aHouseAccount: 'a House Account' };

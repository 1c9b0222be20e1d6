import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { logIssue } from '@/core/events/record';
import { getClientValueAfterHydration, persistedQuery, queryClient } from '@/core/queryCache';
import { requiredListOf } from '@/core/wire';
import { prefetchImages } from '../Image';
import {
  type AppLoadingScreen,
  getActiveScreen,
  type LoadingScreenRecord,
  toLoadingScreen,
} from './loadingScreen';

const loadingScreensQuery = persistedQuery('app_loading_screens', async () => {
  const { data } = await SavoraAPI().get<{ app_loading_screens: LoadingScreenRecord[] }>(
    '/api/v6/app/app_loading_screens',
  );
  const screens = requiredListOf(data.app_loading_screens, toLoadingScreen);
  loadPictures(screens);
  return screens;
});

const { queryKey } = loadingScreensQuery;

async function loadPictures(screens: AppLoadingScreen[]) {
  const images = screens.map(({ screenImage }) => screenImage);
  const report = (cause: unknown) =>
    logIssue('Could not load the loading pictures', { level: 'error', extra: { images, cause } });
  try {
    if (!(await prefetchImages(images))) report('refused');
  } catch (failure) {
    report(String(failure));
  }
}

/** The picture that is active today, if there is one. */
export function useLoadingScreens() {
  // Fetched once at each start, and by the sign-in.
  const query = useQuery({
    ...loadingScreensQuery,
    staleTime: Number.POSITIVE_INFINITY,
    select: getActiveScreen,
  });
  return { screen: query.data, isLoading: query.isLoading };
}

export async function prefetchLoadingScreens(): Promise<AppLoadingScreen | undefined> {
  try {
    return getActiveScreen(await queryClient.fetchQuery({ ...loadingScreensQuery, staleTime: 0 }));
  } catch (failure) {
    logIssue(String(failure), { level: 'error', extra: { queryKey } });
    return undefined;
  }
}

/** For a screen before the start-up: the pictures are there when it needs them. */
export function usePrefetchLoadingScreens() {
  useEffect(() => {
    prefetchLoadingScreens();
  }, []);
}

/** The active picture as the device has it, without a request. */
export async function getCurrentLoadingScreen(): Promise<AppLoadingScreen | undefined> {
  return getActiveScreen((await getClientValueAfterHydration<AppLoadingScreen[]>(queryKey)) ?? []);
}

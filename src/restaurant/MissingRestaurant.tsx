import { useEffect, useRef } from 'react';
import { wait } from '@/core/async';
import { NavigationRef } from '@/core/navigation';
import { sessionGuard } from '@/core/session';
import { useSettings } from '@/domain/storeHooks';
import type { GroupDetailParams } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useOverlay } from '@/ui/loadingOverlay/LoadingOverlayProvider';
import { useIsInView } from '@/ui/useIsInView';
import { goBack } from './pageNavigation';

const OPENING_TIME = 350;

/** Closes its page, once. With `retryWith` it then loads the catalog anew and opens the page again. */
export function MissingRestaurant({ retryWith }: { retryWith?: GroupDetailParams }) {
  const navigation = useNavigation();
  const isInView = useIsInView();
  const { setIsVisible } = useOverlay();
  const { reloadCacheAsync } = useSettings();
  const hasClosed = useRef(false);

  async function reopen(params: GroupDetailParams) {
    const isCurrent = sessionGuard();
    setIsVisible(true);
    await reloadCacheAsync();
    if (isCurrent())
      NavigationRef.current?.navigate('GroupDetail', { ...params, reloadCache: false });
    await wait(OPENING_TIME);
    setIsVisible(false);
  }

  useEffect(() => {
    // From lower in the stack, going back would close another page.
    if (!isInView || hasClosed.current) return;
    hasClosed.current = true;
    goBack(navigation);
    if (retryWith) reopen(retryWith);
  });

  return null;
}

import { useState } from 'react';
import { newestGuard } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import type { Location } from '@/domain/entities';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { prefetchLocationRedemptionConfig } from '../bill/locationConfigQuery';
import { useActiveOrders } from '../history/activeOrdersQuery';
import { runningTabAt } from '../openTab/openTabService';
import { useTabDetails } from '../openTab/tabDetailsLauncher';
import type { PaySharedProps } from '../transaction/payPages';

/** A picker also serves a page stack that has no page for tabs. */
export type LocationPickerProps = Pick<PaySharedProps, 'transaction' | 'closeModal' | 'orderOnly'> &
  Pick<PagerPageProps<{ OpenTab?: object }>, 'isActive' | 'goToLoader'>;

/** Leads to the member's open tab at the location, or else on to the location's own pages. */
export function useChooseLocation(page: LocationPickerProps) {
  const { transaction, goToLoader, closeModal } = page;
  const { inProgressOpenTabs } = useActiveOrders();
  const { openTabDetails } = useTabDetails();
  const isOnTop = useLatest(page.isActive);
  const [startChoice] = useState(newestGuard);

  return (location: Location) => {
    const hasTabs = location.openTabSupported && !page.orderOnly;
    const tab = runningTabAt(inProgressOpenTabs, location.id);
    if (hasTabs && tab) {
      closeModal();
      openTabDetails(tab);
      return;
    }

    goToLoader(async ({ replaceWithNext, replaceWithPage }) => {
      const isNewest = startChoice();
      // The transaction waits for a configuration that isn't in the cache, and the modal with it.
      await prefetchLocationRedemptionConfig(location.id);
      // The member has gone back meanwhile, and may be paying somewhere else by now.
      if (isOnTop.current || !isNewest()) return;
      transaction.destroyTicket();
      transaction.setGroup(location.getGroup());
      transaction.setBrand(location.getBrand());
      transaction.setLocation(location);
      if (hasTabs) replaceWithPage('OpenTab');
      else replaceWithNext();
    });
  };
}

import { useEffect } from 'react';
import { now } from '@/core/clock';
import { useLatest } from '@/core/hooks/useLatest';
import { useActiveOrders } from '../history/activeOrdersQuery';
import { createdTabTracker, useCreatedTabTracker } from './createdTabTracking';
import { useOpenTabAlerts } from './tabAlerts';
import { findTransitions, tabPollInterval } from './tabWatch';

/** Follows the tabs that this device has opened, and confirms each once the staff take it up. */
export function TabStatusTransitionListener() {
  const tracked = useCreatedTabTracker();
  const { allTabs, inProgressOpenTabs } = useActiveOrders();
  const alerts = useLatest(useOpenTabAlerts());

  // Each read of the list renders this again, so the interval keeps up with the time.
  const pollInterval = tabPollInterval(tracked, inProgressOpenTabs.length > 0, now());
  useActiveOrders({ pollInterval });

  useEffect(() => {
    for (const { step, tab } of findTransitions(tracked, allTabs)) {
      if (step === 'confirm') alerts.current.showTabConfirmedAlert(tab);
      else if (step === 'reset') createdTabTracker.resetAlert(tab.id);
      else createdTabTracker.remove(tab.id);
    }
  }, [tracked, allTabs, alerts]);

  return null;
}

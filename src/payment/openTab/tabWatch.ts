// What the two listeners make of the member's tabs.
import type { RecordId } from '@/store/records/transaction';
import { ACTIVE_ITEMS_POLL_INTERVAL_MS } from '../history/activeOrdersQuery';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import type { CreatedTabEntry, TrackedTabs } from './createdTabTracking';
import { IN_PROGRESS_TAB_STATUSES, isTabCardError } from './openTabService';

const FAST_POLL_INTERVAL = 5000;

/** So long the member is taken to stand at the bar, waiting for the staff. */
const FAST_POLL_TIME = 180_000;

/** A failed card is told once, and again only after the tab has recovered in between. */
export function findCardErrors(tabs: OpenTabTransaction[], alertedIds: RecordId[]) {
  const failed = tabs.filter(({ status }) => isTabCardError(status));
  return {
    toAlert: failed.filter(({ id }) => !alertedIds.includes(id)),
    alertedIds: failed.map(({ id }) => id),
  };
}

export function tabPollInterval(
  tracked: TrackedTabs,
  hasTabsInProgress: boolean,
  time: number,
): number | undefined {
  const isAwaited = ({ lastAlertedAsOpen, createdAt }: CreatedTabEntry) =>
    !lastAlertedAsOpen && time - createdAt < FAST_POLL_TIME;
  if ([...tracked.values()].some(isAwaited)) return FAST_POLL_INTERVAL;
  return tracked.size > 0 || hasTabsInProgress ? ACTIVE_ITEMS_POLL_INTERVAL_MS : undefined;
}

type Transition = { step: 'confirm' | 'reset' | 'remove'; tab: OpenTabTransaction };

/** A tracked tab that the list doesn't show yet is left alone. */
export const findTransitions = (tracked: TrackedTabs, tabs: OpenTabTransaction[]): Transition[] =>
  [...tracked].flatMap(([id, entry]) => {
    const tab = tabs.find((listed) => listed.id === id);
    const step = tab && nextStep(entry, tab);
    return tab && step ? [{ step, tab: { ...tab, code: entry.code } }] : [];
  });

function nextStep(
  { lastAlertedAsOpen }: CreatedTabEntry,
  { status }: OpenTabTransaction,
): Transition['step'] | undefined {
  if (status === 'created') return lastAlertedAsOpen ? 'reset' : undefined;
  if (!IN_PROGRESS_TAB_STATUSES.has(status)) return 'remove';
  // A failed card has an alert of its own. The confirmation waits for the new card.
  return lastAlertedAsOpen || isTabCardError(status) ? undefined : 'confirm';
}

import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { unlessAborted } from '@/core/poll';
import { memberWipe } from '@/core/session';
import type { RecordId, TabStatus } from '@/store/records/transaction';
import type { OpenTabRecord, OpenTabTransaction, TabError } from '../history/openTabTransaction';

/** One tab is kept in the query cache under this and its id. */
export const TAB_TRANSACTION_QUERY_KEY = 'tab-transaction';

export const IN_PROGRESS_TAB_STATUSES: ReadonlySet<TabStatus> = new Set([
  'open',
  'closed',
  'settling',
  'stripe_error_no_holds',
  'stripe_error_pending_holds',
]);

/**
 * What pays a tab or a scanned bill before the card does: cash, credit back or rewards. With
 * "overspend" the card pays all, and earns credit back.
 */
export type PaymentMode = 'balance' | 'cashback' | 'offer' | 'overspend';

export const filterInProgressTabs = (tabs: OpenTabTransaction[]) =>
  tabs.filter(({ status }) => IN_PROGRESS_TAB_STATUSES.has(status));

/** The card that the tab is charged to has failed. */
export const isTabCardError = (status: TabStatus | undefined): boolean =>
  status === 'stripe_error_no_holds' || status === 'stripe_error_pending_holds';

export const isTabPendingSettlement = (status: TabStatus | undefined): boolean =>
  status === 'closed' || status === 'settling';

/** The member's tab at a location, unless it only waits to be settled. */
export const runningTabAt = (tabs: OpenTabTransaction[], id: number) =>
  tabs.find(({ locationId, status }) => locationId === id && !isTabPendingSettlement(status));

export const isTabClosed = (status: TabStatus): boolean =>
  isTabPendingSettlement(status) || status === 'settled';

export const HOLD_NOTICE =
  "We'll place a temporary hold on your card to open your tab. When you close out, we'll only charge your final total, minus any offers or balances.";

/** The alert that shows a new tab's code. It goes when the staff have opened the tab. */
export const PAYMENT_CODE_ALERT = 'open-tab-payment-code';

/** As the staff read it: "417 902". */
export const formatTabCode = (code: string | undefined): string | undefined =>
  code ? `${code.slice(0, 3)} ${code.slice(3)}` : undefined;

/** What the staff call the member's tab. */
export const tabNameOf = (member: { firstName?: string; lastName?: string } | undefined): string =>
  [member?.firstName, member?.lastName].filter(Boolean).join(' ') || 'Guest';

/** What to tell the member of a tab whose card has failed. The server's own words come first. */
export function getTabErrorCopy(errors: TabError[], status: TabStatus): TabError {
  const [error] = errors;
  if (error?.headline) return error;
  return status === 'stripe_error_pending_holds'
    ? {
        headline: 'Card limit reached',
        message:
          "Please close your current tab with your server. If you'd like to order more, please open a new tab with a different payment method.",
      }
    : {
        headline: 'Card declined',
        message: 'Please select a new payment method to link to your tab',
      };
}

export type TabRequest = {
  locationId: number;
  userId: number;
  stripeSourceId: number;
  paymentMode?: PaymentMode;
};

/** By location. */
const openings = new Map<number, Promise<OpenTabRecord>>();

memberWipe.on(() => openings.clear());

/** A second call for a location, while the first is under way, gets the first one's tab. */
export function requestOpenTab(request: TabRequest, signal?: AbortSignal): Promise<OpenTabRecord> {
  const { locationId } = request;
  const underWay = openings.get(locationId);
  if (underWay) return underWay;
  const opening = unlessAborted(() => sendOpening(request, signal), signal).finally(() => {
    if (openings.get(locationId) === opening) openings.delete(locationId);
  });
  openings.set(locationId, opening);
  return opening;
}

/** This GET opens a tab on the card: no query may wrap it, and no cache may keep its answer. */
async function sendOpening(request: TabRequest, signal?: AbortSignal) {
  const { data } = await SavoraAPI().get<OpenTabRecord>('/api/v5/inbound_payments/transactions/', {
    params: {
      location_id: request.locationId,
      user_id: request.userId,
      charge_stripe_source_id: request.stripeSourceId,
      payment_mode: request.paymentMode,
    },
    // By "no-store" Android's HTTP client knows too that it must not repeat the request.
    headers: { 'Cache-Control': 'no-cache, no-store' },
    signal,
  });
  return data;
}

export async function updateTabStripeSource(tabId: RecordId, cardId: number): Promise<unknown> {
  const { data } = await SavoraAPI().patch(
    apiPath`/api/v5/inbound_payments/transactions/${tabId}`,
    { charge_stripe_source_id: cardId },
    { limit: 60_000 },
  );
  return data;
}

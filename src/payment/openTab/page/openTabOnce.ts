import { SavoraAPI } from '@/core/api/SavoraAPI';
import { dateOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import { moveMoney } from '@/funds/runner/moveMoney';
import type { Booking } from '@/funds/runner/traces';
import { ORDER_HISTORY_PATH, type OrderHistoryReply } from '@/payment/history/activeOrdersQuery';
import {
  type OpenTabRecord,
  type OpenTabTransaction,
  transformOpenTabTransaction,
} from '@/payment/history/openTabTransaction';
import { recordIdOf } from '@/payment/history/transactionParts';
import { isTabClosed, requestOpenTab, type TabRequest } from '../openTabService';

type OpenedTab = Pick<OpenTabTransaction, 'id' | 'code'>;

/**
 * Opens a tab, unless an earlier attempt at this location turns out to have opened one. Gives
 * nothing while another attempt is under way there, or after a sign-out.
 */
export const openTabOnce = (request: TabRequest) =>
  moveMoney<OpenedTab>({
    subject: `tab/${request.locationId}`,
    send: async ({ signal }) => toOpenedTab(await requestOpenTab(request, signal)),
    byTrace: {
      trace: { kind: 'tab', place: String(request.locationId), amounts: [] },
      async read(signal) {
        const reply = await SavoraAPI().get<OrderHistoryReply>(ORDER_HISTORY_PATH, { signal });
        const tabs = required(recordOf(reply.data)).tabs ?? [];
        return { headers: reply.headers, bookings: requiredListOf(tabs, toBooking) };
      },
    },
  });

/** With these two the tab stands, whatever else the reply holds or lacks. */
const toOpenedTab = ({ id, code }: OpenTabRecord): OpenedTab => ({
  id: required(recordIdOf(id)),
  code: required(textOf(code)),
});

/** A tab that has been closed since is of no use to a member who wants one now. */
function toBooking(record: OpenTabRecord): Booking<OpenedTab> | undefined {
  const tab = transformOpenTabTransaction(record);
  if (isTabClosed(tab.status)) return undefined;
  return {
    kind: 'tab',
    place: String(tab.locationId),
    made: { id: String(tab.id), at: dateOf(tab.createdAt) },
    toResult: () => tab,
  };
}

import { SavoraAPI } from '@/core/api/SavoraAPI';
import { dateOf, recordOf, required, textOf } from '@/core/wire';
import { moveMoney } from '@/funds/runner/moveMoney';
import { type Booking, bookingsOf, type ReadBookings } from '@/funds/runner/traces';
import { ORDER_HISTORY_PATH, type OrderHistoryReply } from '@/payment/history/activeOrdersQuery';
import type { OpenTabRecord, OpenTabTransaction } from '@/payment/history/openTabTransaction';
import { recordIdOf } from '@/payment/history/transactionParts';
import { isTabClosed, requestOpenTab, type TabRequest } from '../openTabService';

export type OpenedTab = Pick<OpenTabTransaction, 'id' | 'code'>;

/**
 * Opens a tab, unless an earlier attempt at this location turns out to have opened one. Gives
 * nothing while another attempt is under way there, or after a sign-out.
 */
export const openTabOnce = (request: TabRequest, page?: AbortSignal) =>
  moveMoney<OpenedTab>(
    {
      subject: `tab/${request.locationId}`,
      send: async ({ signal }) => toOpenedTab(await requestOpenTab(request, signal)),
      byTrace: {
        trace: { kind: 'tab', place: String(request.locationId), amounts: [] },
        read: readTabs,
      },
      recordId: ({ id }) => id,
    },
    page,
  );

export const readTabs: ReadBookings<OpenedTab> = async (signal) => {
  const { data, headers } = await SavoraAPI().get<OrderHistoryReply>(ORDER_HISTORY_PATH, {
    signal,
  });
  return { headers, bookings: bookingsOf(required(recordOf(data)).tabs ?? [], toBooking) };
};

/** With these two the tab stands, whatever else the reply holds or lacks. */
const toOpenedTab = ({ id, code }: OpenTabRecord): OpenedTab => ({
  id: required(recordIdOf(id)),
  code: required(textOf(code)),
});

const toBooking = (record: OpenTabRecord): Booking<OpenedTab> => ({
  // One that has been closed since is of no use to a member who wants one now.
  kind: isTabClosed(record.status) ? 'closed tab' : 'tab',
  place: textOf(record.location_id),
  made: { id: textOf(record.id), at: dateOf(record.created_at) },
  toResult: () => toOpenedTab(record),
});

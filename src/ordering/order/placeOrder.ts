import { SavoraAPI } from '@/core/api/SavoraAPI';
import { toCents } from '@/core/money';
import { stableHash } from '@/core/stableHashing';
import { dateOf, moneyOf, recordOf, required, textOf } from '@/core/wire';
import type { Trace } from '@/funds/runner/attempts';
import { REFUNDED } from '@/funds/runner/historySearch';
import { type MoneyAction, moveMoney } from '@/funds/runner/moveMoney';
import { type Booking, bookingsOf, type ReadBookings } from '@/funds/runner/traces';
import { ORDER_HISTORY_PATH, type OrderHistoryReply } from '@/payment/history/activeOrdersQuery';
import { toHistoryEntry, transformTransaction } from '@/payment/history/historyRecords';
import type { TransactionRecord } from '@/payment/history/transactionRecord';
import type { Ticket } from '@/store/records/ticket';
import type { Transaction } from '@/store/records/transaction';
import type {
  MenuItemSubmission,
  ModifierSubmission,
  OrderTransactionPayload,
} from './orderPayload';

/**
 * Sends and pays the order, unless an earlier attempt at the same basket turns out to have been
 * booked. Gives nothing when it is being sent already, or the member has signed out meanwhile.
 */
export const placeOrder = (
  payload: OrderTransactionPayload,
  draft: Ticket | undefined,
  ensureAsShown: MoneyAction<unknown>['ensureAsShown'],
  page?: AbortSignal,
) =>
  moveMoney<Transaction>(
    {
      subject: subjectOf(payload),
      ensureAsShown,
      async send({ signal }) {
        const { data } = await SavoraAPI().post<TransactionRecord>('/api/v5/pos/orders/', payload, {
          signal,
        });
        return required(toHistoryEntry(data));
      },
      byTrace: { trace: traceOf(payload, draft), read: readOrders },
      recordId: ({ id }) => id,
    },
    page,
  );

/** A basket goes by what it holds, so that it is known again when it is put together after a restart. */
const subjectOf = ({ location_id, order_payload }: OrderTransactionPayload) =>
  `order/${location_id}/${stableHash(contentsOf(order_payload.checks[0].selections))}`;

const contentsOf = (entries: (MenuItemSubmission | ModifierSubmission)[]): string =>
  entries
    .map(({ item, quantity, modifiers }) => `${quantity} ${item.pos_id} (${contentsOf(modifiers)})`)
    .sort()
    .join();

function traceOf(
  { location_id, is_delivery, delivery, order_payload }: OrderTransactionPayload,
  draft: Ticket | undefined,
): Trace {
  const due = draft?.currentTransaction;
  // The list may count the card-billed charges to the amount, or name them beside the tip.
  const amounts = due ? [due.totalAmount, due.totalAmount.subtract(due.cardAmount)] : [];
  return {
    kind: 'order',
    place: String(location_id),
    amounts: amounts.map(toCents),
    terms: [is_delivery, delivery.user_address_id, order_payload.promisedDate].join(),
  };
}

export const readOrders: ReadBookings<Transaction> = async (signal) => {
  const { data, headers } = await SavoraAPI().get<OrderHistoryReply>(ORDER_HISTORY_PATH, {
    signal,
  });
  return { headers, bookings: bookingsOf(required(recordOf(data)).transactions, toBooking) };
};

function kindOf({ order, refund_status }: TransactionRecord) {
  if (refund_status === REFUNDED) return 'refunded';
  return order ? 'order' : 'payment';
}

const toBooking = (record: TransactionRecord): Booking<Transaction> => ({
  kind: kindOf(record),
  place: textOf(record.location_id),
  amount: moneyOf(record.amount),
  made: { id: textOf(record.id), at: dateOf(record.created_at) },
  toResult: () => transformTransaction(record),
});

import { SavoraAPI } from '@/core/api/SavoraAPI';
import { toCents } from '@/core/money';
import { stableHash } from '@/core/stableHashing';
import { dateOf, moneyOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import { moveMoney } from '@/funds/runner/moveMoney';
import type { Booking, TraceSearch } from '@/funds/runner/traces';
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
export const placeOrder = (payload: OrderTransactionPayload, draft: Ticket | undefined) =>
  moveMoney<Transaction>({
    subject: subjectOf(payload),
    async send({ signal }) {
      const { data } = await SavoraAPI().post<TransactionRecord>('/api/v5/pos/orders/', payload, {
        signal,
      });
      return required(toHistoryEntry(data));
    },
    byTrace: orderListSearch(payload, draft),
    recordId: ({ id }) => id,
  });

/** A basket goes by what it holds, so that it is known again when it is put together after a restart. */
const subjectOf = ({ location_id, order_payload }: OrderTransactionPayload) =>
  `order/${location_id}/${stableHash(contentsOf(order_payload.checks[0].selections))}`;

const contentsOf = (entries: (MenuItemSubmission | ModifierSubmission)[]): string =>
  entries
    .map(({ item, quantity, modifiers }) => `${quantity} ${item.pos_id} (${contentsOf(modifiers)})`)
    .sort()
    .join();

function orderListSearch(
  { location_id }: OrderTransactionPayload,
  draft: Ticket | undefined,
): TraceSearch<Transaction> {
  const due = draft?.currentTransaction;
  // The list may count the card-billed charges to the amount, or name them beside the tip.
  const amounts = due ? [due.totalAmount, due.totalAmount.subtract(due.cardAmount)] : [];
  return {
    trace: { kind: 'order', place: String(location_id), amounts: amounts.map(toCents) },
    async read(signal) {
      const { data, headers } = await SavoraAPI().get<OrderHistoryReply>(ORDER_HISTORY_PATH, {
        signal,
      });
      return {
        headers,
        bookings: requiredListOf(required(recordOf(data)).transactions, toBooking),
      };
    },
  };
}

function toBooking(record: TransactionRecord): Booking<Transaction> | undefined {
  if (!record.order) return undefined;
  return {
    kind: 'order',
    place: String(record.location_id),
    amount: moneyOf(record.amount),
    made: { id: required(textOf(record.id)), at: dateOf(record.created_at) },
    toResult: () => transformTransaction(record),
  };
}

import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { afterInteractions, mapInPieces } from '@/core/async';
import { now } from '@/core/clock';
import { getHeaderImage, getLogoImage } from '@/core/images';
import { entryOf, flagOf, numberOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import type { HistoryState } from '@/store/historySlice';
import type { RecordId, Transaction } from '@/store/records/transaction';
import { type TicketRecord, transformTicket } from '../bill/transformTicket';
import {
  dollarsOf,
  formatRecordDate,
  isAboveZero,
  recordIdOf,
  toCardCharges,
  toDelivery,
  toGift,
  toOrder,
  toPayments,
  toRefunds,
  toTip,
} from './transactionParts';
import type { TransactionRecord } from './transactionRecord';

/** GET /api/v5/current_user/history */
export type HistoryReply = { transactions?: TransactionRecord[] | null };

/** GET /api/v5/history/transactions/:id */
export type HistoryTransactionReply = { transaction: TransactionRecord };

/** Never throws, also without a record: the bill that it tells of has been paid all the same. */
export function transformTransaction(
  sent: Partial<TransactionRecord> | null | undefined,
): Transaction {
  const record = recordOf(sent) ?? {};
  const { branding } = record;
  const title = textOf(record.title) ?? '';
  const accountType = textOf(record.account_type);
  const order = entryOf(recordOf(record.order), toOrder);
  return {
    id: recordIdOf(record.id) ?? '',
    recordType: textOf(record.record_type) ?? 'credit',
    title,
    label: textOf(record.label) ?? '',
    type: familyOf(record.credit_type),
    creditType: textOf(record.credit_type),
    transactionType: textOf(record.transaction_type),
    amount: dollarsOf(record.amount),
    payments: toPayments(record.payments)?.filter(isAboveZero),
    cardCharges: toCardCharges(record.fee_detail),
    tip: entryOf(recordOf(record.tip), toTip),
    gift: entryOf(record.gift, (gift) => toGift(gift, accountType, title)),
    ticket: isFilled(record.ticket) ? transformTicket(record.ticket, false) : undefined,
    order,
    delivery: entryOf(recordOf(record.delivery_request?.config), (delivery) =>
      toDelivery(delivery, order?.status ?? []),
    ),
    enterpriseId: numberOf(record.enterprise_id),
    groupId: numberOf(record.group_id),
    brandSlug: textOf(record.brand_slug),
    locationId: numberOf(record.location_id),
    locationLabel: textOf(record.location_label) ?? '',
    accountId: recordIdOf(record.account_id),
    accountType,
    header: getHeaderImage(textOf(branding?.hero_image?.value)),
    logo: {
      light: getLogoImage(textOf(branding?.logo?.light_mode)),
      dark: getLogoImage(textOf(branding?.logo?.dark_mode)),
    },
    date: formatRecordDate(record.created_at),
    createdAt: textOf(record.created_at) ?? '',
    refundStatus: numberOf(record.refund_status) ?? 0,
    refunds: toRefunds(record.refunds),
    hasPrepaidBonusIncluded: flagOf(record.includes_prepaid_bonus),
    totalSavings: dollarsOf(record.total_savings),
    serviceChargeLabel: textOf(record.service_charge_label),
    creditBackEarned: entryOf(recordOf(record.subscription_credit_back), ({ amount }) =>
      dollarsOf(amount),
    ),
  };
}

function familyOf(creditType: unknown): Transaction['type'] {
  switch (creditType) {
    case 'order':
      return 'order';
    case 'gift':
    case 'gifted':
    case 'promotional':
      return 'gift';
    case 'paid':
      return 'top-up';
    default:
      return 'purchase';
  }
}

const isFilled = (ticket: TransactionRecord['ticket']): ticket is TicketRecord =>
  Object.keys(recordOf(ticket) ?? {}).length > 0;

/** What has no id is no entry of the history. */
export const toHistoryEntry = (record: TransactionRecord | undefined): Transaction | undefined =>
  recordIdOf(record?.id) === undefined ? undefined : transformTransaction(record);

/** A receipt, or an emptied list, waits behind a spinner for these reads. */
const RECEIPT_LIMIT = 15_000;
const HISTORY_LIMIT = 60_000;

export async function getHistoryTransaction(
  id: RecordId,
  recordType = 'credit',
): Promise<Transaction> {
  const { data } = await SavoraAPI().get<HistoryTransactionReply>(
    apiPath`/api/v5/history/transactions/${id}`,
    { params: { record_type: recordType }, limit: RECEIPT_LIMIT },
  );
  return required(toHistoryEntry(data.transaction));
}

/** More records than a screen shows. */
const NEWEST = 30;

/**
 * Thousands of records take a while, and are converted between other work. Of such a history
 * `onNewest` gets the beginning at once.
 */
export async function getUserHistory(
  onNewest?: (beginning: HistoryState) => void,
): Promise<HistoryState> {
  const { data } = await SavoraAPI().get<HistoryReply>('/api/v5/current_user/history', {
    limit: HISTORY_LIMIT,
  });
  const records = required(recordOf(data)).transactions ?? [];
  const lastUpdatedAt = now();
  const newest = requiredListOf(records.slice(0, NEWEST), toHistoryEntry);
  if (records.length > NEWEST) {
    onNewest?.({ transactions: newest, lastUpdatedAt });
    await new Promise<void>(afterInteractions);
  }
  const older = await mapInPieces(records.slice(NEWEST), (sent) => entryOf(sent, toHistoryEntry));
  const transactions = [...newest, ...older.filter((entry) => entry !== undefined)];
  return { transactions, lastUpdatedAt };
}

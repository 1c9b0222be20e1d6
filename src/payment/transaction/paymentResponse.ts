import { now } from '@/core/clock';
import { dateOf, flagOf, numberOf, recordOf } from '@/core/wire';
import type { Transaction } from '@/store/records/transaction';
import type { Amount } from '../bill/billParts';
import { transformTransaction } from '../history/historyRecords';
import type { TransactionRecord } from '../history/transactionRecord';

/** What the server tells of a bill that it has taken the money for. */
export type PaymentOutcomeRecord = {
  pos_closed?: boolean | null;
  ct_id?: number | null;
  /** The payment's entry in the history. */
  pos_success?: TransactionRecord | null;
  includes_prepaid_bonus?: boolean | null;
  total_savings?: Amount;
  subscription_credit_back?: { amount: Amount } | null;
};

export type PaymentResponse = {
  success: true;
  /** The restaurant's register has closed the bill. */
  posClosed: boolean;
  transactionId?: number;
  transaction: Transaction;
  closedAt: Date;
  /** Dollars. */
  creditBackEarned?: number;
};

/** Never throws, whatever the outcome lacks: the money has moved. */
export function redemptionSuccessToPaymentResponse(
  record: PaymentOutcomeRecord | null | undefined,
): PaymentResponse {
  const outcome = recordOf(record) ?? {};
  const entry = recordOf(outcome.pos_success);
  const transactionId = numberOf(outcome.ct_id) ?? numberOf(entry?.id);
  return {
    success: true,
    posClosed: flagOf(outcome.pos_closed),
    transactionId,
    transaction: transformTransaction({
      id: transactionId,
      ...entry,
      includes_prepaid_bonus: outcome.includes_prepaid_bonus,
      total_savings: outcome.total_savings,
    }),
    // A payment that is heard of after a restart was made when its entry says.
    closedAt: dateOf(entry?.created_at) ?? new Date(now()),
    creditBackEarned: numberOf(outcome.subscription_credit_back?.amount),
  };
}

/** For a payment whose reply was lost. The history doesn't tell whether the register has closed it. */
export function historyEntryToPaymentResponse(entry: TransactionRecord): PaymentResponse {
  const transaction = transformTransaction(entry);
  return {
    success: true,
    posClosed: false,
    transactionId: numberOf(entry.id),
    transaction,
    closedAt: dateOf(entry.created_at) ?? new Date(now()),
    creditBackEarned: transaction.creditBackEarned,
  };
}

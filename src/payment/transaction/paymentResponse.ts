import { now } from '@/core/clock';
import { dateOf, flagOf, numberOf, recordOf } from '@/core/wire';
import type { Transaction } from '@/store/records/transaction';
import { type TransactionRecord, transformTransaction } from '../history/orderHistory';

/** What the server tells of a bill that it has taken the money for. */
export type PaymentOutcomeRecord = {
  pos_closed?: boolean | null;
  ct_id?: number | null;
  /** The payment's entry in the history. */
  pos_success?: TransactionRecord | null;
  includes_prepaid_bonus?: boolean | null;
  total_savings?: number | string | null;
  subscription_credit_back?: { amount: number | string } | null;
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
  const paid = {
    title: '',
    location_label: '',
    created_at: new Date(now()).toISOString(),
    ...entry,
    id: numberOf(entry?.id) ?? transactionId ?? 0,
    includes_prepaid_bonus: outcome.includes_prepaid_bonus,
    total_savings: outcome.total_savings ?? 0,
  };
  return {
    success: true,
    posClosed: flagOf(outcome.pos_closed),
    transactionId,
    transaction: transformTransaction(paid),
    closedAt: new Date(now()),
    creditBackEarned: numberOf(outcome.subscription_credit_back?.amount),
  };
}

/** For a payment whose reply was lost. The history doesn't tell whether the register has closed it. */
export function historyEntryToPaymentResponse(
  entry: TransactionRecord & Pick<PaymentOutcomeRecord, 'subscription_credit_back'>,
): PaymentResponse {
  return {
    success: true,
    posClosed: false,
    transactionId: numberOf(entry.id),
    transaction: transformTransaction(entry),
    closedAt: dateOf(entry.created_at) ?? new Date(now()),
    creditBackEarned: numberOf(entry.subscription_credit_back?.amount),
  };
}

import { useQuery } from '@tanstack/react-query';
import { DateTime } from 'luxon';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { currentTime } from '@/core/clock';
import { type Money, money, sum } from '@/core/money';
import {
  type PersistedQueryOptions,
  persistedQuery,
  queryClient,
  usePersistedQuery,
} from '@/core/queryCache';
import { dateOf, listOf, moneyOf, numberOf, required, requiredListOf, textOf } from '@/core/wire';
import { useSelector } from '@/domain/selectors';

/** GET /api/v5/current_user/credit_back */
export type CreditBackReply = {
  offer_name: string;
  balance: number | string;
  /** ISO 8601. */
  balance_expiration_date?: string | null;
  balance_expiration_days: number;
  history: CreditBackEntryRecord[];
};

type CreditBackEntryRecord = {
  type: string;
  title: string;
  amount: number | string;
  parsed_date: string;
  action_label: string;
  completed_at_date: string;
  brand_name?: string | null;
  tx_type?: string | null;
  credit_transaction_id?: number | string | null;
  referral_offer_claim_id?: number | null;
};

/** What the member has earned on their bills, or spent of it. */
export type CreditBackEntry = {
  /** "Redeemed" for what was spent. */
  type: string;
  title: string;
  amount: Money;
  parsedAt: string;
  actionLabel: string;
  completedAt: string;
  brandName?: string;
  /** "credit" for what was earned; older entries lack it. */
  transactionType?: string;
  creditTransactionId?: string;
  referralOfferClaimId?: number;
};

export type CreditBackHistory = {
  name: string;
  balance: Money;
  balanceExpirationDate?: string;
  balanceExpirationDays: number;
  history: CreditBackEntry[];
};

export const CREDIT_BACK_NAME = 'Savora Cash Back';

const KEY = 'creditback-history';

const none: CreditBackHistory = {
  name: CREDIT_BACK_NAME,
  balance: money(0),
  balanceExpirationDays: 0,
  history: [],
};

export async function updateRewards(): Promise<CreditBackHistory> {
  const { data } = await SavoraAPI().get<CreditBackReply>('/api/v5/current_user/credit_back');
  return {
    name: textOf(data.offer_name) || CREDIT_BACK_NAME,
    balance: moneyOf(data.balance) ?? none.balance,
    balanceExpirationDate: textOf(data.balance_expiration_date),
    balanceExpirationDays: numberOf(data.balance_expiration_days) ?? 0,
    history: requiredListOf(data.history, (entry) => ({
      type: textOf(entry.type) ?? '',
      title: textOf(entry.title) ?? '',
      amount: required(moneyOf(entry.amount)),
      parsedAt: textOf(entry.parsed_date) ?? '',
      actionLabel: textOf(entry.action_label) ?? '',
      completedAt: textOf(entry.completed_at_date) ?? '',
      brandName: textOf(entry.brand_name),
      transactionType: textOf(entry.tx_type),
      creditTransactionId: textOf(entry.credit_transaction_id),
      referralOfferClaimId: numberOf(entry.referral_offer_claim_id),
    })),
  };
}

/** Never fails. */
export const prefetchCreditBackHistory = () =>
  queryClient.prefetchQuery(persistedQuery(KEY, updateRewards));

/** The summary as it stands at a moment. A balance lasts through the day on which it expires. */
export function creditBackAt(summary: CreditBackHistory, time: DateTime) {
  const balanceExpirationDate = dateOf(summary.balanceExpirationDate);
  const expiry = balanceExpirationDate && DateTime.fromJSDate(balanceExpirationDate);
  return {
    ...summary,
    balance: expiry && expiry < time.startOf('day') ? none.balance : summary.balance,
    balanceExpirationDate,
    balanceExpirationInMonths: expiry ? Math.trunc(expiry.diff(time, 'months').months) || 0 : 0,
    creditBackClaimId: summary.history[0]?.referralOfferClaimId,
  };
}

type Options = Omit<PersistedQueryOptions<CreditBackHistory>, 'initialState'>;

/** The member's credit back: what is left of it, until when, and where it came from. */
export function useCreditBackHistory(options: Options = {}) {
  const {
    data = none,
    loading,
    firstRead,
    update,
  } = usePersistedQuery(KEY, updateRewards, options);
  const reward = useSelector(({ wallet }) =>
    wallet.offers.find(({ type }) => type === 'earned_bonus'),
  );
  return { ...creditBackAt(data, currentTime()), reward, update, loading, firstRead };
}

/** Whether the server has told the credit back since the caller was mounted. */
export function useIsCreditBackFresh(): boolean {
  const { isFetchedAfterMount, isSuccess } = useQuery(persistedQuery(KEY, updateRewards));
  return isFetchedAfterMount && isSuccess;
}

/** What one payment has earned. */
export function calculateCreditBackEarned(
  entries: CreditBackEntry[] | undefined,
  transactionId: number | string | undefined,
): Money {
  const earned = listOf(entries, ({ actionLabel, creditTransactionId, amount }) =>
    actionLabel !== 'Redeemed' && creditTransactionId === textOf(transactionId)
      ? amount
      : undefined,
  );
  return sum(earned);
}

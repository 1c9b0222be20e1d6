import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, money } from '@/core/money';
import { type PersistedQueryOptions, usePersistedQuery } from '@/core/queryCache';
import { moneyOf, numberOf, required, requiredListOf, textOf } from '@/core/wire';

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

const none: CreditBackHistory = {
  name: 'Savora Cash Back',
  balance: money(0),
  balanceExpirationDays: 0,
  history: [],
};

export async function updateRewards(): Promise<CreditBackHistory> {
  const { data } = await SavoraAPI().get<CreditBackReply>('/api/v5/current_user/credit_back');
  return {
    name: textOf(data.offer_name) ?? none.name,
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

type Options = Omit<PersistedQueryOptions<CreditBackHistory>, 'initialState'>;

export function useCreditBackHistory(options?: Options) {
  const {
    data = none,
    loading,
    update,
  } = usePersistedQuery('creditback-history', updateRewards, {
    ...options,
    initialState: none,
  });
  return { ...data, loading, update };
}

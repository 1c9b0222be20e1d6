import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type PersistedQueryOptions, usePersistedQuery } from '@/core/queryCache';

type Absent = null | undefined;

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
  /** In dollars, as the server sends it. */
  amount: number | string;
  parsedAt: string;
  actionLabel: string;
  completedAt: string;
  brandName: string | Absent;
  /** "credit" for what was earned; older entries lack it. */
  transactionType: string | Absent;
  creditTransactionId: number | string | Absent;
  referralOfferClaimId: number | Absent;
};

export type CreditBackHistory = {
  name: string;
  balance: number | string;
  balanceExpirationDate?: string | null;
  balanceExpirationDays: number;
  history: CreditBackEntry[];
};

const none: CreditBackHistory = {
  name: 'Savora Cash Back',
  balance: 0,
  balanceExpirationDays: 0,
  history: [],
};

async function updateRewards(): Promise<CreditBackHistory> {
  const { data } = await SavoraAPI().get<CreditBackReply>('/api/v5/current_user/credit_back');
  return {
    name: data.offer_name,
    balance: data.balance,
    balanceExpirationDate: data.balance_expiration_date,
    balanceExpirationDays: data.balance_expiration_days,
    history: data.history.map((entry) => ({
      type: entry.type,
      title: entry.title,
      amount: entry.amount,
      parsedAt: entry.parsed_date,
      actionLabel: entry.action_label,
      completedAt: entry.completed_at_date,
      brandName: entry.brand_name,
      transactionType: entry.tx_type,
      creditTransactionId: entry.credit_transaction_id,
      referralOfferClaimId: entry.referral_offer_claim_id,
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

import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { type Money, money } from '@/core/money';
import { persistedQuery, queryClient } from '@/core/queryCache';
import { idOf, listOf, moneyOf, numberOf, recordOf, required, textOf } from '@/core/wire';

type Text = string | null;

export type ReferralRecord = {
  id: number;
  status: string;
  user_name: string;
  claimed_at?: Text;
  last_reminded_at?: Text;
  first_redeemed_at?: Text;
  /** Ready to be shown: "$25". */
  bonus_earned?: Text;
  referral_incentive_generated_at?: Text;
  user_account_created_at?: Text;
  referrer_bonus_received_at?: Text;
};

/** GET /api/v5/current_user/referrals */
export type ReferralsReply = {
  referral_url: string;
  earned?: number | string | null;
  pending_count: number;
  completed_count: number;
  pending_referrals: ReferralRecord[];
  completed_referrals: ReferralRecord[];
};

/** A friend whom the member has invited. The times are ISO 8601. */
export type Referral = {
  id: number;
  status: string;
  name: string;
  claimedAt?: string;
  lastRemindedAt?: string;
  /** When the friend first paid a bill. */
  firstRedeemedAt?: string;
  earnedBonusLabel?: string;
  incentiveGeneratedAt?: string;
  userAccountCreated_at?: string;
  referrerBonusReceivedAt?: string;
};

export type ReferralSummary = {
  /** The member's own. Absent until a fetch has succeeded. */
  link?: string;
  earned: Money;
  pendingCount: number;
  lastUpdatedAt?: string;
  completedCount: number;
  pending: Referral[];
  completed: Referral[];
};

export const noReferrals: ReferralSummary = {
  earned: money(0),
  pendingCount: 0,
  completedCount: 0,
  pending: [],
  completed: [],
};

export const transformReferral = (record: ReferralRecord): Referral => ({
  id: idOf(record.id),
  status: textOf(record.status) ?? '',
  name: textOf(record.user_name) ?? '',
  claimedAt: textOf(record.claimed_at),
  lastRemindedAt: textOf(record.last_reminded_at),
  firstRedeemedAt: textOf(record.first_redeemed_at),
  earnedBonusLabel: textOf(record.bonus_earned),
  incentiveGeneratedAt: textOf(record.referral_incentive_generated_at),
  userAccountCreated_at: textOf(record.user_account_created_at),
  referrerBonusReceivedAt: textOf(record.referrer_bonus_received_at),
});

export async function getReferrals(): Promise<ReferralSummary> {
  const { data } = await SavoraAPI().get<ReferralsReply>('/api/v5/current_user/referrals');
  const reply = required(recordOf(data));
  return {
    link: textOf(reply.referral_url) || undefined,
    earned: moneyOf(reply.earned) ?? noReferrals.earned,
    pendingCount: numberOf(reply.pending_count) ?? 0,
    lastUpdatedAt: new Date(now()).toString(),
    completedCount: numberOf(reply.completed_count) ?? 0,
    pending: listOf(reply.pending_referrals, transformReferral),
    completed: listOf(reply.completed_referrals, transformReferral),
  };
}

export const REFERRALS_QUERY = 'referrals';

export const prefetchReferrals = () =>
  queryClient.prefetchQuery(persistedQuery(REFERRALS_QUERY, getReferrals));

/*
 * Sample referrals in which each stage builds on the one before and overrides what has changed
 * since.
 */
import type { ReferralRecord } from '@/gifting/referrals/referralsQuery';

const DAY = 86_400_000;

/** Friends at every step from the invitation to the first bill. */
export function createReferrals(time: number): ReferralRecord[] {
  const at = (days: number) => new Date(time + days * DAY).toISOString();
  const claimed = (id: number, user_name: string, days: number) => ({
    id,
    user_name,
    status: 'pending',
    claimed_at: at(days),
    last_reminded_at: null,
    bonus_earned: '',
  });
  const joined = (id: number, name: string, days: number) => ({
    ...claimed(id, name, days - 1),
    user_account_created_at: at(days),
  });
  // Days count back from the last step: a bill at -21 puts the account at -27 and the claim at
  // -28. The status must follow the spread, or it would stay pending.
  const paid = (id: number, name: string, days: number, bonus_earned: string) => ({
    ...joined(id, name, days - 6),
    status: 'completed',
    first_redeemed_at: at(days),
    referral_incentive_generated_at: at(days),
    referrer_bonus_received_at: at(days),
    bonus_earned,
  });
  return [
    joined(6101, 'Priya N.', -3),
    { ...claimed(6102, 'Tom H.', -9), last_reminded_at: at(-2) },
    paid(6103, 'Cleo L.', -21, '$25'),
    paid(6104, 'Marcus W.', -70, '$37.50'),
  ];
}

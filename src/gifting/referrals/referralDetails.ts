import { formatCurrency, toCents } from '@/core/money';
import { numberOf } from '@/core/wire';
import { useUser } from '@/domain/member/useUser';
import { useFeature } from '@/store/features';
import type { FeatureFlag } from '@/store/records/features';
import type { User } from '@/store/records/user';

/** In dollars. What goes beyond it is a special offer. */
export const DEFAULT_REFERRAL_AMOUNT = 25;

/** The programme's figures, ready to be shown. */
export type ReferralDetails = {
  /** What the friend gets off a first bill of at least `referredMinSpend`. */
  referredDiscount: string;
  referredMinSpend: string;
  /** What the member gets once the friend has paid a bill. */
  kickbackAmount: string;
  /** The last day of the present bonus. */
  endDate?: string;
  hasSpecialReferralOffer: boolean;
  /** How many times the usual kickback, rounded down to tenths. */
  referralKickbackMultiplier: number;
  getsKickback: boolean;
  tagLine: string;
};

/** The member's own figures hold over those of the flag. */
export function toReferralDetails(
  own: User['referral'],
  flag: FeatureFlag['data'],
): ReferralDetails {
  const kickback = own?.get ?? numberOf(flag?.referral_bonus_amount) ?? DEFAULT_REFERRAL_AMOUNT;
  const kickbackAmount = formatCurrency(kickback, false);
  const getsKickback = kickbackAmount !== '$0';
  const tenths = Math.floor((toCents(kickback) * 10) / toCents(DEFAULT_REFERRAL_AMOUNT));
  return {
    referredDiscount: formatCurrency(own?.give ?? numberOf(flag?.offer_amount), false),
    referredMinSpend: formatCurrency(own?.minSpend ?? numberOf(flag?.minimum_spend_amount), false),
    kickbackAmount,
    endDate: own?.endDate,
    hasSpecialReferralOffer: kickback > DEFAULT_REFERRAL_AMOUNT,
    referralKickbackMultiplier: tenths / 10,
    getsKickback,
    tagLine: getsKickback ? `Refer a Friend, Get ${kickbackAmount}` : 'Refer a Friend',
  };
}

export const useReferralDetails = () =>
  toReferralDetails(useUser()?.referral, useFeature().referrals.data);

/** What the friend reads. */
export function invitation(details: ReferralDetails, appName: string, link: string): string {
  const { kickbackAmount, referredDiscount } = details;
  const who = kickbackAmount === referredDiscount ? "we'll both" : "you'll";
  return `Hey! Join ${appName} and ${who} get ${referredDiscount} to spend at amazing restaurants! ${link}`;
}

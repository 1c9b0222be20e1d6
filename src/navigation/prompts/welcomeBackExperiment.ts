import { useEffect, useMemo } from 'react';
import { useTracking } from '@/core/events/tracking';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { formatCurrency, money } from '@/core/money';
import { stableHash } from '@/core/stableHashing';
import { useUser } from '@/domain/member/useUser';
import { isInDenseCity } from '@/domain/position/LocationProximityCache';
import { useAllLocationsNearUser } from '@/domain/position/proximityHooks';
import { type CreditBackEntry, useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { useFeature } from '@/store/features';

export const VARIANT_SLUG = {
  creditBack: 'credit_back',
  highlyRated: 'highly_rated',
  tripleWin: 'triple_win',
} as const;

export type WelcomeBackVariant = keyof typeof VARIANT_SLUG;

type WelcomeBackEligibility = {
  eligible_credit_back: boolean;
  eligible_highly_rated: boolean;
  eligible_triple_win: boolean;
};

/** What the sheet tells of the member's first visit. */
export type FirstVisit = { amount?: string; restaurantName?: string; expirationDays?: number };

export type WelcomeBackAnalytics = {
  earnedCashbackFirstRedemption: boolean;
  /** Why there were too few highly rated restaurants to show. */
  ratingFilterFallbackReason: 'none' | 'insufficient_results' | 'no_rating_data';
  eligibility: WelcomeBackEligibility;
};

export type WelcomeBackChoice = {
  variant: WelcomeBackVariant;
  props: FirstVisit;
  analytics: WelcomeBackAnalytics;
};

type Facts = {
  memberId: number;
  credits: Pick<CreditBackEntry, 'transactionType' | 'amount' | 'brandName'>[];
  expirationDays: number;
  /** Of the restaurants around; 0 for one that has none. */
  ratings: number[];
};

/** In the order in which they are offered. */
const variants: WelcomeBackVariant[] = ['creditBack', 'highlyRated', 'tripleWin'];

/** The same member always gets the same one of the variants that suit them. */
export function chooseWelcomeBack({
  memberId,
  credits,
  expirationDays,
  ratings,
}: Facts): WelcomeBackChoice {
  const firstCredit = credits.find(({ transactionType }) => transactionType === 'credit');
  const earned = money(firstCredit?.amount);
  const restaurantName = firstCredit?.brandName ?? undefined;
  const hasHighlyRated = ratings.filter((rating) => rating >= 4.5).length >= 5;
  const hasRated = ratings.some((rating) => rating > 0);

  const eligibility = {
    eligible_credit_back: earned.value >= 5,
    eligible_highly_rated: hasHighlyRated,
    eligible_triple_win: true,
  };
  const suited = variants.filter((variant) => eligibility[`eligible_${VARIANT_SLUG[variant]}`]);
  const variant = suited[stableHash(String(memberId)) % suited.length] ?? 'tripleWin';
  const texts: Record<WelcomeBackVariant, FirstVisit> = {
    creditBack: {
      amount: formatCurrency(earned),
      restaurantName,
      expirationDays: expirationDays || 60,
    },
    highlyRated: { restaurantName },
    tripleWin: {},
  };

  return {
    variant,
    props: texts[variant],
    analytics: {
      earnedCashbackFirstRedemption: earned.value > 0,
      ratingFilterFallbackReason: fallbackReason(hasHighlyRated, hasRated),
      eligibility,
    },
  };
}

function fallbackReason(hasHighlyRated: boolean, hasRated: boolean) {
  if (hasHighlyRated) return 'none';
  return hasRated ? 'insufficient_results' : 'no_rating_data';
}

/** Set once the device has told that its member takes part. */
export const EXPOSURE_KEY = 'welcome-back-exposure-fired';

/** The sheet for a member who has paid their first bill, while the experiment has them see one. */
export function useWelcomeBackVariant(): WelcomeBackChoice | undefined {
  const { log } = useTracking();
  const { active, variant = 'off' } = useFeature().welcomeBackModal;
  const { id: memberId, country, stats } = useUser() ?? {};
  const isNewcomer = memberId !== undefined && country === 'US' && stats?.billsPaidCount === 1;
  const nearby = useLocationsNearby(isNewcomer);
  const {
    history: credits,
    balanceExpirationDays: expirationDays,
    loading,
  } = useCreditBackHistory({ disableInitialFetch: !isNewcomer });

  const choice = useMemo(() => {
    if (!isNewcomer || loading) return undefined;
    const ratings = nearby.map(({ rating }) => rating);
    return chooseWelcomeBack({ memberId, credits, expirationDays, ratings });
  }, [isNewcomer, loading, memberId, credits, expirationDays, nearby]);

  // Members who see nothing count too, or there would be nobody to compare with.
  useEffect(() => {
    if (!choice || permanentMMKVInstance.getBoolean(EXPOSURE_KEY)) return;
    permanentMMKVInstance.set(EXPOSURE_KEY, true);
    log('$exposure', {
      flag_key: 'welcome_back_modal',
      variant,
      qualified_variant: VARIANT_SLUG[choice.variant],
      ...choice.analytics.eligibility,
    });
  }, [choice, variant, log]);

  return active ? choice : undefined;
}

/** Few members are newcomers: nobody else has the map searched. */
function useLocationsNearby(isWanted: boolean) {
  const [nearest] = useAllLocationsNearUser({ count: isWanted ? 1 : 0 });
  const miles = isInDenseCity(nearest?.location) ? 5 : 15;
  return useAllLocationsNearUser({ miles, count: isWanted ? undefined : 0 });
}

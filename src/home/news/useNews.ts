import { useMemo } from 'react';
import { useUser } from '@/domain/member/useUser';
import { useNetInfo } from '@/domain/networkMonitor';
import { useRecommendedNetwork } from '@/domain/recommendedNetwork';
import { getAvailableOffers, useSettings } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { usePaymentMethods, useWereCardsRead } from '@/funds/cards/usePaymentMethods';
import { useMarketingPromos } from '@/funds/cash/marketingPromos';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { usePromos } from '@/gifting/promoTiles';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { buildNewsFeed, type News, type NewsFacts } from './newsFeed';

/** The member's news, dismissed or not. It is the same list until one of its facts changes. */
export function useNews(): News[] {
  const { newExploreScreen, membershipUpsell, referrals } = useFeature();
  const user = useUser();
  const { isInternetReachable, regionBlockingDetected } = useNetInfo();
  const wereCardsRead = useWereCardsRead();
  const wifi = useRecommendedNetwork();
  const { giftingPromos, informationalPromos } = usePromos();

  const facts: NewsFacts = {
    target: Target.current,
    hasNewExploreScreen: newExploreScreen.active,
    hasMembershipUpsell: membershipUpsell.active,
    hasReferrals: referrals.active,
    member: useMemo(
      () => user && { isVerified: user.isVerified, billsPaidCount: user.stats?.billsPaidCount },
      [user],
    ),
    plan: useCashRates().currentPlan,
    // Nobody is asked for a card who may well have one.
    hasCard: usePaymentMethods().availableCards.length > 0 || !wereCardsRead,
    sharesLocation: useSettings().locationAccessEnabled,
    isOffline: isInternetReachable === false,
    isRegionBlocked: regionBlockingDetected === true,
    isAtWifi: wifi.isInNetworkRange && wifi.isClosestLocationWifiConfigured,
    shouldJoinWifi: wifi.shouldWeRecommendNetwork,
    marketingPromos: useMarketingPromos().promoTiles,
    giftingPromos: giftingPromos.promoTiles,
    informationalPromos: informationalPromos.promoTiles,
    offers: getAvailableOffers(),
    challenge: useRewards().active[0],
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each fact is a dependency.
  return useMemo(() => buildNewsFeed(facts), Object.values(facts));
}

import { useUnseenOffers } from '@/funds/offers/OfferSeenManager';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { rewardsBadgeSeenFlag, useSessionFlag } from '@/shell/push/sessionFlags';

/** Whether something waits for the member, who hasn't looked at the rewards yet. */
export function useRewardsBadge(): boolean {
  const [isSeen] = useSessionFlag(rewardsBadgeSeenFlag);
  const { active, availableOffers, creditBackBalance } = useRewards();
  const { hasUnseenOffers } = useUnseenOffers();
  const hasOffers = availableOffers.length > 0 || hasUnseenOffers;
  return !isSeen && (active.length > 0 || hasOffers || creditBackBalance.value > 0);
}

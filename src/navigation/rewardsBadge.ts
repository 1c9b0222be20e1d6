import { getAvailableOffers } from '@/domain/storeHooks';
import { rewardsBadgeSeenFlag, useSessionFlag } from '@/shell/push/sessionFlags';

/** Whether offers or credit back wait for the member, who hasn't looked at the rewards yet. */
export function useRewardsBadge(): boolean {
  const [isSeen] = useSessionFlag(rewardsBadgeSeenFlag);
  const offers = getAvailableOffers(false, true, false);
  return !isSeen && offers.some(({ amount }) => amount > 0);
}

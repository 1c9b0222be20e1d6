import { getAvailableOffers } from '@/domain/storeHooks';

/** Whether the member has a reward that waits for them: an offer, or credit back. */
export const useRewardsBadge = () => getAvailableOffers(false, true, false).length > 0;

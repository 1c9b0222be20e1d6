import { sessionGuard } from '@/core/session';
import type { Offer } from '@/store/records/wallet';
import { useAlert } from '@/ui/alert/useAlert';
import { claimSafe } from './claimSafe';
import { showClaimToast } from './claimToast';
import { keepClaimedOffer } from './keepClaimedOffer';
import { OfferSeenManager } from './OfferSeenManager';
import { dropAvailableOffer } from './rewardsQuery';

export function useClaimOffer() {
  const { withError } = useAlert();

  /** Moves an offer into the wallet, and tells the member how that went. Never fails. */
  async function claim(code: string): Promise<Offer | null> {
    const isCurrent = sessionGuard();
    const [error, offer] = await claimSafe(code);
    if (!isCurrent()) return null;
    if (error) {
      withError(error);
      return null;
    }
    showClaimToast();
    keepClaimedOffer(offer);
    dropAvailableOffer(offer.code);
    OfferSeenManager.remove(offer.id);
    return offer;
  }

  return { claim, claimSafe, showClaimToast };
}

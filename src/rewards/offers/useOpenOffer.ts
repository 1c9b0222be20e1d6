import { useTracking } from '@/core/events/tracking';
import type { Offer } from '@/store/records/wallet';
import { useModal } from '@/ui/modals/useModal';

/** What a press on an offer in a list does. */
export function useOpenOffer() {
  const { openModal } = useModal();
  const { log } = useTracking();
  return (offer: Offer) => {
    log('click_offer', { offer_code: offer.code });
    openModal('RewardDetail', { offer });
  };
}

import { useTracking } from '@/core/events/tracking';
import type { Offer } from '@/store/records/wallet';
import { useModal } from '@/ui/modals/useModal';

/** What a press on an offer in a list does. */
export function useOpenOffer() {
  const { forceOpenModal } = useModal();
  const { log } = useTracking();
  return (offer: Offer) => {
    log('click_offer', { offer_code: offer.code });
    // A quick choice from the sheet of offers must not be dropped as a double press.
    forceOpenModal('RewardDetail', { offer });
  };
}

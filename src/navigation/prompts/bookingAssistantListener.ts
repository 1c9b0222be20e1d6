import { useState } from 'react';
import { now } from '@/core/clock';
import { defaultMMKVInstance, useStoredNumber } from '@/core/keyValueStores';
import {
  LAST_SEEN_KEY,
  useBookingAssistant,
  wasSeenRecently,
} from '@/funds/offers/bookingAssistantOffer';
import { useFeature } from '@/store/features';
import { useModal } from '@/ui/modals/useModal';
import { usePromptWhenQuiet } from './usePromptWhenQuiet';

/** Invites a member with an offer to book a table, once in seven days. */
export function BookingAssistant() {
  const { onboardingOffer, brand } = useBookingAssistant();
  const { variant } = useFeature().bookingAssistantModal;
  const { forceOpenModal } = useModal();
  // An offer that comes later waits for the next start.
  const [hadOfferAtStart] = useState(onboardingOffer !== undefined);
  const [lastSeenAt] = useStoredNumber(defaultMMKVInstance, LAST_SEEN_KEY);
  const isRecent = wasSeenRecently(lastSeenAt, now());

  usePromptWhenQuiet(1500, () => {
    const isDue = variant === 'treatment' && hadOfferAtStart && !isRecent;
    if (!isDue || !onboardingOffer || !brand) return undefined;
    return () => forceOpenModal('BookingAssistant', { onboardingOffer, brand });
  }, [isRecent]);
  return null;
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { Offer } from '@/store/records/wallet';
import { OfferSeenManager } from './OfferSeenManager';

/** The offers count as seen while the screen has the focus. */
export function useOfferSeenTracking(offers: Pick<Offer, 'id'>[]) {
  const ids = offers.map(({ id }) => id);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new list of the same ids is no change.
    useCallback(() => {
      const markSeen = () => OfferSeenManager.markAs(ids);
      markSeen();
      return markSeen;
    }, [ids.join()]),
  );
}

import { useEffect, useRef, useState } from 'react';
import { now } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import { useCreditBackHistory, useIsCreditBackFresh } from '@/funds/cash/creditBackQuery';
import { useFeature } from '@/store/features';
import type { ModalParams } from '@/ui/modals';
import type { CarouselAnalytics, DismissMethod } from '../successVariants/variantProps';
import { mapFlagToVariant } from './paySuccessVariant';

/** The variant that the member sees, and the events that tell how it was received. */
export function useSuccessVisit(payment: ModalParams['PaySuccess']) {
  const { log } = useTracking({ params: { project_location_id: payment.response.locationId } });
  const { paySuccessVariant: flag } = useFeature();
  // The payment has changed the balance, however fresh the one at hand is.
  const { balance } = useCreditBackHistory({ refetchOnMount: 'always' });
  const newBalance = useIsCreditBackFresh() ? balance : undefined;
  const assignedVariant = mapFlagToVariant(flag);
  const variant = balance.value > 0 ? assignedVariant : 'control';

  const [openedAt] = useState(now);
  const dismissMethod = useRef<DismissMethod>('swipe_down');
  const carouselAnalyticsRef = useRef<CarouselAnalytics>(undefined);
  const ofPayment = {
    credit_transaction_id: payment.transactionId,
    checkout_type: payment.checkoutType,
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the visit is told once, as it began.
  useEffect(() => {
    log('visit_success_screen', {
      ...ofPayment,
      variant,
      assigned_variant: assignedVariant,
      credit_back_balance: balance.value,
    });
    if (flag.active && variant === assignedVariant) flag.recordExposure();
  }, []);

  function logDismissal() {
    const carousel = carouselAnalyticsRef.current;
    log('dismiss_pay_success_modal', {
      variant,
      dismiss_method: dismissMethod.current,
      time_on_modal_seconds: Math.round((now() - openedAt) / 100) / 10,
      num_carousel_locations: carousel?.locationCount,
      furthest_card_seen: carousel?.furthestCardSeen,
      tapped_card_slug: carousel?.tappedCardSlug,
      tapped_card_index: carousel?.tappedCardIndex,
    });
  }

  const logPress = (event: string) => void log(event, ofPayment);
  return {
    variant,
    balance,
    newBalance,
    dismissMethod,
    carouselAnalyticsRef,
    logPress,
    logDismissal,
  };
}

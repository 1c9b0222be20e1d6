import { useEffect, useState } from 'react';
import { afterInteractions } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import { haptics } from '@/platform/display/haptics';
import { ANIMATED_VARIANTS, CONFETTI_DELAY_MS, type PaySuccessVariant } from './paySuccessVariant';

const CONFIRMATION_DELAY = 100;

type Success = {
  variant: PaySuccessVariant;
  /** The register hasn't closed the bill, so the member shows the server a confirmation first. */
  offersConfirmation: boolean;
  creditBackEarned?: number;
};

/**
 * What the success screen shows when. The confirmation comes first, where there is one: an animated
 * variant waits behind it, and so does the confetti, which flies once.
 */
export function useSuccessTimeline({ variant, offersConfirmation, creditBackEarned = 0 }: Success) {
  const [hasOpened, setOpened] = useState(false);
  const [isConfirmationVisible, setConfirmationVisible] = useState(false);
  const [isConfirmed, setConfirmed] = useState(false);
  const [isConfettiVisible, setConfettiVisible] = useState(false);
  // A balance that arrives later may change the variant: what shows by then isn't hidden again.
  const [isGated] = useState(offersConfirmation && ANIMATED_VARIANTS.has(variant));

  useEffect(() => {
    if (!hasOpened || !offersConfirmation) return;
    const timer = setTimeout(() => setConfirmationVisible(true), CONFIRMATION_DELAY);
    return () => clearTimeout(timer);
  }, [hasOpened, offersConfirmation]);

  const celebrates = creditBackEarned > 0 && (offersConfirmation ? isConfirmed : hasOpened);
  const confettiDelay = useLatest(CONFETTI_DELAY_MS[variant]);
  useEffect(() => {
    if (!celebrates) return;
    const triggerConfetti = () => afterInteractions(() => setConfettiVisible(true));
    const timer = setTimeout(triggerConfetti, confettiDelay.current);
    return () => clearTimeout(timer);
  }, [celebrates, confettiDelay]);

  return {
    isRevealed: !isGated || isConfirmed,
    isConfirmationVisible,
    isConfettiVisible,
    onModalOpened() {
      setOpened(true);
      haptics.trigger('notificationSuccess');
    },
    showConfirmation: () => setConfirmationVisible(true),
    confirm() {
      setConfirmationVisible(false);
      setConfirmed(true);
    },
  };
}

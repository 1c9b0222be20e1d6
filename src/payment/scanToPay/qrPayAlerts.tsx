import { useEffect, useState } from 'react';
import type { SavoraError } from '@/core/api/errors';
import { TabletRegister } from '@/illustrations/TabletRegister';
import { AlertBody, AlertTitle } from '@/ui/alert/alertCard';
import type { AlertAction, AlertConfig } from '@/ui/alert/alertConfig';
import { WarningTriangle } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';

const OUT_OF_TOUCH = 'The connection was lost. The register can still finish your payment.';

/**
 * Stands for as long as the register has the bill open, without a button. Once the app has lost touch
 * it may never hear of the end, so from then on the member can dismiss the alert.
 */
export function useRegisterAlert(isShown: boolean, isOutOfTouch: boolean) {
  const { isOpen, forceOpenModal } = useModal();
  const [hasLostTouch, setLostTouch] = useState(false);
  const canDismiss = isShown && (hasLostTouch || isOutOfTouch);
  if (canDismiss !== hasLostTouch) setLostTouch(canDismiss);

  useEffect(() => {
    if (!isShown || isOpen('Alert')) return;
    return forceOpenModal('Alert', {
      icon: <TabletRegister width={300} height={200} />,
      title: <AlertTitle color="black">Finish checkout on the store's register</AlertTitle>,
      body: canDismiss && <AlertBody color="black">{OUT_OF_TOUCH}</AlertBody>,
      backgroundColor: 'white',
      actions: canDismiss ? [{ text: 'Dismiss', style: 'normal' }] : [],
    })?.close;
  }, [isShown, canDismiss, isOpen, forceOpenModal]);
}

type WaysOut = Record<'tryAgain' | 'changeCard' | 'enterCheckNumber', () => void>;

/** Lets the alert go before the page changes beneath it. */
export const afterAlert = (step: () => void) => void setTimeout(step, 100);

const action = (text: string, style: AlertAction['style'], step: () => void): AlertAction => ({
  text,
  style,
  onPress: ({ closeModal }) => closeModal(step),
});

export const qrErrorAlert = (error: SavoraError, ways: WaysOut): AlertConfig => ({
  title: error.title || 'QR Code Error',
  body: error.message,
  icon: <WarningTriangle width={98} height={56} />,
  actions: [
    /cc_|stripe/.test(error.type)
      ? action('Change Payment Method', 'normal', ways.changeCard)
      : action('Try Again', 'normal', ways.tryAgain),
    action('Enter Check Number', 'cancel', () => afterAlert(ways.enterCheckNumber)),
  ],
});

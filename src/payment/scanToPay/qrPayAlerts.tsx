import { useEffect } from 'react';
import type { SavoraError } from '@/core/api/errors';
import { TabletRegister } from '@/illustrations/TabletRegister';
import { AlertTitle } from '@/ui/alert/alertCard';
import type { AlertAction, AlertConfig } from '@/ui/alert/alertConfig';
import { WarningTriangle } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';

/** Stands for as long as the register has the bill open. It has no button, so only this closes it. */
export function useRegisterAlert(isShown: boolean) {
  const { isOpen, forceOpenModal } = useModal();
  useEffect(() => {
    if (!isShown || isOpen('Alert')) return;
    return forceOpenModal('Alert', {
      icon: <TabletRegister width={300} height={200} />,
      title: <AlertTitle color="black">Finish checkout on the store's register</AlertTitle>,
      backgroundColor: 'white',
      actions: [],
    })?.close;
  }, [isShown, isOpen, forceOpenModal]);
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

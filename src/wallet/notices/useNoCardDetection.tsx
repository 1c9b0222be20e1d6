import { useEffect } from 'react';
import { useAppStateStore } from '@/core/appState';
import { wait } from '@/core/async';
import { colors } from '@/core/colors';
import { NavigationRef } from '@/core/navigation';
import { memberWipe } from '@/core/session';
import { pluralize } from '@/domain/labels';
import { paymentMethodNeedsUpdating } from '@/funds/cards/cardErrors';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { device } from '@/platform/system/device';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningTriangle } from '@/ui/icons';
import { useModal, useOpenModals } from '@/ui/modals/useModal';
import { promptToAddCard } from './addCardPrompt';

/** Asks for a card when the member has none, and for the zip code of those that lack one. */
export function useNoCardDetection(): void {
  const { availableCards } = usePaymentMethods();
  useCardCheck(availableCards);
  useZipCheck(availableCards);
}

function useCardCheck(cards: PaymentMethod[]) {
  const modals = useModal();
  const openModals = useOpenModals();
  const { status } = useAppStateStore();
  const lacksCard =
    device.platformName === 'android'
      ? cards.every(({ type }) => type === 'Native')
      : cards.length === 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these starts the check over.
  useEffect(() => {
    if (!lacksCard) return;
    let isCurrent = true;
    async function check() {
      const saved = await fetchAllCreditCards();
      // Without an answer nobody knows that the member has none.
      if (!saved || saved.length > 0) return;
      await wait(1000);
      if (isCurrent) promptToAddCard(modals);
    }
    check();
    return () => {
      isCurrent = false;
    };
  }, [status, openModals, cards.length, lacksCard]);
}

/** The alert shows once in a run of the app. */
let hasAskedForZip = false;
memberWipe.on(() => {
  hasAskedForZip = false;
});

function useZipCheck(cards: PaymentMethod[]) {
  const { alert } = useAlert();
  const { forceOpenModal } = useModal();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the screen first shows.
  useEffect(() => {
    const lacking = cards.filter(paymentMethodNeedsUpdating);
    if (lacking.length === 0 || hasAskedForZip) return;
    hasAskedForZip = true;

    function correct() {
      if (lacking.length === 1) forceOpenModal('AddCard', { card: lacking[0] });
      else NavigationRef.current?.navigate('PaymentMethods');
    }
    alert(
      'Credit Card Verification Required',
      `We need you to verify the zip code for your ${pluralize(lacking.length, 'payment method')}`,
      {
        showCross: true,
        icon: <WarningTriangle width={120} fill={colors.red} />,
        actions: [
          {
            text: 'Payment Methods',
            style: 'normal',
            onPress: ({ closeModal }) => closeModal(correct),
          },
        ],
      },
    );
  }, []);
}

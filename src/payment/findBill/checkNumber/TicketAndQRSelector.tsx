import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { News } from '@/core/whenRead';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import { setManuallyHistoryTransaction } from '@/payment/history/historyTransactionCache';
import { QrPayCheckout } from '@/payment/scanToPay/QrPayCheckout';
import { scanSuccessParams } from '@/payment/scanToPay/shownCodes';
import type { QrPaySuccess } from '@/payment/scanToPay/transformQrPayTransaction';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { usePageTitle } from '@/payment/transaction/usePageTitle';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useModal } from '@/ui/modals/useModal';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { type CheckoutMode, CheckoutModeTabs } from './CheckoutModeTabs';
import { TicketSelector } from './TicketSelector';

/** The member tells which bill is theirs or, where the register can scan, shows it a code. */
export function TicketAndQRSelector(page: PayPageProps) {
  const { log } = useTracking();
  useWhenActive(page.isActive, () => void log('visit_checkout_screen'));
  if (page.transaction.provider?.supportsPhoneScan) return <CheckoutModes {...page} />;
  return <TicketSelector {...page} showBrandButton />;
}

const LONGEST_NAME = 18;

const shortened = (name: string) =>
  name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}…` : name;

function CheckoutModes(page: PayPageProps) {
  const { isActive, transaction, ticketCode, closeModal } = page;
  const { provider, brand, location, setPaymentMethod } = transaction;
  const { log } = useTracking();
  const { openModal, forceOpenModal, closeAllModals } = useModal();
  const { isOffline, showNetworkAlert } = useNetworkAlert();
  const [mode, setMode] = useState<CheckoutMode>(
    !ticketCode && provider?.checkOutPriority[0] === 'qr_code' ? 'qr_code' : 'ticket_number',
  );

  const brandName = brand?.name || location?.name || 'Checkout';
  usePageTitle(page, `Pay at ${shortened(brandName)}`);

  function handleCheckoutModeChange(next: CheckoutMode) {
    if (next === mode) return;
    const isToCode = next === 'qr_code';
    if (isToCode && isOffline) return showNetworkAlert({ onDismiss: closeModal });
    setMode(next);
    log(isToCode ? 'select_qr_checkout_mode' : 'select_check_number_mode');
    if (isToCode) Keyboard.dismiss();
  }

  function onSuccess(paid: QrPaySuccess, told: (news: News) => void) {
    const response = { ...paid.transactionResponse, creditBackEarned: paid.creditBackEarned.value };
    const { issueEncountered } = transaction;
    const params = { ...scanSuccessParams(response, paid.savingsAmount.value), issueEncountered };
    afterSuccess(
      () => setManuallyHistoryTransaction(response),
      () => void closeAllModals(),
      () => {
        const success = forceOpenModal('PaySuccess', params);
        if (success) told(success);
      },
    );
  }

  function onAddPaymentMethod() {
    log('add_payment_method');
    openModal('AddCard', { onCardCreated: setPaymentMethod });
  }

  return (
    <>
      <CheckoutModeTabs mode={mode} onModeChange={handleCheckoutModeChange} />
      {mode === 'qr_code' ? (
        <QrPayCheckout
          {...{ isActive, provider, location, brandName, onSuccess, onAddPaymentMethod }}
          paymentMethod={transaction.paymentMethod}
          balanceAmountAvailable={transaction.balanceAmountAvailable.value}
          onPaymentMethodChange={setPaymentMethod}
          onModeReset={() => setMode('ticket_number')}
        />
      ) : (
        <TicketSelector {...page} showBrandButton={false} />
      )}
    </>
  );
}

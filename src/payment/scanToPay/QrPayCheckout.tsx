import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SavoraError } from '@/core/api/errors';
import { defaultMMKVInstance, useStoredString } from '@/core/keyValueStores';
import { getAvailableOffers } from '@/domain/storeHooks';
import { CardSelector } from '@/funds/cards/CardSelector';
import { PaymentOptionTile } from '@/funds/cards/PaymentOptionTile';
import { savedCardOf } from '@/funds/cards/savedCardOf';
import { useCardListInView } from '@/funds/cards/useCardListInView';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { getPaymentMethod, isSheetClosed } from '@/funds/nativePay/nativePay';
import { useRewards } from '@/funds/offers/rewardsQuery';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { paymentModes } from './paymentModes';
import { QrCodePanel } from './QrCodePanel';
import { afterAlert, qrErrorAlert, useRegisterAlert } from './qrPayAlerts';
import { useDeviceBrightness } from './useDeviceBrightness';
import { type QrPayOptions, useQrPayCheckout } from './useQrPayCheckout';

type QrPayCheckoutProps = Pick<
  QrPayOptions,
  'provider' | 'location' | 'brandName' | 'isActive' | 'onSuccess'
> & {
  paymentMethod?: PaymentMethod;
  /** The dollars that can be spent at this location. */
  balanceAmountAvailable: number;
  onPaymentMethodChange: (card: PaymentMethod | undefined) => void;
  onAddPaymentMethod: () => void;
  /** Back to the check number. */
  onModeReset: () => void;
};

/** The member chooses how to pay and shows a code; the register scans it and does the rest. */
export function QrPayCheckout(props: QrPayCheckoutProps) {
  const { provider, location, brandName, isActive, onSuccess, paymentMethod } = props;
  const { yellow } = useTheme();
  const { fromConfig } = useAlert();
  const { availableCards } = usePaymentMethods();
  const { currentPlan, maxCreditBackLabel } = useCashAccount();
  const cardSelector = useRef<FieldHandle>(null);
  const { scrollProps, onOverlayChange } = useCardListInView();
  const handleChangePaymentMethod = useCardChoice(props.onPaymentMethodChange);
  const card = savedCardOf(paymentMethod);

  const [storedMode, setStoredMode] = useStoredString(defaultMMKVInstance, 'qrPaymentMode');
  const modes = paymentModes({
    balance: props.balanceAmountAvailable,
    creditBack: useRewards().creditBackBalance.value,
    offers: getAvailableOffers(false, true, true, false),
    locationId: location?.id,
    maxCreditBackLabel,
  });
  const paymentMode = modes.find(({ mode }) => mode === storedMode)?.mode;

  const { transactionGuid, loading, checkOpen, isOutOfTouch, initializeQrPay } = useQrPayCheckout({
    ...{ provider, location, brandName, isActive, onSuccess, paymentMode, onError },
    paymentMethod: card,
    creditBackPercentage: currentPlan?.isValid ? currentPlan.creditBackPercentage : 0,
  });
  useDeviceBrightness(isActive);
  useRegisterAlert(checkOpen && isActive, isOutOfTouch);

  const cardId = card?.id;
  useEffect(() => {
    if (isActive && cardId !== undefined && paymentMode && !transactionGuid) initializeQrPay();
  }, [isActive, cardId, paymentMode, transactionGuid, initializeQrPay]);

  function onError(error: SavoraError): void {
    const openCardList = () => afterAlert(() => cardSelector.current?.focus());
    fromConfig(
      qrErrorAlert(error, {
        tryAgain: () => initializeQrPay({ recreateTransaction: true }),
        changeCard: availableCards.length > 1 ? openCardList : props.onAddPaymentMethod,
        enterCheckNumber: props.onModeReset,
      }),
    );
  }

  return (
    <ScrollView
      {...scrollProps}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <QrCodePanel
        hasCard={card !== undefined}
        hasMode={paymentMode !== undefined}
        code={loading ? undefined : transactionGuid}
      />
      <View style={styles.heading}>
        <Heading accessibilityRole="header">Rewards & Balances</Heading>
        <InfoText color="secondaryTextColor">
          {modes.length > 1 ? 'Choose one per visit' : 'No rewards eligible'}
        </InfoText>
      </View>
      {modes.map(({ mode, ...texts }) => (
        <PaymentOptionTile
          key={mode}
          {...texts}
          isSelected={mode === paymentMode}
          onPress={() => setStoredMode(mode)}
        />
      ))}
      <CardSelector
        ref={cardSelector}
        accessibilityLabel="Payment method"
        label=""
        allowEmptyValue
        emptyLabel="Select a payment method"
        value={card}
        onChange={handleChangePaymentMethod}
        onOverlayChange={onOverlayChange}
        innerStyle={!card && { borderWidth: 1, borderColor: yellow }}
      />
    </ScrollView>
  );
}

/** The register charges later, so the phone's wallet has to give its card now. */
function useCardChoice(setCard: QrPayCheckoutProps['onPaymentMethodChange']) {
  const { alert } = useAlert();
  return async (chosen: PaymentMethod | undefined) => {
    if (chosen?.type !== 'Native') return setCard(chosen);
    try {
      setCard(await getPaymentMethod([{ amount: '0.00', label: '', isPending: true }]));
    } catch (failure) {
      if (!isSheetClosed(failure))
        alert('Error', 'Failed to get payment method', { status: 'error' });
    }
  };
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: spacing.screenPadding, paddingTop: 8, paddingBottom: 150 },
  heading: { gap: spacing.tiny, marginTop: spacing.medium, marginBottom: 4 },
});

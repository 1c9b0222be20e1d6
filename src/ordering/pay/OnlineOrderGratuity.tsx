import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { businessBenefit } from '@/checkout/businessBenefit';
import { BusinessToggle } from '@/checkout/tip/BusinessToggle';
import { CheckoutHeader } from '@/checkout/tip/header/CheckoutHeader';
import { LegacyCheckoutHeader } from '@/checkout/tip/header/LegacyCheckoutHeader';
import { TipEncouragementMessage } from '@/checkout/tip/selector/TipEncouragementMessage';
import { TipSelector } from '@/checkout/tip/selector/TipSelector';
import { TipScroll } from '@/checkout/tip/TipScroll';
import { getTipAmounts } from '@/checkout/tip/tipPresets';
import { MINIMUM_CARD_CHARGE } from '@/checkout/tip/tipStep';
import { money } from '@/core/money';
import { useFeature } from '@/store/features';
import { ErrorAnchor } from '@/ui/fields/ErrorAnchor';
import { BillSeperator } from '@/ui/layout/separators';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { spacing } from '@/ui/theme';
import type { OrderPageProps } from '../order/orderPages';
import type { CurrentOrder } from '../order/useOnlineOrdering';
import { ContinueButton } from './ContinueButton';

const DRIVER_PLEA = 'Please consider your driver when tipping';

/** The tip for the staff, or for the driver. */
export function OnlineOrderGratuity(page: OrderPageProps<'Gratuity'>) {
  const { order, isActive } = page;
  const { ticket, provider, autoGratuity, redemptionType, isDelivery, tipAmount } = order;
  const { newCheckoutFlow } = useFeature();
  const scroll = useRef<ScrollView>(null);
  const [canShowButton, setCanShowButton] = useState(true);
  useWhenActive(isActive, () => page.setTitle('Payment'));

  const base = money(ticket?.tipCalculationBase);
  const isChargeable = tipAmount === 0 || (tipAmount ?? 0) >= MINIMUM_CARD_CHARGE;
  return (
    <TipScroll ref={scroll}>
      {newCheckoutFlow.active ? <Header order={order} /> : <LegacyHeader order={order} />}
      <View style={styles.tip}>
        <TipSelector
          presets={getTipAmounts(base, provider, autoGratuity, redemptionType)}
          tipAmount={tipAmount}
          tipShare={order.tipShare}
          onChangeText={order.setTipAmount}
          billAmount={order.billTotal.value}
          minTipAmount={MINIMUM_CARD_CHARGE}
          isDelivery={isDelivery}
          isIntegratedLocation={ticket?.isPOSEnabled}
          autoGratuity={autoGratuity}
          hideAutoGratuityLabel
          autoScrollRef={scroll}
          setCanShowContinueButton={setCanShowButton}
        />
        {tipAmount === 0 &&
          (isDelivery ? <ErrorAnchor>{DRIVER_PLEA}</ErrorAnchor> : <TipEncouragementMessage />)}
      </View>
      <ContinueButton
        isPageActive={isActive}
        visible={isChargeable && canShowButton}
        onPress={() => page.goToNext()}
      />
    </TipScroll>
  );
}

function Header({ order }: { order: CurrentOrder }) {
  function payAs(isBusiness: boolean) {
    order.setIsExpensing(isBusiness);
    order.setIgnoreBalance(isBusiness);
  }
  return (
    <>
      <CheckoutHeader transaction={order} excludeTip />
      <View style={styles.toggle}>
        <BusinessToggle
          value={Boolean(order.isExpensing)}
          onChange={payAs}
          benefit={businessBenefit(order)}
        />
      </View>
    </>
  );
}

function LegacyHeader({ order }: { order: CurrentOrder }) {
  const { ticket, brand, totalCardCharges, tipAmount = 0 } = order;
  const delivery = money(ticket?.delivery?.deliveryCharge);
  return (
    <>
      <LegacyCheckoutHeader
        logo={brand?.logo}
        amount={totalCardCharges.subtract(tipAmount).subtract(delivery)}
        preSavingsAmount={ticket?.currentTransaction.totalAmount.subtract(delivery)}
      />
      <BillSeperator />
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { padding: spacing.screenPadding, paddingBottom: 0 },
  tip: { gap: spacing.small, padding: spacing.screenPadding },
});

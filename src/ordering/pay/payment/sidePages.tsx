// The pages that stand beside the road to the payment.
import { StyleSheet, View } from 'react-native';
import { UpdateCardCheckoutPage } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import { OnlineOrderHeader } from '@/ordering/order/header/OnlineOrderHeader';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { useArrival } from '@/ordering/order/useArrival';
import { EditPaymentsPage } from '@/payment/savings/EditPaymentsPage';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { TopUpCreditView } from '@/wallet/topUp/TopUpCreditView';

export const OnlineOrderEditPayments = ({ order, goBack }: OrderPageProps<'EditPayments'>) => (
  <View style={styles.page}>
    <EditPaymentsPage transaction={order} goBack={goBack} HeaderComponent={SectionHeading} />
  </View>
);

const SectionHeading = ({ children }: { children: string }) => (
  <Heading accessibilityRole="header" style={styles.heading}>
    {children}
  </Heading>
);

/** It stands below the payment page's title bar, which leads back. */
export const OnlineOrderPaymentUpdate = (page: OrderPageProps<'UpdateCard'>) => (
  <View style={styles.page}>
    <UpdateCardCheckoutPage {...page} />
  </View>
);

/** For an order that the balance doesn't cover. */
export function OnlineOrderTopUp(page: OrderPageProps<'TopUp'>) {
  const { order, isActive, goBack } = page;
  const { tileColor } = useTheme();
  useArrival(isActive, () => {
    page.setTitle('Payment');
    page.setSheetMode('FULL_SCREEN');
  });
  return (
    <SafeAreaView color={tileColor} showSeperator={false}>
      <OnlineOrderHeader title="Payment" goBack={goBack} />
      <TopUpCreditView
        isActive={isActive}
        loading={order.loading}
        group={order.group}
        billTotal={order.billTotal}
        billDifference={order.balanceAmountNeeded.subtract(order.balanceAmountAvailable)}
        paymentMethod={order.paymentMethod}
        updatePaymentMethod={order.setPaymentMethod}
        goBack={goBack}
        goToPage={page.goToPage}
        onOverspend={page.goToNext}
        onTopup={page.replaceWithNext}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: 10 },
  heading: { marginTop: spacing.screenPadding, marginHorizontal: spacing.screenPadding },
});

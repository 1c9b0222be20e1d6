import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { sheetFocus } from '@/ordering/order/sheetFocus';
import { useArrival } from '@/ordering/order/useArrival';
import { CheckBox } from '@/ui/fields/CheckBox';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SCREEN_HEIGHT, spacing } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { ContinueButton } from '../ContinueButton';
import { userCanOrder } from '../userCanOrder';
import { useOrderCustomerForm } from './useOrderCustomerForm';

const CONSENT =
  'By continuing I agree to receive text messages and/or phone calls related to this order.';

/** Who the restaurant or the courier asks for. It changes this order, and not the member's account. */
export function OnlineOrderContactPage(page: OrderPageProps<'UpdateUser'>) {
  const { order, isActive, sheetRef } = page;
  const { firstName, lastName, phoneNumber } = useOrderCustomerForm(order.customer);
  const [hasAgreed, setAgreed] = useState(true);
  useArrival(isActive, () => {
    page.setTitle('Confirm Contact Info');
    requestAnimationFrame(() => sheetRef.current?.expand());
  });

  const customer = {
    ...order.customer,
    firstName: firstName.value,
    lastName: lastName.value,
    phoneNumber: phoneNumber.value,
  };

  function onContinue() {
    order.setCustomer(customer);
    page.goToNext();
  }

  return (
    <BottomSheetScrollView
      focusHook={sheetFocus(isActive)}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <Label style={styles.description}>
        {order.isDelivery
          ? 'Your information will be used in case the driver needs to contact you.'
          : 'Your information will be used to in case the restaurant needs to contact you to about your order.'}
      </Label>
      <FormTextField {...firstName} label="First name" />
      <FormTextField {...lastName} label="Last name" />
      <FormTextField
        {...phoneNumber}
        label="Phone Number"
        autoComplete="tel"
        keyboardType="number-pad"
        returnKeyType="done"
      />
      <View style={styles.consent}>
        <CheckBox accessibilityLabel={CONSENT} active={hasAgreed} onChange={setAgreed} />
        <InfoText
          aria-hidden
          suppressHighlighting
          color="secondaryTextColor"
          onPress={() => setAgreed(!hasAgreed)}
          style={styles.consentText}
        >
          {CONSENT}
        </InfoText>
      </View>
      <ContinueButton
        isPageActive={isActive}
        visible={hasAgreed && userCanOrder(customer)}
        onPress={onContinue}
      />
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  // The fields can be scrolled above the keyboard.
  page: { gap: 14, padding: spacing.screenPadding, paddingBottom: SCREEN_HEIGHT / 2 },
  description: { marginVertical: 6, lineHeight: 23 },
  consent: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  consentText: { flex: 1, lineHeight: 19 },
});

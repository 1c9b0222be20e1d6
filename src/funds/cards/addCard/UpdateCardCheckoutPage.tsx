import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { CardIllustration } from '@/illustrations/Card';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { Bold, Label, SectionTitle } from '@/ui/typography';
import { AddCardForm } from './AddCardForm';
import { useCardForm } from './useCardForm';

/** What the page "UpdateCard" is opened with. */
export type UpdateCardParams = {
  card: PaymentMethod;
  /** Of the payment that was refused. Absent: the card has no zip code. */
  errorType?: string;
  hideCardNumber?: boolean;
  /** Gets the card as it is now, and moves the pages on. */
  onUpdate?: (card: PaymentMethod, closeModal?: () => void) => void;
};

export function UpdateCardCheckoutPage({
  card,
  errorType,
  hideCardNumber,
  onUpdate,
  canGoBack,
  goBack,
  closeModal,
}: UpdateCardParams & PagerPageProps) {
  const { green } = useTheme();
  const { withError } = useAlert();
  const { formProps, isValid, loading, saveChanges } = useCardForm();
  const isShown = useIsMounted();

  async function update() {
    try {
      const updated = await saveChanges(card);
      // Callers pay as soon as they are told. So they are told nothing once the member has left the
      // page, or without a card to pay with.
      if (!isShown()) return;
      if (updated && onUpdate) onUpdate(updated, closeModal);
      else if (canGoBack) goBack();
      else closeModal?.();
    } catch (failure) {
      withError(failure);
    }
  }

  const refused = (type: string, value?: string) => (errorType === type && value ? [value] : []);

  return (
    <>
      <ScrollView
        ref={formProps.scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        <View style={styles.picture}>
          <CardIllustration width={160} fill={isValid ? green : undefined} />
        </View>
        <SectionTitle center accessibilityRole="header">
          Update payment card to complete checkout
        </SectionTitle>
        <Label center color="placeholderColor" style={styles.reason}>
          Your payment card is used to <Bold>tip staff</Bold> and pay for bills over your available
          balance.
        </Label>
        <AddCardForm
          {...formProps}
          card={card}
          hideDescription
          hideCardNumber={hideCardNumber}
          invalidZipCodes={refused('cc_incorrect_zip', card.zip)}
          invalidExpiryDates={refused('cc_expired', card.expiry)}
        />
      </ScrollView>
      <KeyboardAvoidButton
        visible={isValid}
        loading={loading}
        label="Update Card"
        onPress={update}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    padding: spacing.screenPadding,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + spacing.screenPadding,
  },
  picture: { alignItems: 'center', marginTop: 8, marginBottom: 24 },
  reason: { marginTop: 10, marginBottom: 22, lineHeight: 22 },
});

import { ScrollView, StyleSheet, View } from 'react-native';
import { SavoraError } from '@/core/api/errors';
import { useTracking } from '@/core/events/tracking';
import type { PaymentMethod } from '@/store/records/user';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { Seperator } from '@/ui/layout/separators';
import type { ModalParams } from '@/ui/modals';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';
import { AddCardForm } from './AddCardForm';
import { PaymentBlurb } from './PaymentBlurb';
import { useCardForm } from './useCardForm';

type AddCardPageProps = ModalParams['AddCard'] & PagerPageProps<{ Security: object; Skip: object }>;

export function AddCardPage({
  card,
  skippable,
  onCardCreated,
  goToPage,
  closeModal,
}: AddCardPageProps) {
  const { insets, tileAccent } = useTheme();
  const { log } = useTracking();
  const { withError } = useAlert();
  const { formProps, isValid, loading, saveNewCard, saveChanges } = useCardForm();
  const canSkip = skippable && !card;

  function leaveWith(saved: PaymentMethod) {
    onCardCreated?.(saved);
    closeModal?.();
  }

  async function onAddCard() {
    try {
      const added = await saveNewCard();
      if (added) leaveWith(added);
    } catch (failure) {
      const error = SavoraError.fromUnknown(failure);
      if (!formProps.ref.current?.respondToError(error)) withError(error);
    }
  }

  async function updateExistingCard(saved: PaymentMethod) {
    try {
      leaveWith((await saveChanges(saved)) ?? saved);
    } catch (failure) {
      withError(failure);
    }
  }

  return (
    <>
      <ScrollView
        ref={formProps.scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, !canSkip && styles.aboveButton]}
      >
        <Title accessibilityRole="header" style={styles.title}>
          {`${card ? 'Update your' : 'Add a'}\npayment card.`}
        </Title>
        <Label color="placeholderColor" mt={8} mb={24}>
          Enable quick checkout at the restaurant
        </Label>
        <AddCardForm {...formProps} card={card} />
        <Seperator mv={18} />
        <PaymentBlurb
          onPress={() => {
            log('view_bank_security_info');
            goToPage('Security');
          }}
        />
      </ScrollView>
      {canSkip ? (
        <View style={[styles.choices, { marginBottom: insets.bottom }]}>
          <Button rounded label="Skip" color={tileAccent} onPress={() => goToPage('Skip')} />
          <Button
            rounded
            label="Add Card"
            disabled={!isValid}
            onPress={onAddCard}
            style={styles.add}
          />
        </View>
      ) : (
        <KeyboardAvoidButton
          visible={isValid}
          loading={loading}
          label={card ? 'Update Card' : 'Add Card'}
          onPress={() => (card ? updateExistingCard(card) : onAddCard())}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: spacing.screenPadding },
  aboveButton: { paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + spacing.screenPadding },
  title: { lineHeight: 31 },
  choices: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: spacing.screenPadding,
  },
  add: { minWidth: 140 },
});

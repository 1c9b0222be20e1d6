import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { SavoraError } from '@/core/api/errors';
import { AddCardForm, type AddCardFormHandle } from '@/funds/cards/addCard/AddCardForm';
import { addCreditCard } from '@/funds/cards/cardChanges';
import { HelpingHand } from '@/illustrations/HelpingHand';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import { NextButton } from '@/onboarding/PageFooter';
import { useAlert } from '@/ui/alert/useAlert';
import { useTheme } from '@/ui/theme';
import { ButtonRow, IntroHeading, ScrollingPage } from './introParts';

/** Asks for a first card. */
export function RegistrationCardScreen({
  goBack,
  goToNext,
  changeVideoTrack,
  keyboardHeight,
}: OnboardingPageProps<'RegistrationCard'>) {
  const { fromConfig, withError } = useAlert();
  const { tileColor } = useTheme();
  const form = useRef<AddCardFormHandle>(null);
  const [isValid, setValid] = useState(false);
  const [isBegun, setBegun] = useState(false);
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: keyboardHeight.get() }));
  useEffect(() => changeVideoTrack(), [changeVideoTrack]);

  async function addCard() {
    try {
      const card = await form.current?.getToken();
      if (!card?.token) throw new SavoraError('Unexpected error, could not add a card right now');
      await addCreditCard(card.token, card.nickname, true);
      goToNext();
    } catch (failure) {
      const error = SavoraError.fromUnknown(failure);
      if (!form.current?.respondToError(error)) withError(error);
    }
  }

  function askToSkip() {
    fromConfig({
      title: 'Are you sure?',
      body: 'Adding your card now will save you time when it’s time to pay your bill with the Savora app at our venues.',
      icon: <HelpingHand />,
      actions: [
        { text: 'Add a card now, save time', style: 'normal' },
        {
          text: 'Proceed without linking a card',
          style: 'cancel',
          onPress({ closeModal }) {
            closeModal();
            goToNext();
          },
        },
      ],
    });
  }

  return (
    <Animated.View style={[styles.page, { backgroundColor: tileColor }, aboveKeyboard]}>
      <ScrollingPage onBack={goBack}>
        <IntroHeading>Link a payment card</IntroHeading>
        <AddCardForm ref={form} cardIsValid={setValid} cardIsPartiallyFilled={setBegun} />
      </ScrollingPage>
      <ButtonRow>
        <NextButton
          label={isBegun ? 'Finish' : 'Skip'}
          disabled={isBegun && !isValid}
          onPress={isValid ? addCard : askToSkip}
          style={styles.button}
        />
      </ButtonRow>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, button: { width: 120 } });

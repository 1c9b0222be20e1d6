import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import checkout from '@/assets/images/login/checkout.jpg';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import { NextButton } from '@/onboarding/PageFooter';
import { getLocalVideo } from '@/ui/localVideos';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { ButtonRow, IntroDescription, IntroHeading, TagLine } from './introParts';

const track = { id: 'checkout-video', poster: checkout, source: getLocalVideo('checkout') };

/** On a short screen the words lie over the film's phone. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)'] as const;

/** Tells how to pay, and holds the member for five seconds to read it. */
export function CheckoutIntroScreen({
  auth,
  goToNext,
  isActive,
  changeVideoTrack,
}: OnboardingPageProps<'CheckoutIntro'>) {
  const [seconds, setSeconds] = useState(5);
  useWhenActive(isActive, () => changeVideoTrack(track));
  useEffect(() => {
    if (!isActive || seconds === 0) return;
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [isActive, seconds]);

  return (
    <LinearGradient colors={SHADE} locations={[0.3, 0.55]} style={styles.page}>
      <View style={styles.content}>
        <TagLine mb={12}>USE SAVORA TO PAY</TagLine>
        <IntroHeading>{'Get a bonus at\nyour favorite spots'}</IntroHeading>
        <IntroDescription>
          Add to your balance, get a bonus. Pay your bill and gratuity with the Savora app.
        </IntroDescription>
      </View>
      <ButtonRow>
        <NextButton
          label={seconds > 0 ? `${seconds} Secs` : 'Next'}
          disabled={auth.giftCode.invalid || seconds > 0}
          disabledOpacity={0.5}
          onPress={goToNext}
          style={styles.button}
        />
      </ButtonRow>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 24 },
  button: { width: 120 },
});

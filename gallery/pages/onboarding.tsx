import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { OnboardingBackdrop, type VideoTrack } from '@/onboarding/OnboardingBackdrop';
import { onboardingPageConfig } from '@/onboarding/onboardingPageConfig';
import { useOnboardingAuth } from '@/onboarding/useOnboardingAuth';
import { Pager } from '@/ui/pager/Pager';
import { Section } from '../frame';

const unrouted = [
  'AccountPerks',
  'CheckoutIntro',
  'RegistrationCard',
  'CreditTiers',
  'IntroChallenge',
  'SubscriptionOnboarding',
] as const;

/** The pages that no new member is led through today. */
export const Onboarding = () =>
  unrouted.map((page) => (
    <Section key={page} title={page} wide>
      <Specimen page={page} />
    </Section>
  ));

function Specimen({ page }: { page: (typeof unrouted)[number] }) {
  const [track, changeVideoTrack] = useState<VideoTrack>();
  const shared = {
    auth: useOnboardingAuth(),
    changeVideoTrack,
    allowToClaim: true,
    keyboardHeight: useSharedValue(0),
  };
  return (
    <View style={styles.phone}>
      <OnboardingBackdrop track={track} />
      <Pager config={onboardingPageConfig} pages={[page]} pageProps={shared} />
    </View>
  );
}

const styles = StyleSheet.create({ phone: { height: 740 } });

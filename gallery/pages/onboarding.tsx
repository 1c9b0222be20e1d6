/*
 * Renders onboarding pages one below the other, each in a pager of its own over a backdrop. A page
 * can ask for a video through changeVideoTrack, which sets the state that the backdrop of the same
 * specimen reads. The pages come from the app's own configuration, except that GiftReveal is
 * wrapped to receive a gift.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { transformApiGift } from '@/gifting/redeemedGift';
import { OnboardingBackdrop, type VideoTrack } from '@/onboarding/OnboardingBackdrop';
import { onboardingPageConfig } from '@/onboarding/onboardingPageConfig';
import type { OnboardingShared } from '@/onboarding/onboardingPages';
import { useOnboardingAuth } from '@/onboarding/useOnboardingAuth';
import { Pager } from '@/ui/pager/Pager';
import type { AnyPages, PagerConfig } from '@/ui/pager/pagerTypes';
import { Section } from '../frame';

/**
 * The constant assertion keeps the names as literal types, so Specimen accepts only these names.
 */
const unrouted = [
  'AccountPerks',
  'CheckoutIntro',
  'RegistrationCard',
  'CreditTiers',
  'IntroChallenge',
  'SubscriptionOnboarding',
  'GiftReveal',
] as const;

/**
 * Built once when the module loads, from a cash gift with an amount of 25, and then passed
 * unchanged to the wrapped page.
 */
const gift = transformApiGift({ account_type: 'cash', credit_gift: { amount: 25 } }, '');

const GiftReveal = onboardingPageConfig.GiftReveal.component;

/** A stack can't open on a page that needs properties of its own. */
const withGift: PagerConfig<AnyPages, OnboardingShared> = {
  GiftReveal: { component: (page) => <GiftReveal {...page} gift={gift} /> },
};

/** The pages that no new member is led through today. */
export const Onboarding = () =>
  unrouted.map((page) => (
    <Section key={page} title={page} wide>
      <Specimen page={page} />
    </Section>
  ));

/**
 * Hooks run once per specimen, so a page that changes its video leaves the backdrops of the others
 * alone. The wrapped configuration has a single page and needs no page list; the full one is
 * narrowed to the page asked for.
 */
function Specimen({ page }: { page: (typeof unrouted)[number] }) {
  const [track, changeVideoTrack] = useState<VideoTrack>();
  // These are the properties that pages share. The keyboard height starts at 0 and isn't written
  // to in this component.
  const shared = {
    auth: useOnboardingAuth(),
    changeVideoTrack,
    allowToClaim: true,
    keyboardHeight: useSharedValue(0),
  };
  return (
    <View style={styles.phone}>
      <OnboardingBackdrop track={track} />
      {page === 'GiftReveal' ? (
        <Pager config={withGift} pageProps={shared} />
      ) : (
        <Pager config={onboardingPageConfig} pages={[page]} pageProps={shared} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ phone: { height: 740 } });

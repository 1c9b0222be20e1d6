import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { getAllBrands } from '@/domain/storeHooks';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { Target } from '@/store/target';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { AppLogo } from '@/ui/icons/AppLogo';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { BaseText, Heading, InfoText, Label } from '@/ui/typography';
import type { OnboardingPageProps } from '../onboardingPages';
import { NextButton, PageFooter } from '../PageFooter';
import { AnimatedCarousel } from './AnimatedCarousel';
import { type OnboardingAccount, useOnboardingAccounts } from './onboardingAccounts';

/** Shows the member's balances and offers, one at a time. */
export function AccountRevealScreen({
  showAdditionalGiftButton,
  goBack,
  goToNext,
  closeModal,
  changeVideoTrack,
}: OnboardingPageProps<'AccountReveal'>) {
  const { tileColor } = useTheme();
  const accounts = useOnboardingAccounts();
  const [position, setPosition] = useState(0);
  const account = accounts[position];
  useEffect(() => changeVideoTrack(), [changeVideoTrack]);

  function show(next: number) {
    fadeNextLayout(200);
    setPosition(next);
  }

  function goOn() {
    if (position + 1 < accounts.length) show(position + 1);
    // Opened by the page for a code, it would else be followed by itself after a late first wallet.
    else if (showAdditionalGiftButton !== undefined) closeModal?.();
    else goToNext();
  }

  return (
    <View style={[styles.fill, { backgroundColor: tileColor }]}>
      <View aria-live="polite" style={styles.account}>
        {account && <Account key={position} account={account} />}
      </View>
      {position > 0 && <StickyBackButton onPress={() => show(position - 1)} />}
      <PageFooter>
        {showAdditionalGiftButton && (
          <Button
            rounded
            label="Enter another code"
            color="midnightLighter"
            onPress={() => goBack()}
          />
        )}
        <NextButton label="Continue" onPress={goOn} />
      </PageFooter>
    </View>
  );
}

const Account = ({ account }: { account: OnboardingAccount }) => (
  <>
    {account.showPassHeader && <PassHeader />}
    {account.images && (
      <AnimatedCarousel images={account.images} tileWidth={0.4 * SCREEN_WIDTH} tileMargin={15} />
    )}
    <View style={styles.words}>
      <Heading center accessibilityRole="header" color="accentColor" style={styles.spaced}>
        {account.title}
      </Heading>
      <BaseText center style={styles.amount}>
        {account.balance}
      </BaseText>
      <Label center color="#9fa0b6" style={styles.subtitle}>
        {account.subtitle}
      </Label>
    </View>
  </>
);

function PassHeader() {
  const brands = getAllBrands({ appliedMask: ['hideCarousels'] });
  const third = (index: number) =>
    brands.slice(
      Math.floor((index * brands.length) / 3),
      Math.floor(((index + 1) * brands.length) / 3),
    );
  return (
    <View style={styles.header}>
      <View style={styles.strips}>
        <BrandCarousel brands={third(0)} />
        <BrandCarousel brands={third(1)} inverted />
        <BrandCarousel brands={third(2)} />
      </View>
      <BackgroundGradient>
        <AppLogo width={0.5 * SCREEN_WIDTH} height={0.21 * SCREEN_WIDTH} />
        <InfoText center style={styles.promise}>
          {`GET A ${Target.current === 'tolvo' ? 'DISCOUNT' : 'BONUS'} AT HUNDREDS OF RESTAURANTS`}
        </InfoText>
      </BackgroundGradient>
    </View>
  );
}

function BackgroundGradient({ children }: { children: ReactNode }) {
  const { tileColor } = useTheme();
  return (
    <LinearGradient
      colors={[hexWithOpacity(tileColor, 0.4), tileColor]}
      locations={[0, 0.85]}
      style={styles.gradient}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  account: { flex: 1, justifyContent: 'center' },
  header: { flex: 1.6, overflow: 'hidden' },
  strips: { position: 'absolute', top: 10, left: 0, right: 0, gap: 5 },
  gradient: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
  },
  promise: { maxWidth: 220, fontFamily: fonts.bold, lineHeight: 20, letterSpacing: 1 },
  words: { gap: 8, paddingVertical: ResponsiveSize(48), paddingHorizontal: spacing.screenPadding },
  spaced: { letterSpacing: 1.5 },
  amount: { fontFamily: fonts.bold, fontSize: ResponsiveSize(58), lineHeight: ResponsiveSize(66) },
  subtitle: { fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(26) },
});

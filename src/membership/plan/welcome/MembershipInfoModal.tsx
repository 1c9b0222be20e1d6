import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/core/async';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { advertisedLocationsCount } from '@/domain/labels';
import { useCashRates } from '@/domain/wallet/creditBack';
import { FreemiumMemberBenefits } from '@/membership/sales/FreemiumMemberBenefits';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { BackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { useConfetti } from '@/ui/feedback/confetti';
import { AppLogo } from '@/ui/icons/AppLogo';
import type { ModalProps } from '@/ui/modals';
import { useModalTitle } from '@/ui/modals/modalTitle';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { StatusBar } from '@/ui/StatusBar';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { Bold, Heading, Label, SectionTitle, Title } from '@/ui/typography';
import { useBackPressAround } from '@/ui/useBackPress';
import { FREEMIUM_PROMOTION_FLAG } from './freemiumPromotion';

declare module '@/ui/modals' {
  interface ModalParams {
    MembershipInfo: object;
  }
}

export function MembershipInfoModal({ onClose }: ModalProps<'MembershipInfo'>) {
  function close() {
    fadeNextLayout(300);
    onClose();
  }
  useModalTitle('Welcome');
  useBackPressAround(() => {
    close();
    return true;
  });
  return <MembershipInfoView onNext={close} goBack={close} />;
}

export const WelcomeMembershipPage = ({ goToNext, goBack }: PagerPageProps) => (
  <MembershipInfoView onNext={goToNext} goBack={() => goBack()} />
);

type MembershipInfoViewProps = { onNext: () => void; goBack?: () => void };

/** What the free level gives. It covers the screen. */
export function MembershipInfoView({ onNext, goBack }: MembershipInfoViewProps) {
  const { insets } = useTheme();
  const { currentPlan } = useCashRates();
  const { showConfetti } = useConfetti();

  useEffect(() => {
    afterInteractions(() => permanentMMKVInstance.set(FREEMIUM_PROMOTION_FLAG, false));
    const timer = setTimeout(showConfetti, 1000);
    return () => clearTimeout(timer);
  }, [showConfetti]);

  const clear = { paddingTop: insets.top || 12, paddingBottom: insets.bottom + 12 };
  return (
    <ThemeProvider theme="dark">
      <StatusBar barStyle="light-content" />
      <View style={styles.screen}>
        <ScrollView bounces={false} contentContainerStyle={[styles.page, clear]}>
          {goBack && <BackButton onPress={goBack} />}
          <View style={styles.logo}>
            <AppLogo width={ResponsiveSize(180)} height={ResponsiveSize(70)} />
          </View>
          <View style={styles.texts}>
            <Heading center color="accentColor" style={styles.slogan}>
              SAVORA JUST GOT BETTER
            </Heading>
            <Title center accessibilityRole="header" style={styles.title}>
              {`Get up to ${currentPlan?.creditBackPercentLabel ?? ''}% back\non every visit`}
            </Title>
            <SectionTitle center style={styles.intro}>
              {`Enjoy amazing perks just for using Savora to pay at ${advertisedLocationsCount()}+ amazing restaurants.`}
            </SectionTitle>
            <FreemiumMemberBenefits />
            {currentPlan?.autoRenewEnabled === false && (
              <Label opacity={0.6} style={styles.note}>
                Enjoy Savora benefits for <Bold>free</Bold> - you won’t be charged!
              </Label>
            )}
          </View>
          <Button
            label="Sounds great!"
            onPress={() => onNext()}
            style={styles.button}
            textStyle={styles.buttonLabel}
          />
        </ScrollView>
      </View>
    </ThemeProvider>
  );
}

const isNarrow = SCREEN_WIDTH < 375;

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#181719' },
  page: { flexGrow: 1, paddingHorizontal: spacing.screenPadding },
  logo: { alignSelf: 'center', marginTop: isNarrow ? 0 : 20, marginBottom: isNarrow ? 20 : 60 },
  texts: { flexGrow: 1, paddingHorizontal: 12 },
  slogan: { marginBottom: 12, letterSpacing: 1 },
  title: {
    marginBottom: 15,
    fontFamily: fonts.medium,
    fontSize: ResponsiveSize(38),
    lineHeight: ResponsiveSize(48),
  },
  intro: { marginBottom: 50, fontFamily: fonts.medium, lineHeight: 28 },
  note: { marginVertical: 12, lineHeight: 20 },
  button: { alignSelf: 'flex-end', minWidth: 180, marginTop: 12, borderRadius: 28 },
  buttonLabel: { color: 'black', fontSize: 16 },
});

import { StyleSheet, View } from 'react-native';
import { startHeartbeat } from '@/domain/heartbeat';
import { getAllBrands } from '@/domain/storeHooks';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { BrandedPassShield } from '@/illustrations/BrandedPassShield';
import CheckmarkIcon from '@/illustrations/Checkmark';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { BackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { useModal } from '@/ui/modals/useModal';
import { darkTheme, fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { InfoText, Title } from '@/ui/typography';
import { DarkScreen } from '../DarkScreen';
import { BrandStrips, useBrandLists } from './BrandStrips';
import { MembershipTierTable } from './MembershipTierTable';
import { PassMemberBenefits } from './PassMemberBenefits';
import { LocationBanner, StylisedInto } from './passBanners';
import { RuledHeading } from './RuledHeading';
import { ReturnButton, SalesFooter } from './SalesFooter';
import { TermsNote } from './TermsNote';

/** What the page advertises, whatever the level on sale carries. */
const RATE = 20;

/** Presents the paid plan, and leads to where it is bought. */
export function PassMarketingScreen({
  navigation,
  route: { params },
}: ScreenProps<HomeRoutes, 'PassMarketing'>) {
  const { insets } = useTheme();
  const { currentPlan: plan, promotedSubscriptionLevel, refresh } = useCashAccount();
  const { openModal } = useModal();
  const brandLists = useBrandLists(getAllBrands());
  const hasItForFree = plan?.isValid && plan.isPaid && !plan.autoRenewEnabled;

  // A finger goes back as it touches, a screen reader only presses: together they go back once.
  const goBack = () => navigation.isFocused() && navigation.goBack();

  async function offerPlan() {
    const level = params?.level ?? promotedSubscriptionLevel;
    try {
      await refresh();
      await startHeartbeat();
    } catch {
      // The modal makes do with the levels that are known.
    }
    // The member may have left meanwhile.
    setTimeout(() => navigation.isFocused() && openModal('ManageSubscription', { level }));
  }

  const paddingBottom = insets.bottom + (plan?.isValid ? 120 : 60);
  return (
    <DarkScreen>
      <ScrollingSafeArea contentContainerStyle={[styles.page, { paddingBottom }]}>
        <BackButton hitSlop={30} onPressIn={goBack} onPress={goBack} style={styles.back} />
        <BrandedPassShield width={0.8 * SCREEN_WIDTH} style={styles.shield} />
        <StylisedInto creditBack={RATE} />
        <BrandStrips lists={brandLists} />
        <WhatMembersGet />
        <LocationBanner creditBack={RATE} />
        {plan?.isValid && (
          <View style={styles.comparison}>
            <Title center accessibilityRole="header" mb={16}>
              Unlock our best benefits
            </Title>
            <MembershipTierTable />
          </View>
        )}
        <TermsNote center style={!plan?.isValid && styles.aboveFooter} />
      </ScrollingSafeArea>
      <SalesFooter>
        {params?.onboardingMode ? (
          <Button label="No thanks" color="midnightDark" onPress={goBack} />
        ) : (
          <ReturnButton onPress={goBack} />
        )}
        {hasItForFree ? (
          <AlreadySubscribedButton />
        ) : (
          <Button label="Continue" onPress={offerPlan} style={styles.wide} />
        )}
      </SalesFooter>
    </DarkScreen>
  );
}

const WhatMembersGet = () => (
  <View style={styles.benefits}>
    <RuledHeading>WHAT MEMBERS GET</RuledHeading>
    <PassMemberBenefits />
  </View>
);

const AlreadySubscribedButton = () => (
  <View style={[styles.wide, styles.subscribed]}>
    <CheckmarkIcon width={25} height={25} fill={darkTheme.green} stroke="white" />
    <View style={styles.subscribedTexts}>
      <InfoText style={styles.bold}>Free membership enabled</InfoText>
      <InfoText>You will not be charged to renew</InfoText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingTop: 36 },
  back: { marginLeft: spacing.screenPadding },
  shield: { alignSelf: 'center' },
  benefits: { gap: 24, marginTop: 50, marginHorizontal: spacing.screenPadding },
  comparison: {
    marginTop: -20,
    paddingTop: 26,
    paddingHorizontal: spacing.screenPadding,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: darkTheme.backgroundColor,
  },
  aboveFooter: { marginBottom: 50 },
  wide: { flex: 1 },
  subscribed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: darkTheme.tileAccent,
  },
  subscribedTexts: { flex: 1, gap: 4 },
  bold: { fontFamily: fonts.bold },
});

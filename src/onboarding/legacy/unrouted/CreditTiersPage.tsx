import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { getWalletBrands, useWalletAccounts } from '@/domain/storeHooks';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import type { CreditOption } from '@/store/records/cash';
import { ChevronRightIcon, RightArrowIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { StatusBar } from '@/ui/StatusBar';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, Title } from '@/ui/typography';
import { IntroTitle, Reach, ScrollingPage, TagLine } from './introParts';

/** Offers two amounts of cash, each with its bonus. */
export function CreditTiersPage({
  goBack,
  goToNext,
  isActive,
  changeVideoTrack,
  showSubscriptionLevels,
}: OnboardingPageProps<'CreditTiers'>) {
  const { tileColor, fontColor, statusBarStyle, insets } = useTheme();
  const { openModal } = useModal();
  const cash = useCashAccount();
  const options = (cash.onboardingOptions ?? cash.options).slice(0, 2);
  const funded = useWalletAccounts(true).flatMap(({ groupIds }) => groupIds);
  const brand = getWalletBrands().find(({ groupId }) => funded.includes(groupId));
  useWhenActive(isActive, () => changeVideoTrack());

  const buy = (selectedOption: CreditOption) =>
    openModal('TopUp', {
      options,
      selectedOption,
      showBalance: false,
      showSuccessModal: false,
      onSuccessfulPurchase: goToNext,
    });

  return (
    <View style={[styles.page, { backgroundColor: tileColor, paddingBottom: insets.bottom }]}>
      {isActive && <StatusBar barStyle={statusBarStyle} />}
      <ScrollingPage onBack={goBack}>
        <TagLine center>
          {showSubscriptionLevels ? 'NO MEMBERSHIP NEEDED' : 'INCREASE YOUR BONUS'}
        </TagLine>
        <IntroTitle>
          {brand
            ? `Want to preload for a bonus before your visit to ${brand.name}?`
            : 'Get a bonus every time you add to your balance'}
        </IntroTitle>
        <Reach before="Spend at" after="restaurants, bars & cafes." color="secondaryTextColor" />
        <Heading center mt={12}>
          ✨ Introductory Offer ✨
        </Heading>
        {options.map((option) => (
          <OnboardingTier key={option.id} option={option} onPress={() => buy(option)} />
        ))}
        <Touchable accessibilityRole="button" onPress={goToNext} style={styles.skip}>
          <Label>No, not right now</Label>
          <RightArrowIcon fill={fontColor} />
        </Touchable>
      </ScrollingPage>
    </View>
  );
}

function OnboardingTier({
  option,
  ...touch
}: ComponentProps<typeof Touchable> & { option: CreditOption }) {
  const { borderColor, tileAccent, green, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.8}
      {...touch}
      style={[styles.tier, { borderColor, backgroundColor: tileAccent }]}
    >
      <View style={[styles.pill, { backgroundColor: green }]}>
        <InfoText color="white" style={styles.bonus}>{`${option.bonus}% Bonus`}</InfoText>
      </View>
      <Label>{`Pay ${formatCurrency(option.payAmount, false)}`}</Label>
      <Title>{`Get ${formatCurrency(option.creditAmount, false)}`}</Title>
      <InfoText opacity={0.4}>{`${formatCurrency(option.bonusAmount, false)} Bonus`}</InfoText>
      <View style={styles.chevron}>
        <ChevronRightIcon height={18} fill={fontColor} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tier: {
    alignItems: 'center',
    gap: 6,
    marginTop: 14,
    paddingBottom: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 12,
  },
  pill: {
    justifyContent: 'center',
    height: 28,
    marginTop: -14,
    marginBottom: 4,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  bonus: { fontFamily: fonts.bold },
  chevron: { position: 'absolute', top: 0, bottom: 0, right: 20, justifyContent: 'center' },
  skip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
  },
});

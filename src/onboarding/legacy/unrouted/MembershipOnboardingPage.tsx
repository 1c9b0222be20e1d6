import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import header from '@/assets/images/referrals/header-plain.png';
import { hexWithOpacity } from '@/core/colors';
import { NavigationRef } from '@/core/navigation';
import { rateLabel } from '@/domain/wallet/creditBack';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { BrandedPassShield } from '@/illustrations/BrandedPassShield';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import { spacing, useTheme } from '@/ui/theme';
import { Bold, Heading, InfoText, SubText } from '@/ui/typography';
import { IntroTitle, ScrollingPage, TagLine } from './introParts';

const learnMore = () =>
  NavigationRef.current?.navigate('App', {
    screen: 'Home',
    params: { screen: 'PassMarketing', params: { onboardingMode: true } },
  });

const offerLabel = (months = 0) =>
  months ? `Get ${months} Month${months > 1 ? 's' : ''} Free` : 'Try it out';

/** Invites the member to the paid plan. */
export function MembershipOnboardingPage({
  goBack,
  goToNext,
}: OnboardingPageProps<'SubscriptionOnboarding'>) {
  const { backgroundColor, insets } = useTheme();
  const { promotedSubscriptionLevel: level, variableRateSupported } = useCashAccount();
  const rate = rateLabel(variableRateSupported, 20);
  const levelRate = level ? `${level.creditBackPercentLabel}% ` : '';

  return (
    <View style={[styles.page, { backgroundColor, paddingBottom: insets.bottom }]}>
      <Image source={header} style={styles.picture} />
      <LinearGradient
        colors={[hexWithOpacity(backgroundColor, 0.8), backgroundColor]}
        locations={[0, 0.7]}
        end={{ x: 0.5, y: 0.9 }}
        style={StyleSheet.absoluteFill}
      />
      <ScrollingPage onBack={goBack}>
        <View style={styles.shield}>
          <BrandedPassShield />
        </View>
        <TagLine center style={styles.spaced}>
          BECOME A MEMBER
        </TagLine>
        <IntroTitle>{`Earn ${levelRate}back at 1,000+ restaurants, bars & cafes`}</IntroTitle>
        <SubText center color="secondaryTextColor" mt={12}>
          ADDITIONAL MEMBERSHIP PERKS
        </SubText>
        <Perk
          title="Get $50 off one $150+ meal, monthly"
          text="On the 1st of each month going forward, you'll receive a $50 Reward to apply toward any $150+ meal."
        />
        <Perk
          title={`Earn ${rate} back when you pay`}
          text={`Pay with Savora, earn ${rate} back on credit card charges on food & beverage.`}
        />
        <Button
          rounded
          color="midnightLighter"
          label={
            <Bold>
              <Bold color="accentColor">{offerLabel(level?.freeMonthCount)}</Bold> - Learn More
            </Bold>
          }
          onPress={learnMore}
          style={styles.firstButton}
        />
        <Button
          rounded
          color={backgroundColor}
          label="No thanks, not right now"
          onPress={goToNext}
        />
      </ScrollingPage>
    </View>
  );
}

function Perk({ title, text }: { title: string; text: string }) {
  const { tileColor } = useTheme();
  return (
    <View style={[styles.perk, { backgroundColor: tileColor }]}>
      <Heading>{title}</Heading>
      <InfoText color="secondaryTextColor" style={styles.perkText}>
        {text}
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: -10, right: -10, aspectRatio: 0.74 },
  shield: { alignItems: 'center' },
  spaced: { letterSpacing: 3 },
  perk: { gap: 6, padding: spacing.screenPadding, borderRadius: 12 },
  perkText: { lineHeight: 19 },
  firstButton: { marginTop: 'auto' },
});

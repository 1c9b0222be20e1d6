import { Platform, StyleSheet, Text, View } from 'react-native';
import vynLogo from '@/assets/images/Vyn/logo.png';
import { useUser } from '@/domain/member/useUser';
import { AppIllustration } from '@/illustrations/App';
import { DiningIllustration } from '@/illustrations/Dining';
import { NewZealandIllustration } from '@/illustrations/NewZealand';
import { Image } from '@/ui/Image';
import { WarningTriangle } from '@/ui/icons';
import { IllustratedPage } from '@/ui/layout/IllustratedPage';
import { fonts, SCREEN_HEIGHT, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { useThemeType } from '@/ui/theme/themeType';
import { BaseText } from '@/ui/typography';

const useGreeting = () => `Welcome, ${useUser()?.firstName ?? ''}`;

export const WelcomePage = () => (
  <IllustratedPage
    picture={<Dining size={SCREEN_WIDTH} />}
    title={useGreeting()}
    description="Savora gives you a bonus for supporting your favorite businesses along with other exclusive perks."
  />
);

export const HowItWorksPage = () => (
  <HowToPay
    before="When it’s time to close your bill, simply tap"
    after="to seamlessly close out your open tab."
  />
);

export const NZWelcomePage = () => (
  <IllustratedPage
    picture={
      <>
        <NewZealandIllustration size={0.9 * SCREEN_WIDTH} />
        <VynLogo />
      </>
    }
    title={useGreeting()}
    description="You're now part of a community supporting local businesses in New Zealand! You can use your balance at hundreds of local small businessses!"
  />
);

export const NZHowItWorksPage = () => (
  <HowToPay
    before="When it’s time to pay your bill, simply tap"
    after="to enter your bill amount and show staff you've closed your bill."
  />
);

export function NZVendorsPages() {
  const { accentColor, muddyBlue } = useTheme();
  return (
    <IllustratedPage
      picture={<Dining size={SCREEN_HEIGHT < 600 ? SCREEN_WIDTH / 1.5 : SCREEN_WIDTH} />}
      title="Venders get reimbursed"
      description="Savora transfers 100% of proceeds after transaction fees back to small Vyn businesses weekly."
    >
      <View style={[styles.notice, { backgroundColor: `${accentColor}16` }]}>
        <WarningTriangle width={24} height={24} fill={accentColor} />
        <BaseText color={muddyBlue} style={styles.noticeText}>
          Sometimes staff isn't familiar with Vyn. Let us know if we need to reach out for
          retraining!
        </BaseText>
      </View>
    </IllustratedPage>
  );
}

const VynLogo = () => (
  <Image source={vynLogo} alt="Vyn" contentFit="contain" style={styles.vynLogo} />
);

const Dining = ({ size }: { size: number }) => (
  <DiningIllustration type={useThemeType()} width={0.8 * size} height={0.7 * size} />
);

/** The button that pays stands in the middle of the sentence. */
function HowToPay({ before, after }: { before: string; after: string }) {
  const type = useThemeType();
  const { accentColor } = useTheme();
  return (
    <IllustratedPage
      picture={
        <AppIllustration type={type} width={0.8 * SCREEN_WIDTH} height={0.6 * SCREEN_WIDTH} />
      }
      title="How it works"
      description={
        <Text>
          {`${before} `}
          <View style={[styles.pill, { backgroundColor: accentColor }]}>
            <BaseText center color="white" style={styles.pillText}>
              PAY
            </BaseText>
          </View>
          {` ${after}`}
        </Text>
      }
    />
  );
}

/** A phone stands a view on the baseline of the text around it. */
const PILL_DROP = Platform.select({ android: 9, ios: 3, default: 0 });

const styles = StyleSheet.create({
  vynLogo: { position: 'absolute', width: SCREEN_WIDTH / 2, height: SCREEN_WIDTH / 2 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.screenPadding,
    borderRadius: 10,
  },
  noticeText: { flex: 1, fontSize: 12, lineHeight: 17 },
  pill: {
    minWidth: 46,
    paddingHorizontal: 8,
    borderRadius: 12,
    transform: [{ translateY: PILL_DROP }],
  },
  pillText: { fontFamily: fonts.bold, fontSize: 14, lineHeight: 22 },
});

import { StyleSheet, Text, View } from 'react-native';
import checkOnTable from '@/assets/images/explainers/check-on-table.webp';
import { earnedBack, useCashRates } from '@/domain/wallet/creditBack';
import { Image } from '@/ui/Image';
import type { ModalProps } from '@/ui/modals';
import { fonts, SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';
import type { ExplainerStep, StepPageProps } from './ExplainerFrame';
import { PayPill } from './PayPill';
import { Fade, StoryPage, StoryPhoto } from './StoryPage';
import { screenshots } from './screenshots';
import { type ExplainerParams, TrackedExplainer } from './TrackedExplainer';

declare module '@/ui/modals' {
  interface ModalParams {
    HowToPay: ExplainerParams;
  }
}

const PERCENT_WITHOUT_PLAN = 20;

const placement = { screenImageTopPadding: 60, screenImageHeightMultiplier: 0.65 };

const buildPages = (rate: string): ExplainerStep[] => [
  {
    title: 'Ask for your check',
    description: (
      <Text>
        Tap <PayPill /> in the app and click on the restaurant's name.
      </Text>
    ),
    backgroundImage: checkOnTable,
  },
  {
    title: 'Enter the check number',
    description:
      "Your server can help locate it.\nSome restaurants may ask for the check total instead — the app will show what's needed.",
    screenImage: screenshots.enterNumber,
    ...placement,
  },
  {
    title: 'Go through checkout',
    description: 'Apply your rewards, confirm your total, and complete your payment.',
    screenImage: screenshots.review,
    ...placement,
  },
  {
    title: `Earn ${rate} back`,
    description: `You get ${rate} back on food & beverage charges to your card — automatically credited to your Savora Wallet and redeemable at thousands of Savora restaurants nationwide.`,
    screenImage: screenshots.paid,
    ...placement,
  },
];

export function HowToPayModal(modal: ModalProps<'HowToPay'>) {
  const { planPercent = PERCENT_WITHOUT_PLAN, variableRateSupported } = useCashRates();
  return (
    <TrackedExplainer
      {...modal}
      name="How to pay"
      eventName="viewed_how_to_pay_flow"
      steps={buildPages(earnedBack(planPercent, variableRateSupported))}
      StepPage={StepPage}
    />
  );
}

function StepPage(step: StepPageProps) {
  const { title, description, backgroundImage, index, goBack } = step;
  const isDark = useTheme().type === 'dark';
  const picture = backgroundImage ? (
    <StoryPhoto source={backgroundImage} share={0.58} />
  ) : (
    <Screenshot {...step} />
  );
  return (
    <StoryPage {...{ title, index, goBack, picture }} eyebrow="HOW TO PAY">
      <BaseText color={isDark ? 'lightGrey' : 'mediumDarkGrey'} style={styles.description}>
        {description}
      </BaseText>
    </StoryPage>
  );
}

const FADE = 100;
/** How much of the screenshot's area lies behind the text, below the fade. */
const COVERED = 120;

function Screenshot(step: ExplainerStep) {
  const { screenImage, screenImageTopPadding = 0, screenImageHeightMultiplier = 0.55 } = step;
  return (
    <View style={{ height: screenImageHeightMultiplier * SCREEN_HEIGHT - COVERED }}>
      <Image
        source={screenImage}
        contentFit="contain"
        style={[styles.screenshot, { top: screenImageTopPadding }]}
      />
      <Fade height={FADE} />
    </View>
  );
}

const styles = StyleSheet.create({
  screenshot: { position: 'absolute', left: 0, right: 0, bottom: -COVERED },
  description: {
    fontFamily: fonts.regular,
    fontSize: ResponsiveSize(18),
    lineHeight: ResponsiveSize(26),
  },
});

import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import sharedMeal from '@/assets/images/explainers/shared-meal.webp';
import diningRoom from '@/assets/images/referrals/dining-header.png';
import storefront from '@/assets/images/referrals/restaurant-header.jpg';
import { Wordmark } from '@/illustrations/Wordmark';
import type { ModalProps } from '@/ui/modals';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Bold, Label } from '@/ui/typography';
import type { ExplainerStep, StepPageProps } from './ExplainerFrame';
import { StoryPage, StoryPhoto } from './StoryPage';
import { type ExplainerParams, TrackedExplainer } from './TrackedExplainer';

declare module '@/ui/modals' {
  interface ModalParams {
    AboutSavora: ExplainerParams;
  }
}

const steps: ExplainerStep[] = [
  {
    title: 'We fund restaurants',
    description:
      'Restaurants partner with Savora to fund their growth, open new locations, and invest in their teams.',
    secondParagraph: (
      <Text>
        Since our first day, we’ve{' '}
        <Bold color="gold">delivered funding to thousands of restaurants</Bold> nationwide.
      </Text>
    ),
    backgroundImage: storefront,
  },
  {
    title: 'Your dining powers the partnership',
    description: (
      <Text>
        When you pay through the app, <Bold color="gold">your meal repays that funding</Bold> — and
        earns you 20% back.
      </Text>
    ),
    backgroundImage: sharedMeal,
  },
  {
    title: 'The Savora triple win',
    description: (
      <Text>
        {'Restaurants get funding to grow.\n'}
        <Bold color="gold">You earn 20% back every time you dine.</Bold>
        {'\nWe keep backing great restaurants.'}
      </Text>
    ),
    backgroundImage: diningRoom,
  },
];

export const AboutSavoraModal = (modal: ModalProps<'AboutSavora'>) => (
  <TrackedExplainer
    {...modal}
    name="About Savora"
    eventName="viewed_about_savora_flow"
    steps={steps}
    StepPage={StepPage}
  >
    <View style={styles.logo}>
      <Wordmark width={140} height={56} fill="white" />
    </View>
  </TrackedExplainer>
);

function StepPage({ description, secondParagraph, backgroundImage, ...page }: StepPageProps) {
  const picture = (
    <View>
      <StoryPhoto source={backgroundImage} share={0.45} />
      <LinearGradient
        colors={['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0.55)', 'rgba(0, 0, 0, 0)']}
        style={styles.behindLogo}
      />
    </View>
  );
  return (
    <StoryPage {...page} picture={picture} eyebrow="ABOUT SAVORA">
      <Label style={styles.paragraph}>{description}</Label>
      {secondParagraph && <Label style={styles.paragraph}>{secondParagraph}</Label>}
    </StoryPage>
  );
}

const styles = StyleSheet.create({
  logo: { position: 'absolute', top: 60, alignSelf: 'center', pointerEvents: 'none' },
  behindLogo: { position: 'absolute', top: 0, left: 0, right: 0, height: 180 },
  paragraph: { lineHeight: ResponsiveSize(24) },
});

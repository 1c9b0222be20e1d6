import type { ReactNode } from 'react';
import { type ImageStyle, StyleSheet, Text } from 'react-native';
import locations from '@/assets/images/onboarding/locations.png';
import locationsLight from '@/assets/images/onboarding/locations-light.png';
import type { LocalImage } from '@/core/images';
import { LOCATIONS_WITHOUT_CATALOG, universalLocationsCount } from '@/domain/labels';
import { useSelector } from '@/domain/selectors';
import { useCashRates } from '@/domain/wallet/creditBack';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { CreditBack, getSizeBasedOnRatio } from './CreditBack';

export type WelcomeSlideContent = {
  title: ReactNode;
  description: string;
  image?: LocalImage;
  imgStyle?: ImageStyle;
  /** In place of a picture. */
  content?: ReactNode;
};

export function useSlides() {
  const { type, accentColor } = useTheme();
  const { variableRateSupported, currentPlan } = useCashRates();
  const percentage = variableRateSupported ? 25 : currentPlan?.creditBackPercentLabel || 20;
  const count = useSelector(universalLocationsCount) || LOCATIONS_WITHOUT_CATALOG;
  const accented = (before: string, accent: string, after: string) => (
    <Text>
      {before}
      <Text style={{ color: accentColor }}>{accent}</Text>
      {after}
    </Text>
  );
  const rate = `${variableRateSupported ? 'up to ' : ''}${percentage}% back`;

  const slides: WelcomeSlideContent[] = [
    {
      content: <CreditBack creditBack={percentage} />,
      title: accented('Earn ', rate, '\nanytime you pay'),
      description: 'Spend your Savora Cash Back at any location on Savora\n\n Terms Apply',
    },
    {
      image: type === 'light' ? locationsLight : locations,
      imgStyle: styles.locations,
      title: accented('Savora is accepted at ', `${count.toLocaleString()}+`, ' locations'),
      description: 'Including the best restaurants, cafes, bars & clubs',
    },
  ];
  return { slides, offsets: slides.map((_, index) => index * SCREEN_WIDTH) };
}

const styles = StyleSheet.create({
  locations: {
    ...getSizeBasedOnRatio(350, 350),
    maxWidth: '90%',
    flexShrink: 1,
    marginBottom: spacing.screenPadding,
  },
});

import { StyleSheet, View } from 'react-native';
import { useDebounce } from '@/core/hooks/useDebounce';
import { useUser } from '@/domain/member/useUser';
import { useNavigation } from '@/shell/useNavigation';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerFooterProps } from '@/ui/pager/pagerTypes';
import { StatusBar } from '@/ui/StatusBar';
import { spacing, useTheme } from '@/ui/theme';
import { NextButton } from '../PageFooter';
import {
  HowItWorksPage,
  NZHowItWorksPage,
  NZVendorsPages,
  NZWelcomePage,
  WelcomePage,
} from './OnboardingPages';

type LegacyPages = Record<
  'Welcome' | 'HowItWorks' | 'NZWelcome' | 'NZHowItWorks' | 'NZVendorsPages',
  object
>;

const config: PagerConfig<LegacyPages> = {
  Welcome: { component: WelcomePage },
  HowItWorks: { component: HowItWorksPage },
  NZWelcome: { component: NZWelcomePage },
  NZHowItWorks: { component: NZHowItWorksPage },
  NZVendorsPages: { component: NZVendorsPages },
};

/** The first pages of a new member in New Zealand. */
export function LegacyOnboardingScreen() {
  const { statusBarStyle } = useTheme();
  const isInNewZealand = useUser()?.country === 'NZL';
  return (
    <>
      <StatusBar barStyle={statusBarStyle} />
      <Pager
        config={config}
        pages={
          isInNewZealand
            ? ['NZWelcome', 'NZHowItWorks', 'NZVendorsPages']
            : ['Welcome', 'HowItWorks']
        }
        footer={OnboardingFooter}
      />
    </>
  );
}

function OnboardingFooter({ currentIndex, numOfPages, goToNext }: PagerFooterProps) {
  const navigation = useNavigation();
  const { insets } = useTheme();
  const isLast = currentIndex === numOfPages - 1;
  // Else the second of two quick taps would end the onboarding before its last page was read.
  const next = useDebounce(
    () => (isLast ? navigation.replace('Loading', { forceUpdateCache: true }) : goToNext()),
    350,
  );
  return (
    <View style={[styles.footer, { paddingBottom: insets.bottom + 10 }]}>
      <NextButton onPress={next} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    alignItems: 'flex-end',
    paddingHorizontal: spacing.screenPadding,
    backgroundColor: 'white',
  },
});

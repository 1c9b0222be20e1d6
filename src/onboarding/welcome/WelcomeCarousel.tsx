import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounce } from '@/core/hooks/useDebounce';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons/AppLogo';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { StatusBar } from '@/ui/StatusBar';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Slider, type SliderHandle } from '@/ui/tiles/Slider';
import { BaseText } from '@/ui/typography';
import type { OnboardingPageProps } from '../onboardingPages';
import { NextButton, PageFooter } from '../PageFooter';
import { useSlides, type WelcomeSlideContent } from './useSlides';

/** In the permanent store: a device shows the carousel once, whoever signs in. */
export const WELCOME_CAROUSEL_CACHE_KEY = 'onboarding-welcome-carousel';

/** What the app is good for, in two slides. */
export function WelcomeCarousel({ replaceWithNext }: OnboardingPageProps<'WelcomeCarousel'>) {
  const { type, backgroundColor, statusBarStyle } = useTheme();
  const { slides, offsets } = useSlides();
  const slider = useRef<SliderHandle>(null);

  const goOn = useDebounce(() => {
    if (slider.current?.canScrollNext()) return slider.current.scrollNext();
    replaceWithNext();
    permanentMMKVInstance.set(WELCOME_CAROUSEL_CACHE_KEY, true);
  });

  return (
    <SafeAreaView color={type === 'light' ? backgroundColor : '#28212D'} showSeperator={false}>
      <StatusBar barStyle={statusBarStyle} />
      <View style={styles.logo}>
        <AppLogo width={76} height={52} />
      </View>
      <Slider
        ref={slider}
        slides={slides}
        renderSlide={(slide) => <WelcomeSlide {...slide} />}
        bounces={false}
        snapToOffsets={offsets}
        snapToAlignment="center"
        decelerationRate={0}
        indicatorWidth={13}
        indicatorInactiveColor={type === 'dark' ? '#565772' : '#C3C3C3'}
        slideStyle={styles.slide}
        style={styles.slider}
      />
      <PageFooter>
        <NextButton label="Continue" onPress={() => goOn()} />
      </PageFooter>
    </SafeAreaView>
  );
}

export function WelcomeSlide({
  title,
  description,
  image,
  imgStyle,
  content,
}: WelcomeSlideContent) {
  const isDark = useTheme().type === 'dark';
  return (
    <>
      {image ? <Image source={image} contentFit="contain" style={imgStyle} /> : content}
      <View style={styles.words}>
        <BaseText center accessibilityRole="header" style={styles.title}>
          {title}
        </BaseText>
        <BaseText center color={isDark ? '#A5A4AA' : '#7B8086'} style={styles.description}>
          {description}
        </BaseText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', marginVertical: 12 },
  slider: { flex: 1 },
  slide: { justifyContent: 'center', paddingBottom: ResponsiveSize(24) },
  words: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: spacing.screenPadding,
  },
  title: {
    maxWidth: '80%',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(40),
  },
  description: { maxWidth: '80%', fontSize: ResponsiveSize(17), lineHeight: ResponsiveSize(22) },
});

import { StyleSheet, View } from 'react-native';
import { getAllBrands } from '@/domain/storeHooks';
import type { OnboardingPageProps } from '@/onboarding/onboardingPages';
import { NextButton, PageFooter } from '@/onboarding/PageFooter';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { IntroTitle, Reach, ScrollingPage, TagLine } from './introParts';

const tiles = { tileWidth: 76, tileHeight: 76, tileMargin: 10, tileRadius: 8 };

/** Presents the member's first challenge. */
export function ChallengePage({
  goBack,
  goToNext,
  isActive,
  changeVideoTrack,
  firstReward,
}: OnboardingPageProps<'IntroChallenge'>) {
  const { backgroundColor } = useTheme();
  const brands = getAllBrands();
  const half = Math.floor(brands.length / 2);
  const isForOneBrand = firstReward?.groupId && firstReward.brandSlug;
  useWhenActive(isActive, () => changeVideoTrack());

  return (
    <View style={[styles.page, { backgroundColor }]}>
      <ScrollingPage onBack={goBack}>
        <View style={styles.star}>
          <RewardsStarIllustration width={0.33 * SCREEN_WIDTH} />
        </View>
        <TagLine center>FIRST CHALLENGE UNLOCKED</TagLine>
        {firstReward?.headline && <IntroTitle>{firstReward.headline}</IntroTitle>}
        {!isForOneBrand && (
          <View style={styles.strips}>
            <BrandCarousel brands={brands.slice(0, half)} tileDimensions={tiles} />
            <BrandCarousel brands={brands.slice(half)} tileDimensions={tiles} inverted />
          </View>
        )}
        <Reach before="Use at" after="restaurants, bars & cafes" color="#b8b3bb" />
      </ScrollingPage>
      <PageFooter>
        <NextButton onPress={goToNext} />
      </PageFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  star: { alignItems: 'center', marginBottom: spacing.small },
  strips: { gap: 5, marginTop: spacing.small, marginHorizontal: -spacing.screenPadding },
});

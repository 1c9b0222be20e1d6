import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/core/colors';
import AnimatedCheckmark from '@/illustrations/AnimatedCheckmark';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { SCREEN_HEIGHT } from '@/ui/theme';
import { Bold, Label, Title } from '@/ui/typography';
import type { SuccessSubtitle } from './successSubtitle';

const USABLE_HEIGHT = SCREEN_HEIGHT - 65;
const MARK_SIZE = USABLE_HEIGHT > 700 ? 54 : 32;

export const successMark = {
  width: MARK_SIZE,
  height: MARK_SIZE,
  fill: colors.green,
  stroke: colors.white,
};

type SuccessHeroProps = {
  title: string;
  subtitle: SuccessSubtitle;
  isAnimated: boolean;
  /** The animation waits for it. */
  isRevealed: boolean;
};

/** The check mark with its words. Animated, it begins lower down and rises to make room. */
export function SuccessHero({ title, subtitle, isAnimated, isRevealed }: SuccessHeroProps) {
  const titleOpacity = useSharedValue(isAnimated ? 0 : 1);
  const heroOffset = useSharedValue(isAnimated ? USABLE_HEIGHT / 4 : 0);

  useEffect(() => {
    if (!isRevealed) return;
    const fade = { duration: 2000, easing: Easing.out(Easing.ease) };
    const rise = { duration: 800, easing: Easing.out(Easing.cubic) };
    titleOpacity.set(withDelay(800, withTiming(1, fade)));
    heroOffset.set(withDelay(1800, withTiming(0, rise)));
    return () => {
      cancelAnimation(titleOpacity);
      cancelAnimation(heroOffset);
    };
  }, [isRevealed, titleOpacity, heroOffset]);

  const fading = useAnimatedStyle(() => ({ opacity: isAnimated ? titleOpacity.get() : 1 }));
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: isAnimated ? heroOffset.get() : 0 }],
  }));

  return (
    <Animated.View style={[styles.hero, rising]}>
      <View style={styles.mark}>
        {!isAnimated && <CheckmarkIcon {...successMark} />}
        {isAnimated && isRevealed && (
          <AnimatedCheckmark {...successMark} animationDelay={400} animationDuration={400} />
        )}
      </View>
      <Animated.View style={fading}>
        <Title center mt={16} accessibilityRole="header">
          {title}
        </Title>
        <Label center mt={8} color="secondaryTextColor" style={styles.subtitle}>
          {subtitle.text}
          {subtitle.stressed && <Bold>{`\n${subtitle.stressed}`}</Bold>}
        </Label>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', paddingTop: MARK_SIZE / 2, paddingBottom: 12 },
  mark: { height: MARK_SIZE },
  subtitle: { lineHeight: 22 },
});

import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { Image } from '@/ui/Image';
import { SCREEN_WIDTH } from '@/ui/theme';
import type { CarouselImage } from './onboardingAccounts';

type AnimatedCarouselProps = {
  images: CarouselImage[];
  tileWidth: number;
  tileMargin: number;
  inverted?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A row of restaurants. More than three drift back and forth. */
export function AnimatedCarousel({
  images,
  tileWidth,
  tileMargin,
  inverted,
  style,
}: AnimatedCarouselProps) {
  const pitch = tileWidth + tileMargin;
  const start = images.length < 3 ? 0 : -pitch / 2;
  const travel = (inverted ? 3 : -3) * pitch;
  const isMoving = images.length > 3;
  const offset = useSharedValue(start);
  useEffect(() => {
    offset.set(start);
    if (!isMoving) return;
    offset.set(
      withRepeat(withTiming(travel, { duration: 40_000, easing: Easing.linear }), -1, true),
    );
    return () => cancelAnimation(offset);
  }, [isMoving, start, travel, offset]);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  // The strip turns round before the others come into view.
  const inView = images.slice(0, 3 + Math.ceil(SCREEN_WIDTH / pitch));
  const box = { width: tileWidth, height: tileWidth, marginHorizontal: tileMargin };
  return (
    <View aria-hidden style={[styles.frame, style]}>
      <Animated.View style={[styles.strip, images.length < 3 && styles.centered, motion]}>
        {inView.map(({ background, logo }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture can stand on the strip twice.
          <View key={index} style={[styles.tile, box]}>
            <Image source={background} style={StyleSheet.absoluteFill} />
            <CarouselGradient>
              {logo && <Image source={logo} contentFit="contain" style={styles.logo} />}
            </CarouselGradient>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const CarouselGradient = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={['rgba(0,0,0,0.4)', 'rgba(0,0,0,0.7)']} style={styles.shade}>
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  strip: { flexDirection: 'row' },
  centered: { justifyContent: 'center' },
  tile: { borderRadius: 12, overflow: 'hidden', backgroundColor: colors.mediumDarkGrey },
  shade: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { width: '70%', height: '70%' },
});

import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import type { ImageSource } from '@/core/images';
import { Image } from '../Image';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { BaseText } from '../typography';

/** What the slider draws by itself. */
export type Slide = { title?: ReactNode; description?: string; image?: ImageSource };

export type SliderHandle = {
  scrollTo(index: number): void;
  scrollNext(): void;
  canScrollNext(): boolean;
};

/** As near as this, a slide counts as arrived. */
const CLOSE = 0.1;

type ScrollProps = Omit<ComponentProps<typeof Animated.ScrollView>, 'ref' | 'style' | 'children'>;

type SliderProps<S> = ScrollProps & {
  ref?: Ref<SliderHandle>;
  slides: (S & Slide)[];
  /** In place of title, description and image. */
  renderSlide?: (slide: S, index: number) => ReactNode;
  slideStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Of the slides that aren't shown. */
  indicatorWidth?: number;
  indicatorInactiveColor?: string;
};

/** Slides as wide as the screen, to swipe through. Their pictures fade into each other. */
export function Slider<S extends object>({
  ref,
  slides,
  renderSlide,
  slideStyle,
  style,
  indicatorWidth,
  indicatorInactiveColor = 'rgba(255, 255, 255, 0.1)',
  ...scroll
}: SliderProps<S>) {
  const view = useAnimatedRef<Animated.ScrollView>();
  const position = useSharedValue(0);
  const scrolled = useAnimatedScrollHandler(({ contentOffset }) => {
    position.set(contentOffset.x / SCREEN_WIDTH);
  });

  useImperativeHandle(ref, () => {
    const scrollTo = (index: number) =>
      view.current?.scrollTo({ x: index * SCREEN_WIDTH, animated: true });
    return {
      scrollTo,
      // While a slide is still coming, it is the next one.
      scrollNext: () => scrollTo(Math.floor(position.get() + CLOSE) + 1),
      canScrollNext: () => position.get() + CLOSE < slides.length - 1,
    };
  }, [slides.length, position, view]);

  return (
    <View testID="slider" style={style}>
      {!renderSlide &&
        slides.map(
          ({ image }, index) =>
            // biome-ignore lint/suspicious/noArrayIndexKey: a slide is known by its place.
            image && <SlideImage key={index} {...{ image, index, position }} />,
        )}
      {!renderSlide && slides.some(({ image }) => image) && (
        <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)']} style={styles.shade} />
      )}
      <Animated.ScrollView
        // The arrow keys move the slides too.
        tabIndex={slides.length > 1 ? 0 : -1}
        nestedScrollEnabled
        {...scroll}
        ref={view}
        testID="slider.ScrollView"
        horizontal
        pagingEnabled
        alwaysBounceHorizontal={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={scrolled}
        style={styles.pages}
      >
        {slides.map((slide, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide is known by its place.
          <View key={index} testID="slide" style={[styles.slide, slideStyle]}>
            {renderSlide ? renderSlide(slide, index) : <SlideText {...slide} />}
          </View>
        ))}
      </Animated.ScrollView>
      {slides.length > 1 && (
        <View testID="slider.Footer" aria-hidden style={styles.footer}>
          {slides.map((_, index) => (
            <Indicator
              // biome-ignore lint/suspicious/noArrayIndexKey: a slide is known by its place.
              key={index}
              index={index}
              position={position}
              base={indicatorWidth || 9}
              inactiveColor={indicatorInactiveColor}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/** 0 on the first slide, 0.5 halfway to the second. */
type Position = { index: number; position: SharedValue<number> };

/** Comes in over the pictures before it during the second half of the way, and stays. */
function SlideImage({ image, index, position }: Position & { image: ImageSource }) {
  const fade = useAnimatedStyle(() => ({
    opacity:
      index === 0
        ? 1
        : interpolate(position.get(), [index - 0.5, index], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View testID="slideImage" style={[StyleSheet.absoluteFill, fade]}>
      <Image source={image} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const SlideText = ({ title, description }: Slide) => (
  <>
    {title && <BaseText style={styles.title}>{title}</BaseText>}
    {description && <BaseText style={styles.description}>{description}</BaseText>}
  </>
);

const WIDEST = 36;

function Indicator({
  index,
  position,
  base,
  inactiveColor,
}: Position & { base: number; inactiveColor: string }) {
  const activeColor = hexWithOpacity(useTheme().accentColor, 1);
  const look = useAnimatedStyle(() => {
    const nearness = Math.max(0, 1 - Math.abs(position.get() - index));
    return {
      width: Math.max(base, base + (WIDEST - base) * nearness),
      backgroundColor: interpolateColor(nearness, [0, 1], [inactiveColor, activeColor]),
    };
  });
  return <Animated.View style={[styles.indicator, look]} />;
}

const styles = StyleSheet.create({
  // The texts are white, whatever the picture.
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '60%' },
  pages: { outlineOffset: -4 },
  slide: {
    width: SCREEN_WIDTH,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 40,
  },
  title: {
    maxWidth: '90%',
    color: 'white',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(40),
    textAlign: 'center',
  },
  description: {
    maxWidth: '80%',
    marginTop: 10,
    color: 'white',
    fontSize: ResponsiveSize(16),
    lineHeight: ResponsiveSize(24),
    textAlign: 'center',
  },
  footer: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingBottom: spacing.screenPadding,
    pointerEvents: 'none',
  },
  indicator: { height: 9, marginHorizontal: 4, borderRadius: 9 },
});

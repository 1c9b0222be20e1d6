import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '@/core/colors';
import type { Brand } from '@/domain/entities';
import { Image } from '../Image';
import { fonts, SCREEN_WIDTH } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { BaseText } from '../typography';
import { useIsInView } from '../useIsInView';
import { cycleArray, partsToDraw, planDrift, type Span } from './brandStrip';

type TileDimensions = {
  tileWidth: number;
  tileHeight: number;
  /** The space between two tiles. */
  tileMargin: number;
  tileRadius: number;
};

const standard: TileDimensions = { tileWidth: 110, tileHeight: 110, tileMargin: 10, tileRadius: 4 };

type BrandCarouselProps = ViewProps & {
  brands: Brand[];
  /** How many tiles one run of the strip has; the brands repeat until there are enough. */
  minImageCount?: number;
  /** From right to left becomes from left to right. */
  inverted?: boolean;
  /** Milliseconds a tile. A run takes a minute at least. */
  speed?: number;
  /** Always onwards, instead of back and forth. */
  loop?: boolean;
  tileDimensions?: TileDimensions;
};

/** Restaurants that drift by, to show how many there are. Decoration: touches pass through it. */
export function BrandCarousel({
  brands,
  minImageCount = 12,
  inverted = false,
  speed = 5000,
  loop = false,
  tileDimensions = standard,
  style,
  ...view
}: BrandCarouselProps) {
  const { tileWidth, tileHeight, tileMargin } = tileDimensions;
  const [width, setWidth] = useState(0);
  const isInView = useIsInView();
  const offset = useSharedValue(0);

  // Callers hand in a new list of the same brands at each drawing; the strip goes on through that.
  const names = brands.map(({ slug }) => slug).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stand for the brands.
  const tiles = useMemo(() => {
    const run = cycleArray(brands, minImageCount);
    return loop ? [...run, ...run] : run;
  }, [names, minImageCount, loop]);

  const drift = planDrift({
    count: minImageCount,
    tileCount: tiles.length,
    pitch: tileWidth + tileMargin,
    tileWidth,
    width: Math.min(width, SCREEN_WIDTH),
    speed,
    loop,
  });
  const distance = inverted ? drift.distance : -drift.distance;
  const isMoving = width > 0 && isInView && distance !== 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other brands start from the beginning.
  useEffect(() => {
    offset.set(0);
    if (!isMoving) return;
    const sweep = withTiming(distance, { duration: drift.duration, easing: Easing.linear });
    offset.set(withRepeat(sweep, -1, !loop));
    return () => cancelAnimation(offset);
  }, [tiles, isMoving, distance, drift.duration, loop, offset]);

  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <View
      aria-hidden
      {...view}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.frame, { height: tileHeight }, style]}
    >
      <Animated.View
        style={[
          styles.strip,
          { height: tileHeight },
          inverted && styles.inverted,
          tiles.length <= 3 && styles.centered,
          motion,
        ]}
      >
        <TilesInView tiles={tiles} dimensions={tileDimensions} offset={offset} />
      </Animated.View>
    </View>
  );
}

type TilesInViewProps = { tiles: Brand[]; dimensions: TileDimensions; offset: SharedValue<number> };

/** A strip can hold thousands of tiles, so most of them aren't drawn. */
function TilesInView({ tiles, dimensions, offset }: TilesInViewProps) {
  const pitch = dimensions.tileWidth + dimensions.tileMargin;
  const [passed, setPassed] = useState(0);
  useAnimatedReaction(
    () => Math.floor(Math.abs(offset.get()) / pitch),
    (count, before) => {
      if (count !== before) scheduleOnRN(setPassed, count);
    },
  );
  const { head, gap, inView } = partsToDraw(passed, Math.ceil(SCREEN_WIDTH / pitch));
  const draw = ([start, end]: Span) =>
    tiles.slice(start, end).map((brand, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a brand can stand on the strip several times.
      <BrandTile key={start + index} brand={brand} dimensions={dimensions} />
    ));
  return [...draw(head), <View key="gap" style={{ width: gap * pitch }} />, ...draw(inView)];
}

type BrandTileProps = { brand: Brand; dimensions: TileDimensions };

const BrandTile = memo(function BrandTile({ brand, dimensions }: BrandTileProps) {
  const { header, logo, name } = brand;
  const box = {
    width: dimensions.tileWidth,
    height: dimensions.tileHeight,
    marginHorizontal: dimensions.tileMargin / 2,
    borderRadius: dimensions.tileRadius,
  };
  return (
    <View style={[styles.tile, box]}>
      <Image source={header} priority="low" style={StyleSheet.absoluteFill} />
      {(logo.dark || name) && (
        <View style={styles.shade}>
          {logo.dark ? (
            <Image source={logo.dark} contentFit="contain" style={styles.logo} />
          ) : (
            <BaseText numberOfLines={2} adjustsFontSizeToFit center style={styles.name}>
              {name}
            </BaseText>
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { marginBottom: 5, overflow: 'hidden', pointerEvents: 'none' },
  strip: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 2.5 },
  inverted: { flexDirection: 'row-reverse' },
  centered: { justifyContent: 'center' },
  // The white name of a brand without a picture needs a dark ground.
  tile: { flexShrink: 0, overflow: 'hidden', backgroundColor: colors.mediumDarkGrey },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  logo: { width: 60, height: 60 },
  name: {
    paddingHorizontal: 6,
    color: 'white',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(15),
  },
});

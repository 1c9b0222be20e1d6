/*
 * Holds the decorative pieces of the sales pages: a drawn headline, a picture banner with the
 * number of locations, and a pill button with its label. The headline and the banner take the same
 * credit-back rate as a prop, so a page should hand one value to both. The pill and its label are
 * separate, so that a caller can put other things beside the text.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Text } from 'react-native-svg';
import table from '@/assets/images/universal/table.png';
import { universalLocationsLabel } from '@/domain/labels';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText, type TextProps } from '@/ui/typography';

type Rate = { creditBack: number };

/** The headline, underlined by hand. */
export function StylisedInto({ creditBack }: Rate) {
  // The drawing gets its colours from the theme as plain values, since SVG text and paths take a
  // fill or a stroke and not the colour names that the typography components accept.
  const { fontColor, yellow } = useTheme();
  // SVG text doesn't wrap, so the headline is split by hand into two lines with their own
  // positions. A much longer first line would run out of the 369-unit view box.
  const [first, second] = [`Unlock ${creditBack}% back`, 'on every visit.'];
  // Sizes here are in view box units and shrink with the drawing. On a screen 400 wide the drawing
  // is 320 by 112, the scale is 320 / 369, about 0.87, and the 40-unit font comes out near 35.
  const type = { fontFamily: fonts.regular, fontSize: 40, letterSpacing: 0.5, fill: fontColor };
  // The wrapper is a single accessible element whose label joins both lines, so a screen reader
  // reads one heading and not two pieces of a drawing.
  return (
    <View accessible role="heading" aria-label={`${first} ${second}`} style={styles.headline}>
      <Svg width={0.8 * SCREEN_WIDTH} height={0.28 * SCREEN_WIDTH} viewBox="0 0 369 126">
        <Text x={20.01} y={37} {...type}>
          {first}
        </Text>
        <Text x={49.93} y={85} {...type}>
          {second}
        </Text>
        <Path
          d="M104 108C160 98 240 96 304 101C250 102 196 107 158 117"
          fill="none"
          stroke={yellow}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

/** At how many places the rate holds. */
export const LocationBanner = ({ creditBack }: Rate) => (
  <View style={styles.banner}>
    <Image source={table} style={StyleSheet.absoluteFill} />
    <BaseText color="white" style={styles.rate}>{`${creditBack}% back at all`}</BaseText>
    <BaseText color="white" style={styles.count}>{`${universalLocationsLabel()}+`}</BaseText>
    <InfoText color="yellow" style={styles.places}>
      RESTAURANTS, BARS AND CAFÉS
    </InfoText>
  </View>
);

/** A pill to press, over a picture. */
export const HeaderBadge = ({ style, ...touchable }: ComponentProps<typeof Touchable>) => (
  <Touchable accessibilityRole="button" {...touchable} style={[styles.badge, style]} />
);

/**
 * The colour stands before the spread, so a caller can replace it. The style stands after it and
 * is merged, so a caller's style adds to the base one.
 */
export const HeaderBadgeLabel = ({ style, ...text }: TextProps) => (
  <BaseText color="accentColor" {...text} style={[styles.badgeLabel, style]} />
);

/**
 * The banner's height follows from its width: 390 wide gives about 322. Its hidden overflow clips
 * the picture, which fills it absolutely, to the rounded top corners.
 */
const styles = StyleSheet.create({
  headline: { alignSelf: 'center', marginTop: 50 },
  banner: {
    width: '100%',
    aspectRatio: 1.21,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 50,
    paddingBottom: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
  },
  rate: {
    marginBottom: 8,
    fontFamily: fonts.regular,
    fontSize: ResponsiveSize(34),
    lineHeight: ResponsiveSize(48),
  },
  count: { fontFamily: fonts.bold, fontSize: 79, lineHeight: 84 },
  places: { fontFamily: fonts.extrabold, lineHeight: 18, letterSpacing: 2 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    marginTop: 24,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.19)',
    borderRadius: 40,
    backgroundColor: 'rgba(0, 0, 0, 0.85)',
  },
  badgeLabel: {
    marginTop: 2,
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(13),
    lineHeight: ResponsiveSize(13),
  },
});

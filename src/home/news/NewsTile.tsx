/*
 * Lays out a news tile: a logo, and beside it a header, a description and up to two subtexts.
 * NewsTile picks the form from the stack's context, while the two named forms fix it; both lead to
 * Tile, which draws into a TileFrame. The default form starts out transparent: LineCounter reports
 * how many lines the description takes, the count goes into state and on to Description, and then
 * the row fades in. The new form is visible from the start.
 */
import { isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { colors } from '@/core/colors';
import type { ImageSource, ThemedImage } from '@/core/images';
import { FittedLine } from '@/ui/FittedLine';
import { Image } from '@/ui/Image';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, type TextProps } from '@/ui/typography';
import { GradientBackground } from '../newsTiles/GradientBackground';
import { Description, LineCounter } from './Description';
import {
  CLOSE_BUTTON,
  getStackTileHeight,
  IS_NARROW,
  type NewsFeedVariant,
  STACK_TILE_HEIGHT,
  STACK_TILE_WIDTH,
  useNewsFeedVariant,
} from './stackLayout';
import { TileFrame } from './TileFrame';

type NewsTileProps = ViewProps & {
  /**
   * An element is drawn as it is and has to bring its own size, for which logoBox is exported. An
   * image is fitted into that box.
   */
  logo?: ReactElement | ImageSource | ThemedImage;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Takes the title's place. */
  headerPill?: string;
  headerPillStyle?: StyleProp<ViewStyle>;
  description?: ReactNode;
  /** A size in it holds however long the description is. */
  descriptionStyle?: StyleProp<TextStyle>;
  /**
   * A string gets the standard look of NewsTileSubtext; an element is drawn unchanged. The same
   * split holds for secondarySubtext.
   */
  subtext?: string | ReactElement;
  secondarySubtext?: string | ReactElement;
  /**
   * Has an effect only on a string: an element in secondarySubtext does not receive it.
   */
  secondarySubtextStyle?: StyleProp<TextStyle>;
  background?: ImageSource;
  renderTexturedBackground?: boolean;
  /** A tile with a background has no border, unless this is false. */
  hideBorder?: boolean;
};

/** A logo beside a few lines, in the form of the stack that it lies in. */
export const NewsTile = (props: NewsTileProps) =>
  useNewsFeedVariant() === 'newExplore' ? (
    <NewExploreNewsTile {...props} />
  ) : (
    <DefaultNewsTile {...props} />
  );

export const DefaultNewsTile = (props: NewsTileProps) => <Tile {...props} variant="default" />;

/**
 * The texture is switched off after the spread, so a caller cannot turn it on for this form.
 */
export const NewExploreNewsTile = (props: NewsTileProps) => (
  <Tile {...props} variant="newExplore" renderTexturedBackground={false} />
);

/**
 * The remaining view props go to TileFrame, whose style is therefore the one a caller passes. Of
 * headerPill and title one is shown: even an empty pill string replaces the title, as the test is
 * for undefined.
 */
function Tile({
  variant,
  logo,
  title,
  titleStyle,
  headerPill,
  headerPillStyle,
  description,
  descriptionStyle,
  subtext,
  secondarySubtext,
  secondarySubtextStyle,
  background,
  renderTexturedBackground = true,
  hideBorder = background !== undefined,
  ...view
}: NewsTileProps & { variant: NewsFeedVariant }) {
  const { accentColor } = useTheme();
  // Undefined until LineCounter has reported. Once there is a count LineCounter is unmounted, so
  // the description is measured once for each mounted tile.
  const [lines, setLines] = useState<number>();
  // The default form shows once its description has found its size.
  const opacity = variant === 'newExplore' || lines ? 1 : 0;
  const fade = useAnimatedStyle(() => ({
    opacity: withDelay(5, withTiming(opacity, { duration: 100 })),
  }));
  // Shared by Description and LineCounter, because the count only fits if both set the same text
  // in the same style and variant.
  const text = { variant, style: descriptionStyle, children: description };

  return (
    <TileFrame {...view} variant={variant} hideBorder={hideBorder}>
      {renderTexturedBackground && <Texture />}
      {background && <Image source={background} style={StyleSheet.absoluteFill} />}
      <Animated.View style={[styles.row, variant === 'newExplore' && styles.inset, fade]}>
        <View style={styles.logo}>
          {isElement(logo) ? logo : <Image source={logo} contentFit="contain" style={logoBox} />}
        </View>
        <View style={[styles.texts, { width: STACK_TILE_WIDTH - getStackTileHeight(variant) }]}>
          {headerPill === undefined ? (
            <FittedLine
              fontSize={ResponsiveSize(14)}
              style={[styles.header, { color: accentColor }, titleStyle]}
              containerStyle={styles.besideButton}
            >
              {title}
            </FittedLine>
          ) : (
            <View style={[styles.pill, headerPillStyle]}>
              <Heading color={colors.white} numberOfLines={1} style={styles.header}>
                {headerPill}
              </Heading>
            </View>
          )}
          <View style={styles.besideButton}>
            <Description {...text} lines={lines} />
            {lines === undefined && <LineCounter {...text} onCount={setLines} />}
          </View>
          {isElement(subtext) ? subtext : !!subtext && <NewsTileSubtext>{subtext}</NewsTileSubtext>}
          {isElement(secondarySubtext)
            ? secondarySubtext
            : !!secondarySubtext && (
                <NewsTileSecondarySubtext style={secondarySubtextStyle}>
                  {secondarySubtext}
                </NewsTileSecondarySubtext>
              )}
        </View>
      </Animated.View>
    </TileFrame>
  );
}

/**
 * Tells a ready element from a string or an image source, which Tile still has to wrap.
 */
const isElement = (part: NewsTileProps['logo' | 'subtext']): part is ReactElement =>
  isValidElement(part);

/**
 * Uses the default height, since the new form has no texture. With 10 above it, the height less 20
 * leaves 10 below as well.
 */
const Texture = () => (
  <View style={styles.texture}>
    <GradientBackground width={STACK_TILE_WIDTH / 2} height={STACK_TILE_HEIGHT - 20} />
  </View>
);

/**
 * The spread follows numberOfLines, so a caller may allow more or fewer lines than two. The style
 * is merged, with the caller's values last.
 */
export const NewsTileSubtext = ({ style, ...text }: TextProps) => (
  <InfoText numberOfLines={2} {...text} style={[styles.subtext, style]} />
);

/**
 * The colour is a default too: one in the passed props replaces it.
 */
export const NewsTileSecondarySubtext = (text: TextProps) => (
  <NewsTileSubtext color="secondaryTextColor" {...text} />
);

/** The size of a logo that fills its box. */
export const logoBox = { width: 70, height: 70 };

/**
 * Stands on both sides of the logo, so besideButton below has to subtract it twice.
 */
const LOGO_MARGIN = IS_NARROW ? 10 : 20;

/**
 * The limit of besideButton keeps header and description from running under the close button. A
 * tile 370 wide on a phone that is not narrow leaves 370 - 70 - 2 * 20 - 30 - 15 = 215. The pill
 * and the subtexts are not held to it.
 */
const styles = StyleSheet.create({
  texture: {
    position: 'absolute',
    top: 10,
    left: 10,
    opacity: 0.65,
    transform: [{ rotate: '180deg' }],
  },
  row: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  inset: { paddingVertical: 16 },
  logo: {
    ...logoBox,
    marginHorizontal: LOGO_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { gap: 2 },
  besideButton: {
    maxWidth:
      STACK_TILE_WIDTH - logoBox.width - 2 * LOGO_MARGIN - CLOSE_BUTTON.size - CLOSE_BUTTON.inset,
  },
  header: { fontFamily: fonts.bold, fontSize: ResponsiveSize(14), lineHeight: ResponsiveSize(17) },
  pill: {
    alignSelf: 'flex-start',
    marginBottom: 2,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: colors.borderBlue,
  },
  subtext: { lineHeight: ResponsiveSize(18) },
});

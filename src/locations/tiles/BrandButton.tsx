/*
 * Draws a brand as a pressable row with a thumbnail, a title line and up to three lines of text,
 * plus a placeholder of the same shape. The outer component keeps the newest press action in a ref
 * and hands the rest to a memoized row, whose comparison ignores which action it has. The two
 * depend on each other: without the ref, a row that skips a render would run an outdated action.
 * The text components are exported so that callers can style their own content alike.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import type { Brand } from '@/domain/entities';
import { Skeleton } from '@/ui/feedback/Skeleton';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useSimpleThemeType } from '@/ui/theme/themeType';
import { BaseText, ExtraBold, Heading, InfoText, type TextProps } from '@/ui/typography';

type BrandButtonProps = {
  brand?: Brand;
  /** The brand's name, unless the row stands for one of its locations. */
  title?: string;
  /** Behind the title, such as a distance. */
  proximity?: string;
  titleBadge?: ReactNode;
  /** Up to three lines below the title. */
  description?: ReactNode;
  features?: ReactNode;
  info?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  showChevron?: boolean;
  /** The logo alone, without the picture behind it. */
  hideBackground?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
};

/** The row for a brand or one of its locations. */
export function BrandButton({ onPress, ...row }: BrandButtonProps) {
  // The row isn't rendered again for a new action, yet a press must run the new one.
  const latest = useLatest(onPress);
  // The wrapper is passed only if there is an action, because the row takes its presence to mean
  // that it is a button. The action itself is looked up at the time of the press.
  return <Row {...row} onPress={onPress && (() => latest.current?.())} />;
}

const Row = memo(function Row({
  brand,
  title = brand?.name,
  proximity,
  titleBadge,
  description,
  features,
  info,
  showChevron,
  hideBackground = false,
  style,
  testID = 'BrandButton',
  accessibilityLabel = title,
  accessible = false,
  ...press
}: BrandButtonProps) {
  // The hook comes before the early return, so that the order of hooks stays the same when a brand
  // arrives later.
  const { fontColor } = useTheme();
  if (!brand) return null;
  return (
    <Touchable
      // Without an action it is a part of whatever is around it, which may be a button itself.
      {...(press.onPress
        ? { accessibilityRole: 'button', accessibilityLabel }
        : { disabled: true })}
      {...{ testID, accessible, ...press }}
      style={[styles.row, style]}
    >
      <Thumbnail brand={brand} hideBackground={hideBackground} />
      <View style={styles.fields}>
        <View style={styles.titleRow}>
          <Heading numberOfLines={1} style={styles.title}>
            {title}
          </Heading>
          {proximity && (
            <BaseText color="secondaryTextColor" style={styles.proximity}>
              {proximity}
            </BaseText>
          )}
          {titleBadge}
        </View>
        <Line content={description} Text={BrandDescription} />
        <Line content={features} Text={BrandFeature} />
        <Line content={info} Text={BrandInfo} />
      </View>
      {showChevron && <ChevronRightIcon height={10} fill={fontColor} />}
    </Touchable>
  );
}, looksTheSame);

/** A new press action or another record of the same brand doesn't change the look. */
function looksTheSame(former: BrandButtonProps, next: BrandButtonProps): boolean {
  // The names of both sides are needed: a badge that is present in only one of the two would
  // otherwise go unnoticed. The values are compared by identity, so a caller that builds a new
  // element on each render gets the row drawn again each time.
  const names = new Set([
    ...Object.keys(former),
    ...Object.keys(next),
  ] as (keyof BrandButtonProps)[]);
  // These two are compared in their own way: the action by whether there is one, the brand by its
  // id.
  names.delete('onPress');
  names.delete('brand');
  return (
    former.brand?.id === next.brand?.id &&
    !former.onPress === !next.onPress &&
    [...names].every((name) => former[name] === next[name])
  );
}

/** Stands for a row that is still loading. */
export function BrandButtonPlaceholder({ animated }: { animated?: boolean }) {
  // Only an explicit false stops the animation; when the prop is left out, undefined leaves the
  // choice to the skeleton. The bars are 18, 14 and 14 high, 46 of the thumbnail's 64 points, and
  // the space left over is spread between them.
  const { tileAction } = useTheme();
  return (
    <View style={styles.row}>
      <View style={[styles.thumbnail, { backgroundColor: tileAction }]} />
      <Skeleton
        isLoading
        animationType={animated === false ? 'none' : undefined}
        containerStyle={styles.bones}
        layout={[
          { key: 'line1', width: '100%', height: 18 },
          { key: 'line2', width: '100%', height: 14 },
          { key: 'line', width: '50%', height: 14 },
        ]}
      />
    </View>
  );
}

type ThumbnailProps = { brand: Brand; hideBackground: boolean };

function Thumbnail({ brand, hideBackground }: ThumbnailProps) {
  const { tileAccent } = useTheme();
  const themeType = useSimpleThemeType();
  // Over the picture and its dark veil the logo for the dark theme is used in either theme. On the
  // plain tile it follows the theme. A brand without the logo in question shows its name instead.
  const logo = hideBackground ? brand.logo[themeType] : brand.logo.dark;
  return (
    <View style={[styles.thumbnail, { backgroundColor: tileAccent }]}>
      {!hideBackground && (
        <>
          <Image source={brand.thumbnail} style={StyleSheet.absoluteFill} />
          <View style={styles.veil} />
        </>
      )}
      {logo ? (
        <Image source={logo} contentFit="contain" style={styles.logo} />
      ) : (
        <ExtraBold style={styles.name}>{brand.name}</ExtraBold>
      )}
    </View>
  );
}

type LineProps = { content: ReactNode; Text: (props: TextProps) => ReactNode };

/**
 * A string gets the text style of its line, while an element goes into a plain view with the same
 * margins and has to bring its own text component. False and an empty string take no space, so
 * callers can pass the result of a condition.
 */
function Line({ content, Text }: LineProps) {
  if (!content) return null;
  return typeof content === 'string' ? (
    <Text>{content}</Text>
  ) : (
    <View style={styles.element}>{content}</View>
  );
}

/**
 * Called once per style when the module loads. Calling it during a render would make a new
 * component type each time, and React would mount the text anew. The caller's props and style come
 * last and win.
 */
const brandText = (own?: object) => (text: TextProps) => (
  <InfoText color="secondaryTextColor" {...text} style={[own, text.style]} />
);

const line = { marginTop: 4, marginLeft: 12 };

export const BrandButtonText = brandText();
export const BrandDescription = brandText({ ...line, maxWidth: '85%' });
export const BrandFeature = brandText({ ...line, maxWidth: '90%' });
export const BrandTagText = (text: TextProps) => <InfoText opacity={0.9} {...text} />;
/**
 * Stays on one line and shrinks its font to fit, where the other lines may wrap.
 */
export const BrandInfo = ({ style, ...text }: TextProps) => (
  <InfoText
    color="secondaryTextColor"
    numberOfLines={1}
    adjustsFontSizeToFit
    {...text}
    style={[styles.info, style]}
  />
);

/**
 * In the title row only the title may shrink, so a long name is cut short while the distance stays
 * whole.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  thumbnail: {
    width: 64,
    height: 64,
    borderRadius: 10,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  logo: { width: 52, height: 52 },
  name: { marginHorizontal: 8, color: 'white', fontSize: ResponsiveSize(8), textAlign: 'center' },
  fields: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  bones: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between', marginLeft: 10 },
  titleRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    paddingLeft: 12,
  },
  title: { flexShrink: 1, marginRight: 8 },
  proximity: { flexShrink: 0, marginLeft: 14, marginTop: 4, textAlign: 'right' },
  element: { flexShrink: 1, alignSelf: 'stretch', ...line },
  info: { ...line, fontSize: ResponsiveSize(13) },
});

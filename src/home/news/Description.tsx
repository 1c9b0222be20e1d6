import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { SectionTitle } from '@/ui/typography';
import { IS_NARROW, type NewsFeedVariant } from './stackLayout';

type DescriptionProps = {
  variant: NewsFeedVariant;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** `byLines` starts with one line. The `first` size holds until the lines are counted. */
const sizes = {
  default: { first: 22, byLines: [24, 20], smallest: 18, duration: 5 },
  newExplore: { first: 18, byLines: [20, 17], smallest: 15, duration: 100 },
};

const SCALE = IS_NARROW ? 0.85 : 1;
const LINE_HEIGHT_RATIO = Platform.OS === 'android' ? 1.3 : 1.35;

/** The main text of a news tile: the longer it is, the smaller. */
export function Description(props: DescriptionProps & { lines?: number }) {
  const { variant, lines, style, children } = props;
  const { first, byLines, smallest, duration } = sizes[variant];
  const own = StyleSheet.flatten(style);
  const adapted = lines === undefined ? first : (byLines[lines - 1] ?? smallest);
  // An animated value would win over the caller's, wherever it stands among the styles.
  const fontSize = own?.fontSize ?? adapted * SCALE;
  const lineHeight = own?.lineHeight ?? fontSize * LINE_HEIGHT_RATIO;

  const size = useAnimatedStyle(() => ({
    fontSize: withTiming(fontSize, { duration }),
    lineHeight: withTiming(lineHeight, { duration }),
  }));
  return (
    <SectionTitle numberOfLines={2} style={[style, size]}>
      {children}
    </SectionTitle>
  );
}

const COUNTED_LINE = 30;

/** Lays the description out unseen and uncut. A browser tells only a text's height, not its lines. */
export function LineCounter(props: DescriptionProps & { onCount: (lines: number) => void }) {
  const { variant, style, children, onCount } = props;
  // At the largest size: else a text could count as one line and then be drawn on two.
  const fontSize = Math.max(...sizes[variant].byLines) * SCALE;
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent: { layout } }) => {
        // Under another screen a browser lays nothing out. It reports again when the tile shows.
        if (layout.width > 0) onCount(Math.round(layout.height / COUNTED_LINE));
      }}
      style={styles.unseen}
    >
      <SectionTitle style={[{ fontSize }, style, styles.counted]}>{children}</SectionTitle>
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0 },
  counted: { lineHeight: COUNTED_LINE },
});

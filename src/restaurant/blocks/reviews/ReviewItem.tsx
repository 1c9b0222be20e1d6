/*
 * Renders a review, or its placeholder, in the same card with a quote mark on top. Sharing the
 * card keeps width, padding and border alike while the reviews load.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { icon } from '@/ui/icons/drawing';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import type { LocationReview } from './reviewsQuery';

/**
 * Only the text of the review is shown. `expanded` widens the card to the screen less its side
 * padding.
 */
export const ReviewItem = ({ text, expanded }: LocationReview & { expanded?: boolean }) => (
  <Card expanded={expanded}>
    <BaseText style={styles.text}>{text}</BaseText>
  </Card>
);

export const ReviewItemPlaceholder = () => (
  <Card>
    <Skeleton layout={bars} containerStyle={styles.bars} />
  </Card>
);

function Card({ expanded, children }: { expanded?: boolean; children: ReactNode }) {
  const { type, tileColor, borderColor, accentColor } = useTheme();
  const backgroundColor = type === 'light' ? tileColor : '#28212D';
  // The expanded style comes after the card's, so its width wins.
  return (
    <View style={[styles.card, expanded && styles.expanded, { backgroundColor, borderColor }]}>
      <QuoteMarkIcon fill={accentColor} />
      {children}
    </View>
  );
}

/**
 * One mark, shifted by where it starts; the icon joins two of them 11 apart into a pair.
 */
const mark = (left: number) =>
  `M${left} 10.5c0-4.6 2.4-8.2 6.6-10l1 1.7c-2.3 1.2-3.6 2.7-4 4.6a4.3 4.3 0 1 1-3.6 3.7z`;

const QuoteMarkIcon = icon({ size: [21, 16], solid: mark(0.5) + mark(11.5) });

const bar = { height: 12, borderRadius: 2 };
/**
 * Four bars of 12 with three gaps of 3 make 57. The minimum height of 60 rounds that up to three
 * lines of review text at 20 each.
 */
const bars: Bone[] = [bar, bar, bar, { ...bar, width: '75%' }];

// On a narrow phone the next card still peeks in.
const WIDTH = Math.min(300, SCREEN_WIDTH - 56);

/**
 * On a screen 320 wide a card measures 320 - 56 = 264; from 356 on it stays at 300.
 */
const styles = StyleSheet.create({
  card: { gap: 10, width: WIDTH, padding: spacing.screenPadding, borderWidth: 1, borderRadius: 12 },
  expanded: { width: SCREEN_WIDTH - 2 * spacing.screenPadding },
  text: { fontSize: 14, lineHeight: 20 },
  bars: { gap: 3, minHeight: 60 },
});

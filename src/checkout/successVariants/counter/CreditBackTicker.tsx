/*
 * Draws an amount as a row of digit wheels that turn from the start value to the end value. When
 * start isn't below end, the tile shows the end amount as still text. Wheels owns one shared
 * progress from 0 to 1; each SlotDigit derives its scroll from it, and LeadingDigitWrapper whether
 * its place is visible, so the columns stay in step without timers of their own. The digits are
 * laid out as strips beforehand, and the animation just moves and fades them.
 */
import { Fragment, memo, type ReactNode, useEffect, useMemo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { money } from '@/core/money';
import { universalLocationsLabel } from '@/domain/labels';
import { fonts, useTheme } from '@/ui/theme';
import { BaseText, InfoText, Label } from '@/ui/typography';
import { getDigitPositions, settlesAt, wheelCells } from './digitWheels';

/**
 * Glyphs, windows and the scroll offset share this height. If one differed, a wheel would come to
 * rest between two digits.
 */
const DIGIT_HEIGHT = 48;

type CreditBackTickerProps = ViewProps & {
  /** Dollars, like the end value and the balance. */
  startValue?: number;
  endValue: number;
  /**
   * Shown only when it's above the end value: 12 after earning 5 appears, 5 after earning 5
   * doesn't.
   */
  newBalance?: number;
  duration?: number;
  delay?: number;
  label?: string;
  subLabel?: string;
};

/** Counts an amount up like a slot machine, once. */
export const CreditBackTicker = memo(function CreditBackTicker({
  startValue = 0,
  endValue,
  newBalance,
  duration = 2000,
  delay = 0,
  label = 'Cash Back Earned',
  subLabel = `Spend at ${universalLocationsLabel()}+ locations`,
  style,
  ...view
}: CreditBackTickerProps) {
  const { type, tileAccent, fontColor } = useTheme();
  const start = money(startValue).value;
  const end = money(endValue);
  const balance = money(newBalance);
  const backgroundColor = type === 'light' ? tileAccent : colors.midnightDark;

  return (
    <View
      accessibilityRole="text"
      accessibilityLabel={`${end.format()} ${label}`}
      accessible
      {...view}
      style={[styles.tile, { backgroundColor }, style]}
    >
      {start < end.value ? (
        <Wheels start={start} end={end.value} delay={delay} duration={duration} />
      ) : (
        <Glyph text={end.format()} />
      )}
      <Label mt={6} style={styles.label}>
        {label}
      </Label>
      <InfoText mt={4} color="secondaryTextColor">
        {subLabel}
      </InfoText>
      {balance.value > end.value && (
        <>
          <View style={[styles.divider, { backgroundColor: fontColor }]} />
          <InfoText mt={12} color="secondaryTextColor">
            New Balance: {balance.format()}
          </InfoText>
        </>
      )}
    </View>
  );
});

type WheelsProps = { start: number; end: number; delay: number; duration: number };

function Wheels({ start, end, delay, duration }: WheelsProps) {
  const progress = useSharedValue(0);
  const columns = useMemo(() => getDigitPositions(end, start), [end, start]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other values don't start the count anew.
  useEffect(() => {
    // The easing rushes ahead and then creeps: with a duration of 2000 ms, progress passes 0.85
    // after about 630 ms, when the first column stops, and the last column turns until the end.
    progress.set(withDelay(delay, withTiming(1, { duration, easing: Easing.out(Easing.poly(5)) })));
    return () => cancelAnimation(progress);
  }, []);

  // Hidden from screen readers, since the tile's label already gives the final amount.
  return (
    <View aria-hidden style={styles.row}>
      <Glyph text="$" />
      {columns.map(({ placeValue, startScroll, totalDistance, isLeading, commaAfter }, index) => {
        const finishAt = settlesAt(index, columns.length);
        // The comma goes with the digit on its left, so it stays blank for as long as that digit
        // does.
        const wheel = (
          <>
            <SlotDigit {...{ progress, startScroll, totalDistance, finishAt }} />
            {commaAfter && <Glyph text="," />}
          </>
        );
        // The place value is parsed from 1e-1, which is the same number as 0.1, so the strict
        // comparison that sets the point holds.
        return (
          <Fragment key={placeValue}>
            {placeValue === 0.1 && <Glyph text="." />}
            {isLeading ? (
              <LeadingDigitWrapper {...{ progress, placeValue }} startValue={start} endValue={end}>
                {wheel}
              </LeadingDigitWrapper>
            ) : (
              wheel
            )}
          </Fragment>
        );
      })}
    </View>
  );
}

type SlotDigitProps = {
  progress: SharedValue<number>;
  startScroll: number;
  totalDistance: number;
  finishAt: number;
};

const SlotDigit = memo(function SlotDigit(props: SlotDigitProps) {
  const { progress, startScroll, totalDistance, finishAt } = props;
  const cells = wheelCells(startScroll, totalDistance);
  // One less than the cells, so that the strip rests on its last one: 13 cells scroll by 12
  // heights, or 576. A single cell doesn't move.
  const scrollRange = cells.length - 1;
  // The wheel arrives when progress reaches finishAt, and the cap holds it there while later
  // columns go on. With 0.85 it's halfway at 0.425.
  const turning = useAnimatedStyle(() => ({
    transform: [
      { translateY: -Math.min(progress.get() / finishAt, 1) * scrollRange * DIGIT_HEIGHT },
    ],
  }));
  return (
    <View style={styles.window}>
      <Animated.View style={turning}>
        {cells.map((digit, cell) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a digit passes many times.
          <Glyph key={cell} text={digit} />
        ))}
      </Animated.View>
    </View>
  );
});

type LeadingDigitWrapperProps = {
  progress: SharedValue<number>;
  startValue: number;
  endValue: number;
  placeValue: number;
  children: ReactNode;
};

/** Keeps a place blank until the count has reached it. */
function LeadingDigitWrapper(props: LeadingDigitWrapperProps) {
  const { progress, startValue, endValue, placeValue, children } = props;
  // Reckoned back from the end, so that progress 1 gives exactly the end value and no rounding can
  // keep a place blank. From 0 to 12.34 the tens appear once progress reaches about 0.81.
  const isReached = useDerivedValue(
    () => endValue - (endValue - startValue) * (1 - progress.get()) >= placeValue,
  );
  // Follows the boolean and not progress, so the fade starts when it flips and isn't begun anew on
  // each frame.
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(isReached.get() ? 1 : 0, { duration: 200 }),
  }));
  return <Animated.View style={[styles.row, fading]}>{children}</Animated.View>;
}

const Glyph = ({ text }: { text: string | number }) => (
  <BaseText center color="teal" style={styles.glyph}>
    {text}
  </BaseText>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    padding: 16,
    borderWidth: 2,
    borderColor: colors.teal,
    borderRadius: 16,
  },
  row: { flexDirection: 'row', height: DIGIT_HEIGHT },
  window: { width: 24, height: DIGIT_HEIGHT, overflow: 'hidden' },
  glyph: { height: DIGIT_HEIGHT, fontFamily: fonts.bold, fontSize: 36, lineHeight: DIGIT_HEIGHT },
  label: { fontFamily: fonts.bold },
  divider: { alignSelf: 'stretch', height: 1, marginTop: 12, opacity: 0.12 },
});

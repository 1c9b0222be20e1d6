/*
 * Shows the price levels as markers on a track and lets the user choose one unbroken stretch of
 * them. The parent holds the levels; rangeOf turns them into a lowest and a highest step, from
 * which the markers and the coloured track are drawn. A press goes through computeNextRange, and
 * the resulting levels go to the parent.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CheckAverage } from '@/store/records/catalog';
import { Filter, useOptionColors } from '@/ui/fields/OptionFilter';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Bold, Label } from '@/ui/typography';
import { computeNextRange, priceSteps, rangeOf } from './priceChoice';

type PriceRangeFilterProps = {
  selectedPrice?: CheckAverage[];
  onSelectPrice: (levels: CheckAverage[]) => void;
  /**
   * Without it, or with an empty text, the line about the balance is left out.
   */
  balanceFormatted?: string;
};

/** The price levels as steps on a track, of which a stretch is chosen. */
export const PriceRangeFilter = memo(
  ({ selectedPrice = [], onSelectPrice, balanceFormatted }: PriceRangeFilterProps) => {
    const { separatorColor, secondaryTextColor, tileColor } = useTheme();
    const { chosen } = useOptionColors();
    const idle = { borderColor: secondaryTextColor, backgroundColor: tileColor };
    // With nothing chosen, -1 for both ends matches no step, as steps count from 0, and low < high
    // fails, so no coloured track appears either.
    const [low, high] = rangeOf(selectedPrice) ?? [-1, -1];

    return (
      <View style={styles.section}>
        <Filter.Title title="Price - Average Bill Amount" />
        {balanceFormatted && (
          <Label style={styles.balance}>
            You have <Bold color="gold">{balanceFormatted}</Bold> in Savora cash ready to enjoy!
          </Label>
        )}
        <View style={styles.steps}>
          <Track from={0} to={priceSteps.length - 1} color={separatorColor} />
          {low < high && <Track from={low} to={high} color={chosen.backgroundColor} />}
          {priceSteps.map(({ label }, step) => {
            // Steps in a gap are marked too: 'very_low' and 'high' give the range 0 to 3, so '$10'
            // and '$25' look chosen as well.
            const isSelected = low <= step && step <= high;
            return (
              <View key={label} style={styles.place}>
                <Touchable
                  accessibilityRole="button"
                  accessibilityLabel={`${label} price filter`}
                  accessibilityState={{ selected: isSelected }}
                  aria-pressed={isSelected}
                  hitSlop={12}
                  style={styles.step}
                  onPress={() => onSelectPrice(computeNextRange(selectedPrice, step))}
                >
                  <Filter.Text isSelected={isSelected}>{label}</Filter.Text>
                  <View style={[styles.marker, isSelected ? chosen : idle]} />
                </Touchable>
              </View>
            );
          })}
        </View>
      </View>
    );
  },
);

/**
 * Each step takes an equal share of the row, 20% with five steps, and its marker sits in the
 * middle of that share. A track from step 1 to step 3 thus starts at 1.5 × 20 = 30% from the left
 * and ends (5 - 3 - 0.5) × 20 = 30% from the right.
 */
const STEP_PERCENT = 100 / priceSteps.length;

/** From the middle of one step's marker to that of another. */
const Track = ({ from, to, color }: { from: number; to: number; color: string }) => (
  <View
    style={[
      styles.track,
      {
        left: `${(from + 0.5) * STEP_PERCENT}%`,
        right: `${(priceSteps.length - to - 0.5) * STEP_PERCENT}%`,
        backgroundColor: color,
      },
    ]}
  />
);

/**
 * The track lies (24 - 4) / 2 = 10 above the bottom, which centres it on the markers. That holds
 * only while the marker is the lowest thing in a step.
 */
const MARKER = 24;
const TRACK = 4;

const styles = StyleSheet.create({
  section: { marginHorizontal: spacing.screenPadding },
  balance: { lineHeight: 20 },
  steps: { flexDirection: 'row', marginTop: 36 },
  place: { flex: 1, alignItems: 'center' },
  step: { alignItems: 'center', gap: 12, minWidth: 44 },
  marker: { width: MARKER, height: MARKER, borderWidth: 2, borderRadius: MARKER / 2 },
  track: { position: 'absolute', bottom: (MARKER - TRACK) / 2, height: TRACK },
});

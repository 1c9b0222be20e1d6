/*
 * Shows the days as round buttons in a row that scrolls sideways, with the chosen one widened to
 * hold a short name. The parent owns the value: a press only reports its day, and the new value
 * coming back starts the widening. That changes the width of the content, upon which the row
 * scrolls to its end if a late day is chosen.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { type DayId, daysOfWeek } from '@/domain/hours/weekdays';
import { capitalize } from '@/domain/labels';
import { Filter, useOptionColors } from '@/ui/fields/OptionFilter';
import { onceMounted } from '@/ui/onceMounted';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { PillContent } from './PillContent';

const shortNames: Record<DayId, string> = {
  MONDAY: 'Mon',
  TUESDAY: 'Tues',
  WEDNESDAY: 'Wed',
  THURSDAY: 'Thur',
  FRIDAY: 'Fri',
  SATURDAY: 'Sat',
  SUNDAY: 'Sun',
};

/**
 * Pressing the chosen day reports it once more; it is never unset from here.
 */
type DaySelectorProps = { value?: DayId; onChangeValue: (day: DayId) => void };

export function DaySelector({ value, onChangeValue }: DaySelectorProps) {
  const row = useRef<ScrollView>(null);
  // Widened, one of the last days would reach beyond the screen.
  const showChosenDay = () => {
    // Only the last three days need this. It hangs on the content's size because the row has to be
    // laid out before its end is known.
    if (value && daysOfWeek.slice(-3).includes(value))
      onceMounted(() => row.current?.scrollToEnd({ animated: false }));
  };

  return (
    <>
      <View style={styles.title}>
        <Filter.Title title="Day" />
      </View>
      <ScrollView
        ref={row}
        onContentSizeChange={showChosenDay}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.days}
      >
        {daysOfWeek.map((day) => (
          <DayButton
            key={day}
            day={day}
            isSelected={day === value}
            onPress={() => onChangeValue(day)}
          />
        ))}
      </ScrollView>
    </>
  );
}

const SIZE = 42;
/**
 * Seven days with one chosen take 6 × 42 + 80 = 332, and 392 with six gaps of 10, before the
 * padding at the sides. A narrower screen has to scroll.
 */
const CHOSEN_WIDTH = 80;
const widening = { duration: 180, easing: Easing.linear };

type DayButtonProps = { day: DayId; isSelected: boolean; onPress: () => void };

/**
 * An idle button shows one letter, which Tuesday shares with Thursday and Saturday with Sunday, so
 * the accessibility label carries the full name.
 */
function DayButton({ day, isSelected, onPress }: DayButtonProps) {
  const { idle, chosen } = useOptionColors();
  // Animates between 42 and 80 whenever isSelected changes. The colours switch at once.
  const width = useAnimatedStyle(() => ({
    width: withTiming(isSelected ? CHOSEN_WIDTH : SIZE, widening),
  }));
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={capitalize(day)}
      accessibilityState={{ selected: isSelected }}
      aria-pressed={isSelected}
      onPress={onPress}
    >
      <Animated.View style={[styles.day, isSelected ? chosen : idle, width]}>
        <PillContent label={isSelected ? shortNames[day] : day.charAt(0)} isSelected={isSelected} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: spacing.screenPadding },
  row: { flexGrow: 0 },
  days: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 12,
  },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    height: SIZE,
    borderWidth: 1,
    borderRadius: SIZE / 2,
  },
});

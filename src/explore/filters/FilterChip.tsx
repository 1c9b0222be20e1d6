import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronDownIcon } from '@/ui/icons/arrows';
import { CrossIcon } from '@/ui/icons/marks';
import { FilterIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import { isToggleFilter } from './exploreFilterModel';
import { type Chip, trailingLabel } from './filterChips';

export const CHIP_HEIGHT = 32;

type FilterChipProps = {
  chip: Chip;
  onPress: () => void;
  /** Of the small button at the end of an active chip that has a sheet. */
  onTrailingPress: () => void;
  onLayout?: () => void;
  ref?: Ref<View>;
};

export function FilterChip({ chip, onPress, onTrailingPress, onLayout, ref }: FilterChipProps) {
  const { key, label, isActive } = chip;
  const { ground, color } = useChipColors(isActive);
  const isToggle = isToggleFilter(key);
  // A button can't stand inside another, so the small one lies over the chip's end.
  return (
    <View ref={ref} collapsable={false} onLayout={onLayout}>
      <Touchable
        testID="filterButton"
        accessibilityRole="button"
        accessibilityLabel={`${label} filter`}
        {...(isToggle && toggleState(isActive))}
        hitSlop={10}
        onPress={onPress}
        style={[styles.chip, ground, !isToggle && styles.withTrailing]}
      >
        <BaseText color={color} numberOfLines={1} style={styles.label}>
          {label}
        </BaseText>
      </Touchable>
      {!isToggle && (
        <Touchable
          testID="resetFilterButton"
          accessibilityRole="button"
          accessibilityLabel={trailingLabel(chip)}
          disabled={!isActive}
          hitSlop={{ top: 8, right: 8, bottom: 8 }}
          onPress={onTrailingPress}
          style={[styles.trailing, !isActive && styles.untouchable]}
        >
          {isActive && key !== 'sort' ? (
            <CrossIcon testID="crossIcon" width={8} height={8} fill={color} />
          ) : (
            <ChevronDownIcon testID="chevronIcon" width={8} height={8} fill={color} />
          )}
        </Touchable>
      )}
    </View>
  );
}

/** Browsers know a button that stays pressed, phones one that is selected. */
const toggleState = (isOn: boolean) => ({
  'aria-pressed': isOn,
  accessibilityState: { selected: isOn },
});

export function AllFiltersButton({
  isActive,
  onPress,
}: {
  isActive: boolean;
  onPress: () => void;
}) {
  const { ground, color } = useChipColors(isActive);
  return (
    <Touchable
      testID="filterButton"
      accessibilityRole="button"
      accessibilityLabel="Manage map filters"
      hitSlop={10}
      onPress={onPress}
      style={[styles.chip, styles.round, ground]}
    >
      <FilterIcon testID="filterIcon" fill={color} />
    </Touchable>
  );
}

function useChipColors(isActive: boolean) {
  const theme = useTheme();
  const { primaryActionColor, primaryActionTextColor, fontColor } = theme;
  if (isActive)
    return {
      ground: { backgroundColor: primaryActionColor, borderColor: primaryActionColor },
      color: primaryActionTextColor,
    };
  const ground =
    theme.type === 'light'
      ? { backgroundColor: theme.white, borderColor: theme.borderColor }
      : { backgroundColor: '#272A36', borderColor: theme.mediumDarkGrey };
  return { ground, color: fontColor };
}

const styles = StyleSheet.create({
  chip: {
    height: CHIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: CHIP_HEIGHT / 2,
    // The bar cuts off what stands out.
    outlineOffset: -2,
  },
  round: { width: CHIP_HEIGHT, paddingHorizontal: 0 },
  withTrailing: { paddingRight: 32 },
  label: { fontFamily: fonts.semibold, fontSize: 14, lineHeight: 18 },
  trailing: {
    position: 'absolute',
    right: 0,
    width: 32,
    height: CHIP_HEIGHT,
    justifyContent: 'center',
    paddingLeft: 8,
    borderRadius: CHIP_HEIGHT / 2,
    outlineOffset: -2,
  },
  untouchable: { pointerEvents: 'none' },
});

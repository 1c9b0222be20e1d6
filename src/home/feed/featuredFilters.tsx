/*
 * Draws a sideways scrolling row of pills as a radio group. It keeps no state: the caller says
 * which value is chosen, and a press only hands the pill's type back. The look changes when the
 * caller renders again with the new value. Whoever combines row, pill and label by hand must give
 * pill and label the same `active`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';

/** The pills of the featured rail, of which one is active. */
export const FeaturedFilterRow = (row: ScrollViewProps) => (
  <ScrollView
    horizontal
    nestedScrollEnabled
    showsHorizontalScrollIndicator={false}
    accessibilityRole="radiogroup"
    {...row}
    style={[styles.row, row.style]}
    contentContainerStyle={[styles.pills, row.contentContainerStyle]}
  />
);

type PillProps = Omit<ComponentProps<typeof Touchable>, 'onPress'> & {
  active: boolean;
  onPress: () => void;
};

export function FeaturedFilterPill({ active, style, ...touchable }: PillProps) {
  const { type, primaryActionColor, tileAction, borderColor } = useTheme();
  // The border is 1 wide in both states and only its color changes, so choosing a pill does not
  // alter its size.
  const look = active
    ? { backgroundColor: primaryActionColor, borderColor: primaryActionColor }
    : { backgroundColor: tileAction, borderColor: type === 'light' ? borderColor : 'transparent' };
  // The caller's props follow the defaults and win over them. `style` is the exception: it is
  // merged, and coming last it can replace single values of the look.
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ selected: active }}
      aria-checked={active}
      {...pressedBySpace(touchable.onPress)}
      {...touchable}
      style={[styles.pill, look, style]}
    />
  );
}

export const FeaturedFilterLabel = (props: { active: boolean; children: ReactNode }) => (
  <BaseText
    numberOfLines={1}
    color={props.active ? 'primaryActionTextColor' : 'fontColor'}
    style={styles.label}
  >
    {props.children}
  </BaseText>
);

type FilterPillsProps<Type> = ScrollViewProps & {
  filters: { type: Type; label: string }[];
  value: Type;
  onPress: (type: Type) => void;
};

/** A row of pills, of which one is chosen. */
export function FilterPills<Type extends string>(props: FilterPillsProps<Type>) {
  // `type` is also the React key, so it must be unique within `filters`.
  const { filters, value, onPress, ...row } = props;
  return (
    <FeaturedFilterRow {...row}>
      {filters.map(({ type, label }) => (
        <FeaturedFilterPill key={type} active={type === value} onPress={() => onPress(type)}>
          <FeaturedFilterLabel active={type === value}>{label}</FeaturedFilterLabel>
        </FeaturedFilterPill>
      ))}
    </FeaturedFilterRow>
  );
}

/**
 * The radius of 18 is half the height of 36, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  pills: { gap: 6, paddingHorizontal: spacing.screenPadding },
  pill: {
    justifyContent: 'center',
    height: 36,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
  },
  label: { fontSize: 14, lineHeight: 16 },
});

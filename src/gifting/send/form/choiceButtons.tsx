import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/core/colors';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, type TextProps } from '@/ui/typography';

type ChoiceProps = ComponentProps<typeof Touchable> & { active: boolean };

/** One of two choices that stand side by side. */
export function CheckButton({ active, children, ...touchable }: ChoiceProps) {
  const { borderColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      {...touchable}
      style={[styles.half, { backgroundColor: active ? colors.borderBlue : borderColor }]}
    >
      <Label center color={active ? 'white' : 'fontColor'} style={active && styles.bold}>
        {children}
      </Label>
    </Touchable>
  );
}

export const GiftOptionRow = (row: ViewProps) => (
  <View accessibilityRole="radiogroup" {...row} style={styles.row} />
);

export function GiftOptionButton({
  active,
  hasInsufficientFunds = false,
  ...touchable
}: ChoiceProps & { hasInsufficientFunds?: boolean }) {
  const theme = useTheme();
  const restingBorder = theme.type === 'light' ? theme.borderColor : theme.tileAction;
  const look = {
    backgroundColor: active ? colors.borderBlue : theme.tileAction,
    borderColor: active ? colors.borderBlue : hasInsufficientFunds ? colors.red : restingBorder,
    borderWidth: hasInsufficientFunds ? 2 : 1,
  };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      {...touchable}
      style={[styles.option, look]}
    />
  );
}

export const GiftOptionButtonText = ({ active, ...text }: TextProps & { active: boolean }) => (
  <Label
    center
    numberOfLines={1}
    adjustsFontSizeToFit
    color={active ? 'white' : 'fontColor'}
    {...text}
    style={styles.optionText}
  />
);

const styles = StyleSheet.create({
  half: { width: '49%', padding: 20, borderRadius: 6 },
  bold: { fontFamily: fonts.bold },
  row: { flexDirection: 'row', marginHorizontal: -4 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 48,
    marginHorizontal: 4,
    borderRadius: 8,
  },
  optionText: { flexShrink: 1, fontFamily: fonts.bold, lineHeight: ResponsiveSize(17) },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getInlineFlag } from '@/store/features';
import { Touchable } from '@/ui/Touchable';
import { fonts, type Theme, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, type TextProps } from '@/ui/typography';

type Look = { active?: boolean; disabled?: boolean };

export const OptionButtonRow = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.row, style]} />
);

/** One of a row of choices. */
export function OptionButton({
  active,
  style,
  ...touchable
}: Look & ComponentProps<typeof Touchable>) {
  const theme = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      // A browser knows a button as pressed, a phone as selected.
      accessibilityState={{ selected: active }}
      aria-pressed={Boolean(active)}
      activeOpacity={0.9}
      {...touchable}
      style={[styles.button, colorsOf(theme, { active, disabled: touchable.disabled }), style]}
    />
  );
}

function colorsOf(theme: Theme, { active, disabled }: Look) {
  const isLight = theme.type === 'light';
  const border = {
    borderWidth: isLight || disabled ? 1 : 0,
    borderColor: isLight ? theme.borderColor : theme.midnightLighter,
  };
  if (disabled)
    return { ...border, backgroundColor: isLight ? theme.lightGrey : theme.midnightDark };
  if (active) return { ...border, backgroundColor: theme.borderBlue };
  const isWhite = isLight && getInlineFlag('enable_new_checkout_flow', false, 'treatment').active;
  return { ...border, backgroundColor: isWhite ? theme.white : theme.tileAction };
}

export const OptionButtonText = ({ active, disabled, style, ...text }: Look & TextProps) => (
  <Label
    center
    adjustsFontSizeToFit
    numberOfLines={1}
    color={disabled ? 'placeholderColor' : active ? 'white' : 'fontColor'}
    {...text}
    style={[styles.text, style]}
  />
);

export const CustomOptionText = ({ style, ...text }: Look & TextProps) => (
  <OptionButtonText {...text} style={[styles.custom, style]} />
);

const styles = StyleSheet.create({
  // The outer buttons line up with the field above.
  row: { flexDirection: 'row', marginTop: 8, marginHorizontal: -1 },
  button: { flex: 1, height: 56, justifyContent: 'center', marginHorizontal: 2, borderRadius: 4 },
  text: { marginTop: 4, fontFamily: fonts.bold },
  custom: { fontSize: ResponsiveSize(14), lineHeight: ResponsiveSize(15) },
});

import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ArrowIcon, ThickArrowIcon } from '../icons';
import { Touchable } from '../Touchable';
import { fonts, spacing, useTheme } from '../theme';
import { BaseText } from '../typography';

type BackButtonProps = ComponentProps<typeof Touchable> & { label?: string; labelColor?: string };

/** A dark pill that stands out from a picture or a map. */
export const BackButton = ({ label, labelColor = '#fff', style, ...pill }: BackButtonProps) => (
  <Touchable
    testID="BackButton"
    accessibilityRole="button"
    accessibilityLabel={label ?? 'Back'}
    activeOpacity={0.7}
    {...pill}
    style={[styles.pill, style]}
  >
    <ArrowIcon fill={labelColor} />
    {label && <BaseText style={[styles.label, { color: labelColor }]}>{label}</BaseText>}
  </Touchable>
);

type ArrowBackButtonProps = {
  onPress: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

export function ArrowBackButton({ onPress, color, style }: ArrowBackButtonProps) {
  const { fontColor } = useTheme();
  return (
    <Touchable
      testID="BackButton"
      accessibilityRole="button"
      accessibilityLabel="Back"
      onPress={onPress}
      style={[styles.arrow, style]}
    >
      <ThickArrowIcon fill={color ?? fontColor} />
    </Touchable>
  );
}

/** Stays at the top left while the screen moves beneath it. */
export function StickyBackButton({ style, ...button }: BackButtonProps) {
  const { insets } = useTheme();
  return (
    <BackButton
      {...button}
      testID="stickyBackButton"
      accessibilityRole="button"
      style={[styles.sticky, { top: insets.top + 16 }, style]}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    height: 48,
    minWidth: 48,
    paddingHorizontal: 16,
    borderRadius: 45,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  label: { marginLeft: 8, fontFamily: fonts.bold, fontSize: 15 },
  arrow: { alignSelf: 'flex-start', height: 48, minWidth: 48, justifyContent: 'center' },
  sticky: { position: 'absolute', left: spacing.screenPadding },
});

import type { ComponentProps } from 'react';
import { Pressable, type PressableProps, StyleSheet, View, type ViewProps } from 'react-native';
import { Button, type ButtonProps } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { CrossIcon } from '../icons/marks';
import { Touchable } from '../Touchable';
import { fonts, spacing, useTheme } from '../theme';
import { BlockTitle, Heading, Label, type TextProps } from '../typography';
import type { AlertAction } from './alertConfig';

/** The pieces of the alert's card, for other modals that look like it. */

/** Covers all of its parent. Without an `onPress` it only keeps touches from what lies beneath. */
export const AlertBackground = ({ onPress, ...pressable }: PressableProps) => (
  <Pressable
    {...(onPress
      ? { accessibilityRole: 'button', accessibilityLabel: 'Dismiss alert' }
      : { accessible: false, 'aria-hidden': true, tabIndex: -1 })}
    {...pressable}
    onPress={onPress}
    style={styles.background}
  />
);

export const AlertTitle = ({ style, ...text }: TextProps) => (
  <BlockTitle accessibilityRole="text" {...text} style={[styles.title, style]} />
);

export const AlertBody = ({ style, ...text }: TextProps) => (
  <Label
    accessibilityRole="text"
    color="secondaryTextColor"
    {...text}
    style={[styles.body, style]}
  />
);

export const AlertButtons = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.buttons, style]} />
);

/** Closes the card, from its upper right corner. */
export const AlertCross = (press: { onPress: () => void; testID?: string }) => (
  <IconButton {...press} accessibilityLabel="Close" size={14} hitSlop={5} style={styles.cross}>
    <CrossIcon fill={useTheme().fontColor} />
  </IconButton>
);

type AlertButtonProps = ButtonProps & { look?: AlertAction['style']; textColor?: string };

export function AlertButton({ look, textColor, style, textStyle, ...button }: AlertButtonProps) {
  const theme = useTheme();
  const [fill, labelColor] = {
    normal: [theme.primaryActionColor, theme.primaryActionTextColor],
    destructive: [theme.red, theme.white],
    cancel: [theme.tileAccent, theme.fontColor],
    ghost: ['transparent', theme.fontColor],
  }[look ?? 'cancel'];
  const hasBorder = !look || look === 'cancel';
  return (
    <Button
      color={fill}
      {...button}
      style={[
        styles.button,
        hasBorder && { borderWidth: 1, borderColor: theme.borderColor },
        style,
      ]}
      textStyle={[
        { color: textColor ?? labelColor, fontFamily: look ? fonts.bold : fonts.medium },
        textStyle,
      ]}
    />
  );
}

/** Holds buttons side by side at the lower edge of the card. */
export function AlertActions({ style, ...view }: ViewProps) {
  const { borderColor } = useTheme();
  return <View {...view} style={[styles.actions, { borderColor }, style]} />;
}

type SideButtonStyle = 'normal' | 'destructive' | 'cancel';

type AlertDismissButtonProps = Omit<ComponentProps<typeof Touchable>, 'style'> & {
  style?: SideButtonStyle;
  color?: string;
};

export function AlertDismissButton({
  style = 'cancel',
  color,
  ...button
}: AlertDismissButtonProps) {
  const { red, accentColor, tileColor } = useTheme();
  const own = { destructive: red, normal: accentColor, cancel: tileColor }[style];
  return (
    <Touchable
      accessibilityRole="button"
      {...button}
      style={[styles.sideButton, { backgroundColor: color ?? own }]}
    />
  );
}

type AlertDismissTextProps = Omit<TextProps, 'style'> & { style?: SideButtonStyle };

export function AlertDismissText({ style = 'cancel', ...text }: AlertDismissTextProps) {
  const { accentTextColor, white, fontColor } = useTheme();
  const color = { normal: accentTextColor, destructive: white, cancel: fontColor }[style];
  return <Heading center {...text} style={{ color }} />;
}

const styles = StyleSheet.create({
  background: StyleSheet.absoluteFill,
  title: {
    fontFamily: fonts.extrabold,
    lineHeight: 32,
    marginBottom: 12,
    paddingHorizontal: 12,
    textAlign: 'center',
  },
  body: {
    lineHeight: 24,
    marginBottom: 8,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 8,
    textAlign: 'center',
  },
  buttons: { width: '100%', alignItems: 'center', marginTop: 'auto', marginBottom: 24 },
  button: { minHeight: 55, minWidth: '80%', maxWidth: '92%', marginTop: spacing.screenPadding },
  cross: { position: 'absolute', top: 20, right: 20 },
  actions: { flexDirection: 'row', marginTop: 'auto', borderTopWidth: 1 },
  sideButton: { flex: 1, height: 72, alignItems: 'center', justifyContent: 'center' },
});

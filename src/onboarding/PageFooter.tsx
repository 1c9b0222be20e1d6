import { StyleSheet, View, type ViewProps } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { spacing, useTheme } from '@/ui/theme';

/** The buttons at the foot of a page, clear of the phone's lower edge. */
export function PageFooter({ style, ...view }: ViewProps) {
  const paddingBottom = Math.max(useTheme().insets.bottom, spacing.screenPadding);
  return <View {...view} style={[styles.footer, { paddingBottom }, style]} />;
}

export const NextButton = (button: ButtonProps) => (
  <Button testID="NextButton" rounded label="Next" {...button} />
);

const styles = StyleSheet.create({
  footer: {
    gap: spacing.small,
    paddingTop: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
});

/*
 * Provides the bottom bar of a sales page and a round back button to put in it. The bar is taken
 * out of the layout flow, so the page has to leave room for it at the end of its content.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/core/colors';
import { Button } from '@/ui/buttons/Button';
import { ReturnIcon } from '@/ui/icons';
import { darkTheme, useTheme } from '@/ui/theme';

/** The bar that floats over the lower edge of a dark sales page. */
export function SalesFooter({ style, ...view }: ViewProps) {
  // At least 10 is kept where the device reports no inset: 0 gives 14, while an inset of 34 gives
  // 38.
  const paddingBottom = Math.max(useTheme().insets.bottom, 10) + 4;
  // The caller's style comes last and can override even the computed padding.
  return <View {...view} style={[styles.footer, { paddingBottom }, style]} />;
}

export const ReturnButton = ({ onPress }: { onPress: () => void }) => (
  <Button
    circular
    accessibilityLabel="Go back"
    color="midnightDark"
    icon={<ReturnIcon />}
    onPress={onPress}
    style={styles.return}
  />
);

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    gap: 16,
    minHeight: 90,
    paddingTop: 15,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: darkTheme.borderColor,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.midnightLight,
    boxShadow: '0 -4px 12px rgba(0, 0, 0, 0.2)',
  },
  return: { alignSelf: 'center', width: 54, height: 54 },
});

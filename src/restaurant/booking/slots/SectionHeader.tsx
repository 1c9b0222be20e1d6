import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, Label } from '@/ui/typography';

export const SectionHeader = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.header}>
    <Heading accessibilityRole="header">{title}</Heading>
    {children}
  </View>
);

/** The month or the time, beside its heading. It opens the calendar. */
export function PickerButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityHint="Opens a calendar"
      onPress={onPress}
      style={styles.button}
    >
      <Label style={styles.label}>{label}</Label>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    marginTop: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: spacing.tiny, height: 44 },
  label: { fontFamily: fonts.semibold },
});

import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { spacing, useTheme } from '@/ui/theme';

/** One block of the receipt. */
export function ReceiptTile({ style, ...view }: ViewProps) {
  const { type, tileColor, borderColor } = useTheme();
  const outline = type === 'light' ? borderColor : tileColor;
  return (
    <View
      {...view}
      style={[styles.tile, { backgroundColor: tileColor, borderColor: outline }, style]}
    />
  );
}

type ReceiptRowProps = ViewProps & {
  /** An amount or a button. It keeps its size, and the texts beside it wrap. */
  end?: ReactNode;
};

export const ReceiptRow = ({ end, children, ...view }: ReceiptRowProps) => (
  <View {...view} style={styles.row}>
    <View style={styles.texts}>{children}</View>
    {end}
  </View>
);

const styles = StyleSheet.create({
  tile: { gap: spacing.medium, padding: spacing.screenPadding, borderWidth: 1, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 6 },
});

// Rows as bullets on one vertical line.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { useTheme } from '@/ui/theme';

const CELL = 16;
const LINE = 2;

export function JoinedList({ children }: { children?: ReactNode }) {
  const { type, fontColor } = useTheme();
  const backgroundColor = hexWithOpacity(fontColor, type === 'light' ? 0.1 : 0.35);
  return (
    <View style={styles.list}>
      <View style={[styles.line, { backgroundColor }]} />
      {children}
    </View>
  );
}

export const JoinedListRow = ({ isLast, children }: { isLast?: boolean; children?: ReactNode }) => (
  <View style={[styles.row, !isLast && styles.spaced]}>{children}</View>
);

/** Stands first in a row of a tile, and hides the line behind it. */
export function JoinBullet() {
  const { type, fontColor, tileColor } = useTheme();
  const backgroundColor = hexWithOpacity(fontColor, type === 'light' ? 0.35 : 0.55);
  return (
    <View style={[styles.cell, { backgroundColor: tileColor }]}>
      <View style={[styles.dot, { backgroundColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 16, paddingLeft: CELL },
  line: { position: 'absolute', top: 0, bottom: 0, left: (CELL - LINE) / 2, width: LINE },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  spaced: { marginBottom: 16 },
  cell: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    width: CELL,
    marginLeft: -CELL,
  },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { spacing, useTheme } from '@/ui/theme';
import { useRuleColor } from '../useRuleColor';

const pills = Array.from(
  { length: 6 },
  (): Bone => ({ width: '25%', height: 38, borderRadius: 19 }),
);

/** In percent. Further down the lines grow longer. */
const lineWidths = () =>
  Array.from({ length: 15 }, (_, index) => 50 + index + Math.random() * (50 - index));

export function LocationMenuListSkeleton({ stickyHeader = true }: { stickyHeader?: boolean }) {
  const { tileColor } = useTheme();
  const borderColor = useRuleColor();
  const [widths] = useState(lineWidths);
  const items = widths.map((width): Bone => {
    const lines: Bone[] = [
      { width: '70%', height: 20, borderRadius: 10 },
      { width: `${width}%`, height: 14, borderRadius: 7 },
    ];
    return { ...styles.item, borderColor, children: [{ width: '70%', gap: 10, children: lines }] };
  });

  return (
    <View aria-hidden style={[styles.list, { backgroundColor: tileColor }]}>
      {stickyHeader && <Skeleton containerStyle={styles.pills} layout={pills} />}
      <Skeleton containerStyle={styles.items} layout={items} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  pills: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 15,
    marginBottom: 25,
    paddingLeft: spacing.screenPadding,
  },
  items: { gap: 10, paddingHorizontal: spacing.screenPadding },
  item: { paddingBottom: 10, borderBottomWidth: 1 },
});

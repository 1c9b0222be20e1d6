/*
 * Draws a title row that is one button, so the cross is just a picture. The caller's `onPress`
 * reaches `Touchable` through the spread props and has to do the closing.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CrossIcon } from '../icons/marks';
import { Touchable } from '../Touchable';
import { useTheme } from '../theme';
import { BlockTitle } from '../typography';

type ClosingHeaderProps = ComponentProps<typeof Touchable> & { title: string };

/** A screen's title and a cross. A press anywhere on the row closes the screen. */
export function ClosingHeader({ title, style, ...touchable }: ClosingHeaderProps) {
  const { fontColor } = useTheme();
  // The spread follows the role and label, so a caller can replace either.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Close ${title} screen`}
      {...touchable}
      style={[styles.row, style]}
    >
      <BlockTitle style={styles.title}>{title}</BlockTitle>
      <CrossIcon width={18} height={18} fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingRight: 4 },
  title: { flex: 1 },
});

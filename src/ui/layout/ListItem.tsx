import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../feedback/Spinner';
import { ChevronRightIcon } from '../icons/arrows';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { Label } from '../typography';
import { Seperator } from './separators';

type ListItemProps = {
  icon?: ReactNode;
  title: string;
  onPress: () => unknown;
  /** A line follows the row. */
  separator?: boolean;
  /** What the row was pressed for is under way, and it takes no other press. */
  loading?: boolean;
};

/** A row of a card that leads somewhere. */
export function ListItem({ icon, title, onPress, separator, loading }: ListItemProps) {
  const { fontColor } = useTheme();
  return (
    <View>
      <Touchable
        accessibilityRole="button"
        aria-busy={loading}
        onPress={() => !loading && onPress()}
        style={styles.row}
      >
        {icon}
        <Label style={styles.title}>{title}</Label>
        {loading ? (
          <Spinner size={28} color={fontColor} />
        ) : (
          <ChevronRightIcon width={12} height={12} fill={fontColor} />
        )}
      </Touchable>
      {separator && <Seperator />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 66,
    paddingHorizontal: spacing.screenPadding,
    // The card cuts off what stands out.
    outlineOffset: -4,
    borderRadius: 16,
  },
  title: { flex: 1 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTabBarHeight } from '@/shell/tabBar';
import { Button } from '@/ui/buttons/Button';
import { spacing, useTheme } from '@/ui/theme';
import { OrderSheetStickyFooter } from '../order/orderPortals';

type ItemFooterProps = {
  visible: boolean;
  label: string;
  onPress: () => void;
  minHeight?: number;
  /** Left of the button. */
  children?: ReactNode;
};

/** A bar with the page's action. It stays at the screen's lower edge while the sheet moves. */
export function ItemFooter({ visible, label, onPress, minHeight, children }: ItemFooterProps) {
  const { tileColor, separatorColor, insets } = useTheme();
  const bar = {
    height: useTabBarHeight(),
    minHeight,
    // The system's own buttons may lie there.
    paddingBottom: insets.bottom,
    backgroundColor: tileColor,
    borderTopColor: separatorColor,
  };
  return (
    <OrderSheetStickyFooter visible={visible}>
      <View style={[styles.bar, bar]}>
        {children}
        <Button rounded label={label} onPress={onPress} style={styles.button} />
      </View>
    </OrderSheetStickyFooter>
  );
}

/** For the page's scroll view: it ends above the bar, which would else cover a focused row. */
export const useRoomAboveFooter = () => ({
  style: { marginBottom: useTabBarHeight() },
  contentContainerStyle: styles.content,
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: spacing.screenPadding,
    borderTopWidth: 1,
  },
  button: { flex: 1 },
  content: { paddingBottom: 24 },
});

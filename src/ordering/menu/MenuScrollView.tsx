import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, useContext } from 'react';
import { Keyboard, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { SCREEN_HEIGHT } from '@/ui/theme';
import { sheetFocus } from '../order/sheetFocus';

type MenuFrame = { isActive: boolean; header?: ReactNode; pinned?: ReactNode };

/** The list hands its scroll view nothing but rows. What stands above them comes this way. */
export const MenuFrameContext = createContext<MenuFrame>({ isActive: false });

/** The scroll view of the menu's list: a header, a bar that stays at the top, and then the rows. */
export function MenuScrollView({ children, ...scroll }: ScrollViewProps) {
  const { isActive, header, pinned } = useContext(MenuFrameContext);
  return (
    <BottomSheetScrollView {...scroll} focusHook={sheetFocus(isActive)} stickyHeaderIndices={[1]}>
      <View>{header}</View>
      <View>{pinned}</View>
      <View onTouchStart={Keyboard.dismiss} style={styles.rows}>
        {children}
      </View>
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  // The search field stays at the top however few rows it finds, and the last row clears the button.
  rows: { minHeight: SCREEN_HEIGHT - 140, paddingBottom: 130 },
});

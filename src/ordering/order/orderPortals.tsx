// Through these a page, which stands inside the sheet, draws behind the sheet and over it.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { Portal, PortalHost } from '@/ui/portal';

const BACKGROUND = 'OnlineOrderContent';
const FOOTER = 'OnlineOrderFooter';

/** Belongs above the map, and below the back button, the title bar and the sheet. */
export const OrderBackgroundHost = () => <PortalHost name={BACKGROUND} />;

/** Belongs above everything else on the screen. It ends where the phone's keyboard begins. */
export function OrderFooterHost() {
  const keyboardHeight = useKeyboardHeight();
  const keyboard = useAnimatedStyle(() => ({ height: -keyboardHeight.get() }));
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouchable]}>
      <View style={[styles.footers, styles.untouchable]}>
        <PortalHost name={FOOTER} />
      </View>
      <Animated.View style={keyboard} />
    </View>
  );
}

export const OrderBackgroundPortal = ({ children }: { children?: ReactNode }) => (
  <Portal hostName={BACKGROUND}>{children}</Portal>
);

type FooterProps = { visible: boolean; children?: ReactNode };

export const OrderSheetStickyFooter = ({ visible, children }: FooterProps) =>
  visible ? <Portal hostName={FOOTER}>{children}</Portal> : null;

const styles = StyleSheet.create({
  footers: { flex: 1 },
  // But for the footers in it.
  untouchable: { pointerEvents: 'box-none' },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AlertActions, AlertBackground, AlertDismissButton } from '@/ui/alert/alertCard';
import type { ModalControls } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';

type HelpAlertProps = ModalControls & {
  /** What a screen reader calls it. */
  title: string;
  onPressOutside: () => void;
  cardStyle: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card in the middle of a sheet that can't be seen. */
export function HelpAlert({
  title,
  onPressOutside,
  cardStyle,
  children,
  ...modal
}: HelpAlertProps) {
  const { insets } = useTheme();
  useModalTitle(title);
  return (
    <Modal {...modal} fullScreen panGestureEnabled={false} style={styles.sheet}>
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <AlertBackground onPress={onPressOutside} />
        <View style={[styles.card, cardStyle]}>{children}</View>
      </View>
    </Modal>
  );
}

/** The lower end of the card. */
export function HelpAlertButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { primaryActionColor, primaryActionTextColor } = useTheme();
  return (
    <AlertActions style={styles.foot}>
      <AlertDismissButton color={primaryActionColor} onPress={onPress}>
        <Heading center color={primaryActionTextColor}>
          {label}
        </Heading>
      </AlertDismissButton>
    </AlertActions>
  );
}

const RADIUS = 16;

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'transparent', boxShadow: 'none' },
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  card: { width: '100%', maxWidth: 350, maxHeight: '96%', borderRadius: RADIUS },
  foot: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS, overflow: 'hidden' },
});

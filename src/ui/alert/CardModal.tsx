import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ModalControls } from '../modals';
import { Modal } from '../modals/Modal';
import { useModalTitle } from '../modals/modalTitle';
import { useTheme } from '../theme';
import { Heading } from '../typography';
import { AlertActions, AlertBackground, AlertDismissButton } from './alertCard';

type CardModalProps = ModalControls & {
  /** What a screen reader calls it. */
  title: string;
  onPressOutside: () => void;
  /** What a screen reader calls the room around the card. */
  outsideLabel?: string;
  cardStyle: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card in the middle of a sheet that can't be seen. */
export function CardModal({
  title,
  onPressOutside,
  outsideLabel = 'Dismiss alert',
  cardStyle,
  children,
  ...modal
}: CardModalProps) {
  const { insets } = useTheme();
  useModalTitle(title);
  return (
    <Modal {...modal} fullScreen panGestureEnabled={false} style={styles.sheet}>
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <AlertBackground accessibilityLabel={outsideLabel} onPress={onPressOutside} />
        <View style={[styles.card, cardStyle]}>{children}</View>
      </View>
    </Modal>
  );
}

/** The lower end of the card. */
export function CardModalButton({ label, onPress }: { label: string; onPress: () => void }) {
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

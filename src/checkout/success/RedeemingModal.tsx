import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { useNetInfo } from '@/domain/networkMonitor';
import { PaymentAnimation } from '@/illustrations/PaymentAnimation';
import { AlertBackground } from '@/ui/alert/alertCard';
import type { ModalProps } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { SCREEN_WIDTH } from '@/ui/theme';
import { Label, type TextProps, Title } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    RedeemingModal: { title?: string; description?: string };
  }
}

const SLOW_CONNECTION = 'Hang tight! Your payment is processing,\nbut connection is a little slow.';
const CARD_WIDTH = Math.min(0.8 * SCREEN_WIDTH, 400);

/** The wait while money moves. Only its opener can close it. */
export function RedeemingModal(props: ModalProps<'RedeemingModal'>) {
  const { title = 'Paying your bill', description = 'Please give us a moment.' } = props;
  const { isInternetReachable } = useNetInfo();
  useModalTitle(title);

  return (
    <Modal
      modalRef={props.modalRef}
      onClose={props.onClose}
      fullScreen
      disableDismissGestures
      style={styles.sheet}
      contentStyle={styles.screen}
    >
      {/* It takes the taps of who can't wait: else the next one would press what comes under the finger. */}
      <AlertBackground />
      <View style={styles.card}>
        <View style={styles.picture}>
          <PaymentAnimation width={Math.min(0.7 * CARD_WIDTH, 262)} />
        </View>
        <ModalTitle>{title}</ModalTitle>
        <Label
          center
          color="#4e4e4e"
          mt={10}
          accessibilityLiveRegion="polite"
          style={styles.description}
        >
          {isInternetReachable === false ? SLOW_CONNECTION : description}
        </Label>
      </View>
    </Modal>
  );
}

export const ModalTitle = (text: TextProps) => (
  <Title center color="#313030" mt={40} accessibilityRole="header" {...text} />
);

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'transparent' },
  screen: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: CARD_WIDTH,
    paddingVertical: 40,
    paddingHorizontal: 6,
    borderRadius: 20,
    backgroundColor: colors.white,
    pointerEvents: 'none',
  },
  picture: { height: 200, alignItems: 'center', justifyContent: 'center' },
  description: { lineHeight: 24 },
});

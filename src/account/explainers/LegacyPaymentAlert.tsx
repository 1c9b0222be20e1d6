import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { haptics } from '@/platform/display/haptics';
import { AlertBody } from '@/ui/alert/alertCard';
import { CardModal, CardModalButton } from '@/ui/alert/CardModal';
import type { ModalProps } from '@/ui/modals';
import { spacing, useTheme } from '@/ui/theme';
import { CardTitle } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import { PhoneIllustration } from './PhoneIllustration';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Goes on to the payment. The back key doesn't call it. */
    LegacyPaymentAlert: { onDismiss?: () => void };
  }
}

const title = 'After paying, show your server';

/** A typed amount never reaches the restaurant's register: the server has to see the confirmation. */
export function LegacyPaymentAlert({ onDismiss, ...modal }: ModalProps<'LegacyPaymentAlert'>) {
  const { tileColor } = useTheme();
  useEffect(() => haptics.trigger('impactMedium'), []);
  useBackPress(() => {
    modal.onClose();
    return true;
  });

  function goOn() {
    modal.onClose();
    onDismiss?.();
  }

  return (
    <CardModal
      {...modal}
      title={title}
      onPressOutside={goOn}
      cardStyle={[styles.card, { backgroundColor: tileColor }]}
    >
      <PhoneIllustration width={232} height={253} style={styles.phone} />
      <CardTitle center accessibilityRole="header" style={styles.title}>
        {title}
      </CardTitle>
      <AlertBody>
        {
          'After you pay, your server will need to see your confirmation screen.\n\nIf you close your confirmation screen, you can find it again in the history tab.'
        }
      </AlertBody>
      <CardModalButton label="Continue to payment" onPress={goOn} />
    </CardModal>
  );
}

const OVERLAP = 80;

const styles = StyleSheet.create({
  // The margin keeps what stands out of the card on a small screen.
  card: { minHeight: 300, marginTop: OVERLAP, flexShrink: 1 },
  phone: { alignSelf: 'center', marginTop: -OVERLAP, marginBottom: 30, flexShrink: 1 },
  title: { marginBottom: 12, paddingHorizontal: spacing.screenPadding },
});

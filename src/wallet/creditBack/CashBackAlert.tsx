import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LOCATIONS_WITHOUT_CATALOG, universalLocationsCount } from '@/domain/labels';
import { useCashRates } from '@/domain/wallet/creditBack';
import { haptics } from '@/platform/display/haptics';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { AlertBody, AlertButton, AlertButtons, AlertTitle } from '@/ui/alert/alertCard';
import { CardModal } from '@/ui/alert/CardModal';
import { useConfetti } from '@/ui/feedback/confetti';
import { CreditBackIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { useTheme } from '@/ui/theme';
import { HOW_IT_IS_EARNED, ratePrefix } from './creditBackTexts';

declare module '@/ui/modals' {
  interface ModalParams {
    CashBackAlert: {
      /** Not called when the member goes on to their credit back. */
      onDismiss?: () => void;
    };
  }
}

/** Tells a member without credit back how to earn some. */
export function CashBackAlert({ onDismiss, ...modal }: ModalProps<'CashBackAlert'>) {
  const { tileColor } = useTheme();
  const { showConfetti } = useConfetti();
  const openWallet = useOpenWallet();
  const prefix = ratePrefix(useCashRates());
  const locations = universalLocationsCount() || LOCATIONS_WITHOUT_CATALOG;

  useEffect(() => {
    showConfetti();
    haptics.trigger('impactMedium');
  }, [showConfetti]);

  return (
    <CardModal
      {...modal}
      title="Earn Savora Cash Back"
      onClose={() => {
        modal.onClose();
        onDismiss?.();
      }}
      onPressOutside={() => modal.closeModal()}
      cardStyle={{ backgroundColor: tileColor }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <CreditBackIcon style={styles.icon} />
        <AlertTitle>Earn Savora Cash Back</AlertTitle>
        <AlertBody>{prefix + HOW_IT_IS_EARNED}</AlertBody>
        <AlertBody>{`Redeemable at ${locations.toLocaleString()}+ locations.`}</AlertBody>
      </ScrollView>
      <AlertButtons>
        <AlertButton
          look="normal"
          color="yellow"
          textColor="black"
          label="View Cash Back"
          onPress={() => {
            modal.onClose();
            openWallet('ExpiringCredit');
          }}
        />
      </AlertButtons>
    </CardModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 30 },
  icon: { marginBottom: 20 },
});

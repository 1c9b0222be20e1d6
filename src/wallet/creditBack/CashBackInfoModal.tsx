import { ScrollView, StyleSheet, View } from 'react-native';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { AlertBody, AlertButton, AlertButtons, AlertCross, AlertTitle } from '@/ui/alert/alertCard';
import { CardModal } from '@/ui/alert/CardModal';
import { CreditBackIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { useModal } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';
import { USUAL_RATE } from './creditBackTexts';

declare module '@/ui/modals' {
  interface ModalParams {
    CashBackInfo: object;
  }
}

/** The closing modals have so many milliseconds to get out of the way. */
const CLOSING_TIME = 150;

/** Explains credit back, and leads to the wallet. */
export function CashBackInfoModal(modal: ModalProps<'CashBackInfo'>) {
  const { tileColor } = useTheme();
  const { closeAllModals } = useModal();
  const openWallet = useOpenWallet();
  const { planPercent = USUAL_RATE } = useCashRates();
  const rate = planPercent === 0 ? '' : `up to ${planPercent}% `;
  const close = () => modal.closeModal();

  function showWallet() {
    closeAllModals();
    setTimeout(() => openWallet(), CLOSING_TIME);
  }

  return (
    <CardModal
      {...modal}
      title="What's Savora Cash Back?"
      outsideLabel="Dismiss"
      onPressOutside={close}
      cardStyle={{ backgroundColor: tileColor }}
    >
      <View role="alert" style={styles.card}>
        <ScrollView contentContainerStyle={styles.content}>
          <CreditBackIcon width={85} height={61} style={styles.icon} />
          <AlertTitle>What's Savora Cash Back?</AlertTitle>
          <AlertBody>
            {`When you pay via the Savora app, you earn ${rate}Savora Cash Back on the amount charged to your card.`}
          </AlertBody>
          <AlertBody>
            Your Savora Cash Back stays in your Savora wallet and can be applied to your next bill
            at any Savora restaurant nationwide.
          </AlertBody>
        </ScrollView>
        <AlertButtons>
          <AlertButton
            testID="cashBackInfoCTAButton"
            look="normal"
            color="yellow"
            textColor="black"
            label="See my Savora Wallet"
            onPress={showWallet}
          />
          <AlertButton
            testID="cashBackInfoDismissButton"
            look="cancel"
            label="Got it!"
            onPress={close}
          />
        </AlertButtons>
        <AlertCross testID="cashBackInfoCloseButton" onPress={close} />
      </View>
    </CardModal>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1 },
  content: { alignItems: 'center', paddingTop: 30 },
  icon: { marginBottom: 16 },
});

import { StyleSheet, View } from 'react-native';
import type { News } from '@/core/whenRead';
import { useUser } from '@/domain/member/useUser';
import type { AlertAction, AlertConfig } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningTriangle } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, Label } from '@/ui/typography';
import { useActiveOrders } from '../history/activeOrdersQuery';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import { createdTabTracker } from './createdTabTracking';
import { formatTabCode, PAYMENT_CODE_ALERT, tabNameOf } from './openTabService';

type ConfirmedTab = Pick<OpenTabTransaction, 'id' | 'code' | 'status' | 'locationId'>;

export function useOpenTabAlerts() {
  const { alert } = useAlert();
  const { openModal, closeModal } = useModal();
  const { update } = useActiveOrders({ disableInitialFetch: true });
  const user = useUser();

  const showCardAlert = (action: AlertAction, headline?: string, message?: string) =>
    alert(headline, message, { icon: <CardWarning />, showCross: true, actions: [action] });

  return {
    showTabOpenedAlerts({ code }: { code: string }, onShown?: (news: News) => void) {
      const options: AlertConfig = {
        id: PAYMENT_CODE_ALERT,
        actions: [{ text: 'Done', style: 'normal', onPress: (own) => own.closeModal(update) }],
      };
      const title = 'Share this payment code with staff to open a tab';
      alert(title, <PaymentCode code={code} />, options, onShown);
    },

    showTabConfirmedAlert({ id, code, status, locationId }: ConfirmedTab) {
      const viewTab = () =>
        openModal('TabDetail', {
          paymentNumber: formatTabCode(code),
          status,
          transactionId: id,
          locationId,
        });
      closeModal(PAYMENT_CODE_ALERT);
      createdTabTracker.markAlerted(id);
      alert('Your tab is open under:', <TabName name={tabNameOf(user)} />, {
        actions: [
          { text: 'View Tab', style: 'cancel', onPress: (own) => own.closeModal(viewTab) },
          { text: 'Got it', style: 'normal' },
        ],
      });
    },

    showCardDeclinedAlert(chooseCard: () => void, headline?: string, message?: string) {
      const onPress: AlertAction['onPress'] = (own) => own.closeModal(chooseCard);
      showCardAlert({ text: 'Change payment method', style: 'normal', onPress }, headline, message);
    },

    showCardLimitReachedAlert(headline?: string, message?: string) {
      showCardAlert({ text: 'Done', style: 'normal' }, headline, message);
    },
  };
}

const PaymentCode = ({ code }: { code: string }) => (
  <View style={styles.body}>
    <Heading center style={styles.code}>
      {formatTabCode(code)}
    </Heading>
    <Label center opacity={0.7} style={styles.note}>
      We'll automatically charge your Savora account as you order.
    </Label>
  </View>
);

const TabName = ({ name }: { name: string }) => (
  <View style={styles.body}>
    <Heading center style={styles.name}>
      {name}
    </Heading>
    <InfoText center opacity={0.7} style={styles.note}>
      To close your tab, speak with your server.
    </InfoText>
  </View>
);

function CardWarning() {
  const { yellow } = useTheme();
  return <WarningTriangle width={130} height={100} fill={yellow} />;
}

const styles = StyleSheet.create({
  body: { gap: spacing.small, paddingHorizontal: spacing.screenPadding, paddingVertical: 8 },
  code: { fontSize: ResponsiveSize(66), lineHeight: ResponsiveSize(68) },
  name: { fontSize: ResponsiveSize(24), lineHeight: ResponsiveSize(28) },
  note: { lineHeight: ResponsiveSize(18) },
});

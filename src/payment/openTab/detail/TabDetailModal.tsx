import { FlatList, StyleSheet, View } from 'react-native';
import type { Money } from '@/core/money';
import { useUser } from '@/domain/member/useUser';
import { getLocation } from '@/domain/storeHooks';
import { CheckLineWithModifiers } from '@/payment/bill/preview/checkLines';
import type { TabError } from '@/payment/history/openTabTransaction';
import { useRefreshByUser } from '@/shell/useRefreshByUser';
import type { Ticket } from '@/store/records/ticket';
import type { RecordId, TabStatus } from '@/store/records/transaction';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { LoadState } from '@/ui/feedback/LoadState';
import { ClockLightIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { useModal } from '@/ui/modals/useModal';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { getTabErrorCopy, isTabCardError, isTabClosed, tabNameOf } from '../openTabService';
import { TabInfoCard } from './TabInfoCard';
import { TabTotals } from './TabTotals';
import { useTabTransaction } from './useTabTransaction';

declare module '@/ui/modals' {
  interface ModalParams {
    TabDetail: TabDetailParams;
  }
}

/** What the opener knows of the tab. It shows until the tab has been read. */
export type TabDetailParams = {
  ticket?: Ticket;
  /** The tab's code, as the staff read it. */
  paymentNumber?: string;
  tipAmount?: Money;
  status?: TabStatus;
  transactionId?: RecordId;
  locationId?: number;
};

/** The pinned totals would leave the lines no room, and scroll with them instead. */
const isShortPhone = SCREEN_HEIGHT < 600;

/** A tab while the member is at the restaurant: what is on it, and how it stands. */
export function TabDetailModal(props: ModalProps<'TabDetail'>) {
  const { transactionId, locationId, paymentNumber, modalRef, onClose, closeModal } = props;
  const { tileColor, borderColor } = useTheme();
  const { openModal } = useModal();
  const user = useUser();
  const location = getLocation(locationId);
  const { ticket, tipAmount, status, errors, firstRead, refetch } = useTabTransaction({
    transactionId,
    initialTicket: props.ticket,
    initialTipAmount: props.tipAmount,
    initialStatus: props.status,
  });
  const { isRefetchingByUser, refetchByUser } = useRefreshByUser(refetch);

  const cardError = isTabCardError(status) ? getTabErrorCopy(errors, status) : undefined;
  const isDeclined = status === 'stripe_error_no_holds';
  const hasTotal = ticket !== undefined && ticket.billTotalAmount.value > 0;
  const totals = hasTotal && (
    <TabTotals
      ticket={ticket}
      tipAmount={tipAmount}
      isTabClosed={isTabClosed(status)}
      isCardError={cardError !== undefined}
      errorHeadline={cardError?.headline}
      errorMessage={cardError?.message}
    />
  );
  const quantityStyle = { backgroundColor: tileColor, borderColor, borderWidth: 1 };

  function chooseNewCard() {
    if (transactionId === undefined || locationId === undefined) return;
    const updateCardForTab = { transactionId, locationId };
    openModal('Pay', { openTab: true, locationId: location?.id, updateCardForTab });
  }

  return (
    <Modal modalRef={modalRef} onClose={onClose}>
      <ModalHeader title="Your Tab" showBackButton onBack={closeModal} closeModal={closeModal} />
      {cardError && <CardErrorBanner {...cardError} />}
      <FlatList
        testID="openTabDetailList"
        // It holds nothing to focus, and a keyboard has to scroll it too.
        tabIndex={0}
        data={ticket?.lineItems}
        keyExtractor={({ posId }, index) => `${posId}-${index}`}
        renderItem={({ item }) => (
          <CheckLineWithModifiers line={item} quantityStyle={quantityStyle} />
        )}
        ListHeaderComponent={
          paymentNumber && !isTabClosed(status) ? (
            <TabInfoCard tabName={tabNameOf(user)} paymentNumber={paymentNumber} />
          ) : null
        }
        ListFooterComponent={
          isShortPhone && totals ? <View style={styles.unpinned}>{totals}</View> : null
        }
        ListEmptyComponent={firstRead ? <LoadState query={firstRead} /> : EmptyTabState}
        refreshing={isRefetchingByUser}
        onRefresh={refetchByUser}
        style={styles.list}
        contentContainerStyle={[styles.lines, !hasTotal && styles.aboveButton]}
      />
      {!isShortPhone && totals}
      <KeyboardAvoidButton
        visible
        label={isDeclined ? 'Update Payment Method' : 'Done'}
        onPress={() => (isDeclined ? chooseNewCard() : closeModal())}
      />
    </Modal>
  );
}

function CardErrorBanner({ headline, message }: TabError) {
  const { yellow } = useTheme();
  return (
    <View accessible role="alert" style={[styles.banner, { backgroundColor: yellow }]}>
      <Label color="black" style={styles.headline}>
        {headline}
      </Label>
      <InfoText color="black" style={styles.message}>
        {message}
      </InfoText>
    </View>
  );
}

export function EmptyTabState() {
  const { fontColor } = useTheme();
  return (
    <View style={styles.empty}>
      <ClockLightIcon width={32} height={32} fill={fontColor} style={styles.faint} />
      <Label center opacity={0.5} style={styles.emptyText}>
        Your charges will appear here.
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, outlineOffset: -2 },
  lines: { gap: spacing.screenPadding, padding: spacing.screenPadding },
  aboveButton: { paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + spacing.screenPadding },
  unpinned: { marginHorizontal: -spacing.screenPadding, marginBottom: -spacing.screenPadding },
  banner: { gap: 4, paddingVertical: spacing.small, paddingHorizontal: spacing.screenPadding },
  headline: { fontFamily: fonts.bold, fontSize: 16, lineHeight: 20 },
  message: { lineHeight: 18 },
  empty: { alignItems: 'center', gap: spacing.small, marginTop: 100 },
  faint: { opacity: 0.5 },
  emptyText: { fontSize: 16, lineHeight: 24 },
});

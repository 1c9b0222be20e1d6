import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { colors } from '@/core/colors';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { formatCurrency } from '@/core/money';
import { sessionGuard } from '@/core/session';
import type { Gift } from '@/funds/cash/gift';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { copyLink } from '@/shell/sharing';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { ChevronRightIcon, CopyIcon, SendIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useModalOpenTracking } from '@/ui/tracking';
import { BlockTitle, Heading, Label, SectionTitle } from '@/ui/typography';
import type { GiftType } from '../send/giftPages';
import { SCHEDULING_ISSUE } from './deliverGift';
import { useGiftReceipt } from './useGiftReceipt';
import { useGiftShare } from './useGiftShare';

declare module '@/ui/modals' {
  interface ModalParams {
    GiftCreated: { gift: Gift; giftType?: GiftType };
  }
}

/** Shows a new gift with its code, and sees it on its way. */
export function GiftCreatedModal({ gift, closeModal, ...modal }: ModalProps<'GiftCreated'>) {
  const { insets, fontColor, tileColor } = useTheme();
  const { isByEmail, sent, share } = useDelivery(gift);
  const openReceipt = useGiftReceipt(gift, closeModal);
  useModalOpenTracking('visit_gift_confirmation_screen');

  const day = deliveryDay(gift);
  const paddingBottom = (insets.bottom || 20) + (SCREEN_HEIGHT > 700 ? 70 : 50);
  return (
    <Modal modalRef={modal.modalRef} onClose={modal.onClose}>
      <ModalHeader title={isByEmail ? 'Gift Sent' : 'Gift Created'} hideCloseButton />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        <View style={styles.head}>
          {sent ? (
            <CheckmarkIcon width={56} height={56} fill={colors.green} stroke="white" />
          ) : (
            <>
              <SendIcon width={56} height={56} />
              <Heading color="yellow">ONE LAST STEP</Heading>
            </>
          )}
          <BlockTitle center style={styles.headline}>
            {isByEmail ? emailHeadline(day) : sharingHeadline(sent)}
          </BlockTitle>
        </View>
        <GiftDetails gift={gift} day={day} />
        <Label opacity={0.7} style={styles.note}>
          You can always find or revoke gift codes from your transaction history.
        </Label>
        <Seperator />
        <Button color={tileColor} onPress={openReceipt} style={styles.manage}>
          <Label opacity={0.5} mr={8}>
            Manage your gift
          </Label>
          <ChevronRightIcon height={12} fill={fontColor} opacity={0.5} />
        </Button>
      </ScrollView>
      <KeyboardAvoidButton
        visible
        label={sent ? 'Done' : 'Send gift'}
        onPress={() => (sent ? closeModal() : share())}
      />
    </Modal>
  );
}

/** An e-mail for today leaves now. When that fails, the member has to share the gift after all. */
function useDelivery(gift: Gift) {
  const { fromConfig } = useAlert();
  const { forceOpenModal } = useModal();
  const isOpen = useIsMounted();
  const { sendGiftEmail, openShareMenu } = useGiftShare(gift);
  const [isByEmail, setByEmail] = useState(gift.deliveryType === 'email');
  const [isShared, setShared] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a gift is e-mailed once.
  useEffect(() => {
    if (!isByEmail || !gift.email || gift.dateScheduled) return;
    const isCurrent = sessionGuard();
    sendGiftEmail(gift.email).then((isSent) => {
      if (isSent || !isCurrent()) return;
      if (isOpen()) setByEmail(false);
      else forceOpenModal('GiftCreated', { gift: { ...gift, deliveryType: 'other' } });
      fromConfig(SCHEDULING_ISSUE);
    });
  }, []);

  // Its button doesn't wait: some phones never tell that the sheet has closed.
  function share() {
    setShared(true);
    openShareMenu().then(setShared);
  }

  return { isByEmail, sent: isByEmail || isShared, share };
}

/** Nothing when that is today. */
function deliveryDay({ dateScheduled }: Gift) {
  const day = dateScheduled && DateTime.fromJSDate(dateScheduled);
  return day?.hasSame(currentTime(), 'day') ? undefined : day?.toFormat('MM/dd/yyyy');
}

const emailHeadline = (day?: string) =>
  day ? `Your gift is scheduled for delivery on ${day}` : 'Your gift has been sent';

const sharingHeadline = (sent: boolean) =>
  sent ? 'Your gift has been created.' : "Your gift has been created,\n now it's time to send it!";

function GiftDetails({ gift, day }: { gift: Gift; day?: string }) {
  const lines = [
    { label: 'Gift amount', value: formatCurrency(gift.amount, false) },
    { label: 'Email address', value: gift.email, column: true },
    { label: 'Deliver date', value: day },
    { label: 'Gift message', value: gift.message, column: true },
  ];
  return (
    <>
      {lines
        .filter(({ value }) => value)
        .map((line) => (
          <View key={line.label}>
            <GiftCreatedSection {...line} />
            <Seperator />
          </View>
        ))}
      <GiftCreatedSection label="Gift code" value={gift.code} showCopyIcon />
    </>
  );
}

type SectionProps = { label: string; value?: string; showCopyIcon?: boolean; column?: boolean };

function GiftCreatedSection({ label, value = '', showCopyIcon, column }: SectionProps) {
  const { fontColor } = useTheme();
  const text = <Label style={styles.value}>{value}</Label>;
  return (
    <View style={[styles.section, !column && styles.row]}>
      <SectionTitle>{label}</SectionTitle>
      {showCopyIcon ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`Copy ${value}`}
          hitSlop={10}
          onPress={() => copyLink(value)}
          style={styles.copy}
        >
          {text}
          <CopyIcon width={20} height={20} fill={fontColor} />
        </Touchable>
      ) : (
        text
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  head: { alignItems: 'center', gap: 12, paddingTop: 32, paddingBottom: 16 },
  headline: { lineHeight: ResponsiveSize(36) },
  section: { gap: 6, paddingVertical: 16 },
  // A long code takes a line of its own.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  value: { fontSize: ResponsiveSize(20), lineHeight: ResponsiveSize(26) },
  copy: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  note: { marginBottom: 16, lineHeight: 24 },
  manage: { alignSelf: 'center', width: 200, marginVertical: 8 },
});

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { haptics } from '@/platform/display/haptics';
import {
  AlertActions,
  AlertBody,
  AlertDismissButton,
  AlertDismissText,
  AlertTitle,
} from '@/ui/alert/alertCard';
import { CardModal } from '@/ui/alert/CardModal';
import { useConfetti } from '@/ui/feedback/confetti';
import type { ModalProps } from '@/ui/modals';
import { fonts, useTheme } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Label, Title } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    CreditBackAlert: {
      /** What has just been earned. */
      difference: Money;
      hideConfetti?: boolean;
      onCloseAlert?: () => void;
    };
  }
}

/** Celebrates credit back that the member has just earned. */
export function CreditBackAlert({
  difference,
  hideConfetti,
  onCloseAlert,
  ...modal
}: ModalProps<'CreditBackAlert'>) {
  const { tileColor, tileAccent } = useTheme();
  const { showConfetti } = useConfetti();
  const { creditBackBalance } = useRewards();
  const earned = formatCurrency(difference);
  const close = () => modal.closeModal();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the alert opens.
  useEffect(() => {
    if (!hideConfetti) showConfetti();
    haptics.trigger('notificationSuccess');
  }, []);

  return (
    <CardModal
      {...modal}
      title="You've earned Savora Cash Back!"
      onClose={() => {
        onCloseAlert?.();
        modal.onClose();
      }}
      onPressOutside={close}
      cardStyle={[styles.card, { backgroundColor: tileColor }]}
    >
      <View style={[styles.top, { backgroundColor: tileAccent }]}>
        <Label color="green" style={styles.caption}>
          SAVORA CASH BACK
        </Label>
        <View style={styles.amount}>
          <RewardsStar size={36} />
          <Title style={styles.earned}>{earned}</Title>
        </View>
        <Label color="secondaryTextColor" style={styles.balance}>
          {/* Who has just earned some has more than nothing: the balance isn't known yet. */}
          {creditBackBalance.value > 0 && `New Balance: ${formatCurrency(creditBackBalance)}`}
        </Label>
      </View>
      <View style={styles.texts}>
        <AlertTitle>You've earned Savora Cash Back!</AlertTitle>
        <AlertBody>{`We’ve added ${earned} to your Savora Cash Back balance.`}</AlertBody>
      </View>
      <AlertActions>
        <AlertDismissButton style="normal" onPress={close}>
          <AlertDismissText style="normal">Done</AlertDismissText>
        </AlertDismissButton>
      </AlertActions>
    </CardModal>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  top: { alignItems: 'center', gap: 8, paddingVertical: 28 },
  caption: { fontFamily: fonts.semibold },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  earned: { fontFamily: fonts.extrabold, fontSize: 46, lineHeight: 54 },
  balance: { minHeight: 20, lineHeight: 20 },
  texts: { paddingTop: 24, paddingBottom: 8 },
});

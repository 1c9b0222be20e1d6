import type { useCash } from '@/funds/cash/useCash';
import { BrokenHeartIllustration } from '@/illustrations/BrokenHeart';
import { resetToExplore } from '@/shell/resetToExplore';
import type { PaymentMethod } from '@/store/records/user';
import type { AlertAction, AlertContext } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningTriangle } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { SCREEN_WIDTH } from '@/ui/theme';

type PlanChanges = Pick<ReturnType<typeof useCash>, 'updatePaymentMethod' | 'cancelSubscription'>;

/** The changes of a plan that the member is first asked about. `onDone` follows the change. */
export function usePlanQuestions(plan: PlanChanges, onDone?: () => void) {
  // `alert` would drop what follows a question at once: the second one, or a failure.
  const { forceOpenModal } = useModal();
  const { withError } = useAlert();

  const askIfSure = (body: string, actions: AlertAction[]) =>
    void forceOpenModal('Alert', {
      title: 'Are you sure?',
      body,
      icon: <WarningTriangle />,
      actions,
    });

  function confirmCardChange(card: PaymentMethod) {
    async function changeCard(alert: AlertContext) {
      await plan.updatePaymentMethod(card).catch(withError);
      alert.closeModal();
      onDone?.();
    }
    askIfSure(`Your next membership payment will be charged to ${card.name}`, [
      { text: 'Change Card', style: 'normal', onPress: changeCard },
      { text: 'Cancel' },
    ]);
  }

  async function cancel(alert: AlertContext) {
    try {
      await plan.cancelSubscription();
    } catch (failure) {
      return withError(failure);
    }
    resetToExplore();
    alert.closeModal();
    onDone?.();
  }

  const sayFarewell = () =>
    forceOpenModal('Alert', {
      title: "We'll miss dining with you",
      body: 'Your $50 off $150 monthly offer won’t renew',
      icon: <BrokenHeartIllustration width={0.35 * SCREEN_WIDTH} />,
      actions: [{ text: 'Continue Exploring', color: 'green', onPress: cancel }],
    });

  const confirmCancellation = () =>
    askIfSure('You’ll lose your $50 off $150 monthly offer but keep your 20% Savora Cash Back', [
      { text: 'Stay a member', style: 'normal' },
      { text: 'Cancel Membership', onPress: sayFarewell },
    ]);

  return { confirmCardChange, confirmCancellation };
}

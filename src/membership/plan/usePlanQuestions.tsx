import type { useCash } from '@/funds/cash/useCash';
import { BrokenHeartIllustration } from '@/illustrations/BrokenHeart';
import { resetToExplore } from '@/shell/resetToExplore';
import type { PaymentMethod } from '@/store/records/user';
import type { AlertAction, AlertContext } from '@/ui/alert/alertConfig';
import { ask } from '@/ui/alert/ask';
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

  function confirmCardChange(card: PaymentMethod) {
    const change: AlertAction = { text: 'Change Card', style: 'normal', onPress: changeCard };
    async function changeCard(alert: AlertContext) {
      // Nothing calls the change back any more.
      alert.updateAlert({ actions: [change] });
      await plan.updatePaymentMethod(card).catch(withError);
      alert.closeModal();
      onDone?.();
    }
    forceOpenModal('Alert', {
      title: 'Are you sure?',
      body: `Your next membership payment will be charged to ${card.name}`,
      icon: <WarningTriangle />,
      actions: [change, { text: 'Cancel' }],
    });
  }

  /** The farewell says that the plan won't renew, so it waits until that is true. */
  async function cancelMembership() {
    const isSure = await ask({
      title: 'Are you sure?',
      body: 'You’ll lose your $50 off $150 monthly offer but keep your Savora Cash Back',
      icon: <WarningTriangle />,
      actions: [
        { text: 'Stay a member', style: 'normal' },
        { text: 'Cancel Membership', answer: true },
      ],
    });
    if (!isSure) return;
    try {
      await plan.cancelSubscription();
    } catch (failure) {
      return withError(failure);
    }
    forceOpenModal('Alert', {
      title: "We'll miss dining with you",
      body: 'Your $50 off $150 monthly offer won’t renew',
      icon: <BrokenHeartIllustration width={0.35 * SCREEN_WIDTH} />,
      actions: [{ text: 'Continue Exploring', color: 'green', onPress: exploreOn }],
    });
  }

  function exploreOn(alert: AlertContext) {
    resetToExplore();
    alert.closeModal();
    onDone?.();
  }

  return { confirmCardChange, cancelMembership };
}

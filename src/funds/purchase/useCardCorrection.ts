import type { PaymentMethod } from '@/store/records/user';
import { useModal } from '@/ui/modals/useModal';

/**
 * The `onCardNeedsUpdating` of a purchase that has no page "UpdateCard" of its own. The corrected
 * card becomes the chosen one, and the member's next press buys with it.
 */
export function useCardCorrection(chooseCard: (card: PaymentMethod) => void) {
  const { forceOpenModal } = useModal();
  return (card: PaymentMethod, errorType?: string) =>
    void forceOpenModal('TopUp', {
      card,
      errorType,
      onlyUpdateCard: true,
      onUpdate(updated, closeModal) {
        chooseCard(updated);
        closeModal?.();
      },
    });
}

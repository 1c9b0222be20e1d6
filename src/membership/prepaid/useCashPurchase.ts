import type { News } from '@/core/whenRead';
import { useActiveMarketingCampaign } from '@/funds/cash/marketingPromos';
import { useCash } from '@/funds/cash/useCash';
import { useCardCorrection } from '@/funds/purchase/useCardCorrection';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { CreditOption } from '@/store/records/cash';
import { useAlert } from '@/ui/alert/useAlert';
import type { ModalEntry } from '@/ui/modals/modalManager';
import { useModal } from '@/ui/modals/useModal';

type CashPurchase = {
  /** A link's, in place of those on sale. */
  linkedOptions?: CreditOption[];
  /** Leaves the screen. */
  onBought(): void;
  /** Tells the member, once the screen has gone. */
  onLeft(): void;
};

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Whoever was promised news may look elsewhere by now, and miss a short message. */
const PROMISED_NEWS = {
  title: 'Your last purchase went through',
  body: 'The amount is in your balance.',
  status: 'success' as const,
};

/** Over another modal they would pass for its own. The app tells them once that is closed. */
const UNREAD: News = { closing: Promise.resolve(false), isOnTop: () => false };

/** The member's choice of an amount and a card, and the purchase behind its wait. */
export function useCashPurchase({ linkedOptions, onBought, onLeft }: CashPurchase) {
  const linked = linkedOptions?.length ? linkedOptions : undefined;
  const cash = useCash({ options: linked });
  const campaignName = useActiveMarketingCampaign();
  const { forceOpenModal, getOpenModals } = useModal();
  const { withError } = useAlert();
  const onCardNeedsUpdating = useCardCorrection(cash.setPaymentMethod);

  async function purchase() {
    let wait: ModalEntry | undefined;
    function onSending() {
      wait = forceOpenModal('RedeemingModal', {
        title: 'Confirming Purchase',
        description: 'Applying Savora Cash to your balance.\nThis may take a moment',
      });
    }
    const endWait = () => wait?.close();

    try {
      const steps = { campaignName, onSending, onCardNeedsUpdating };
      const bought = await cash.purchaseCreditOption(cash.paymentMethod, steps);
      if (!bought) return endWait();
      const tell = () => {
        if (!bought.wasInDoubt) return afterSuccess(onLeft, bought.told);
        const isQuiet = getOpenModals().length === 0;
        bought.told(isQuiet ? forceOpenModal('Alert', PROMISED_NEWS) : UNREAD);
      };
      await afterSuccess(onBought, nextFrame, () => cash.setOption(undefined), endWait, tell);
    } catch (failure) {
      endWait();
      await nextFrame();
      withError(failure);
    }
  }

  return { cash, creditOptions: cash.options, purchase };
}

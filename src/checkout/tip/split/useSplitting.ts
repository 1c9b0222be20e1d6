import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { useAlert } from '@/ui/alert/useAlert';

const FADE = 200;

/** Changes what the member pays of the bill, and tells them when that didn't work. */
export function useSplitting(transaction: CheckoutTransaction) {
  const { ticket, partialContribution, changeContribution } = transaction;
  const { alert } = useAlert();

  async function changePortion(amount: number | undefined) {
    const outcome = await changeContribution(amount);
    if (outcome === 'failed')
      alert(
        'Uh Oh',
        "We couldn't update your bill, so your portion is as it was. Please try again.",
        { status: 'error' },
      );
    return outcome;
  }

  function switchTo(amount: number | undefined) {
    fadeNextLayout(FADE);
    changePortion(amount);
  }

  return {
    isSplit: partialContribution !== undefined,
    changePortion,
    startSplit: () => switchTo(ticket?.billRemaining.value),
    endSplit: () => switchTo(undefined),
  };
}

import { SavoraError } from '@/core/api/errors';
import { recordEvent } from '@/core/events/record';
import { queryClient } from '@/core/queryCache';
import { isCardError, parseError } from '@/funds/cards/cardErrors';
import { tidyUp } from '@/funds/purchase/purchaseByCard';
import { locationConfigQuery } from '@/payment/bill/locationConfigQuery';
import { NOT_PROCESSED } from '@/payment/transaction/payBill';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { holdLinksDuring } from '@/shell/deepLinks';
import type { PaymentMethod } from '@/store/records/user';
import type { ModalManager } from '@/ui/modals/modalManager';

/** A payment that didn't go through, and what its review page can do about it. */
type FailedPayment = {
  transaction: CheckoutTransaction;
  /** The saved card that it was sent with. */
  card?: PaymentMethod;
  modals: ModalManager;
  goBack(): void;
  scrollToOffers(): void;
  openCardList(): void;
  updateCard(card: PaymentMethod, errorType: string): void;
};

type Step = {
  appliesTo(error: SavoraError): boolean;
  take(payment: FailedPayment, error: SavoraError): Promise<void> | undefined;
};

/** The page beneath is current again by then. */
const PAGE_CHANGE = 100;

/** In this order, each where it applies. */
const steps: Step[] = [
  { appliesTo: ({ type }) => type === 'credit_back_mismatch', take: readRateAnew },
  { appliesTo: ({ type }) => /^ico|^param_offer_claim_id$/.test(type), take: giveUpOffer },
  { appliesTo: isCardError, take: giveUpCard },
  { appliesTo: () => true, take: showError },
  { appliesTo: ({ type }) => type === 'cc_incorrect_zip', take: askForZipCode },
];

/** Tells the member why, and leads them to where they can mend it. */
export async function recoverFromFailure(failure: unknown, payment: FailedPayment) {
  const error = SavoraError.fromUnknown(failure, NOT_PROCESSED);
  error.message ||= NOT_PROCESSED;
  recordEvent('checkout_error', { error: error.message });
  for (const { appliesTo, take } of steps) if (appliesTo(error)) await take(payment, error);
}

/** The bill, which tells the rate too, is read anew after every failure. */
function readRateAnew({ transaction }: FailedPayment): undefined {
  queryClient.invalidateQueries(locationConfigQuery(transaction.location?.id));
}

function giveUpOffer({ transaction, goBack, scrollToOffers }: FailedPayment): undefined {
  if (!transaction.appliedOffer) return;
  goBack();
  setTimeout(() => {
    transaction.resetOffers();
    scrollToOffers();
  }, PAGE_CHANGE);
}

async function giveUpCard({ transaction, card, openCardList }: FailedPayment, error: SavoraError) {
  await tidyUp(parseError(error, card));
  transaction.setPaymentMethod(undefined);
  openCardList();
}

function showError({ modals }: FailedPayment, error: SavoraError): undefined {
  const { title, message, look, onShown } = error;
  const alert = modals.forceOpenModal('Alert', { title, body: message, status: look });
  if (alert) onShown?.(alert);
  holdLinksDuring(alert?.closed);
}

function askForZipCode({ card, updateCard }: FailedPayment, { type }: SavoraError): undefined {
  if (card) updateCard(card, type);
}

import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { startHeartbeat } from '@/domain/heartbeat';
import type { CreditOption } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { isCardError, parseError, paymentMethodNeedsUpdating } from '../cards/cardErrors';
import { savedCardOf } from '../cards/savedCardOf';
import { purchaseCredit } from '../nativePay/nativePay';

/** What a page does on the way of its purchase. */
export type PurchaseSteps = {
  /**
   * Leads to "UpdateCard": in place of the purchase for a card without a zip code, and with the
   * error's type after the bank has refused the zip code.
   */
  onCardNeedsUpdating?(card: PaymentMethod, errorType?: string): void;
  /** The wait begins: the member has nothing left to confirm. Called once. */
  onSending?(): void;
};

export type Purchase<Result> = PurchaseSteps & {
  card?: PaymentMethod;
  /** What the wallet's sheet shows. Without it the phone's wallet can't pay. */
  option?: CreditOption;
  /** A card whose zip code was refused stays chosen. */
  keepsCardOnWrongZip?: boolean;
  /** Goes through `moveMoney`, with a saved card, and hands it the page. */
  buy(card: PaymentMethod, page: AbortSignal): Promise<Result | undefined>;
};

export function chosenOption(option?: CreditOption): CreditOption {
  if (!option) throw new SavoraError('No amount was selected');
  return option;
}

/** What only tidies up holds the member no longer than this. It goes on unseen. */
const TIDYING_LIMIT = 10_000;

export const tidyUp = (work: Promise<unknown>) =>
  SavoraAPI()
    .withTimeout(work, TIDYING_LIMIT)
    .catch(() => {});

/** Brings balances and plan up to date after a change. It never fails. */
export const refreshWallet = () => tidyUp(startHeartbeat());

/**
 * The road of every purchase of credit, a gift or a plan. Gives nothing when it stopped short of a
 * success without an error to show.
 */
export async function purchaseByCard<Result>(
  { card, option, keepsCardOnWrongZip, buy, onCardNeedsUpdating, onSending }: Purchase<Result>,
  chooseCard: (card: PaymentMethod | undefined) => void,
  page: AbortSignal,
): Promise<Result | undefined> {
  if (!card) throw new SavoraError('Failed to select card');
  if (onCardNeedsUpdating && paymentMethodNeedsUpdating(card)) {
    onCardNeedsUpdating(card);
    return undefined;
  }

  let charged = savedCardOf(card);
  try {
    if (charged) onSending?.();
    else {
      if (!option) throw new SavoraError('No payment method selected');
      charged = await purchaseCredit(option, onSending);
      chooseCard(charged);
    }
    return await buy(charged, page);
  } catch (failure) {
    const error = SavoraError.fromUnknown(failure);
    const isWrongZip = error.type === 'cc_incorrect_zip';
    await tidyUp(parseError(error, charged));
    if (isCardError(error) && !(isWrongZip && keepsCardOnWrongZip)) chooseCard(undefined);
    if (isWrongZip && charged) onCardNeedsUpdating?.(charged, error.type);
    throw error;
  }
}

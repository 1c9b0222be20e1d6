import type { PaymentMethod } from '@/store/records/user';
import { removeCreditCard } from './cardChanges';

type TypedError = { type?: string };

const deadCardTypes = ['expired', 'invalid_cvc', 'merch_source_missing'].flatMap((reason) => [
  `cc_${reason}`,
  `tip_card_${reason}`,
]);

export const isCardError = ({ type = '' }: TypedError) => /^(cc|tip_card)_/.test(type);

/**
 * Whether a payment failed for its card. A card that will never pay again is removed. When that
 * fails, so does this: the caller then still shows the payment's own error.
 */
export async function parseError(error: TypedError, card?: PaymentMethod): Promise<boolean> {
  if (card && deadCardTypes.includes(error.type ?? '')) await removeCreditCard(card.id);
  return isCardError(error);
}

/** A saved card can't be charged without its zip code. */
export const paymentMethodNeedsUpdating = (method?: PaymentMethod | null) =>
  method?.type === 'CreditCard' && !method.zip;

import { apiPath } from '@/core/api/apiPath';
import { isUnanswered, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { sessionGuard } from '@/core/session';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { addPaymentMethod, updateDefaultPaymentMethod } from '@/store/userSlice';
import {
  type CreditCardRecord,
  fetchAllCreditCards,
  getCreditCards,
  heldCards,
  keepCards,
  serializeCreditCards,
} from './savedCards';

/** The member waits for a change, for a wallet's token even behind a page that they can't leave. */
const CHANGE_LIMIT = 60_000;

/** After a change without an answer: the list tells what became of it. */
const lookAtCards = () =>
  SavoraAPI()
    .withTimeout(fetchAllCreditCards(), 10_000)
    .catch(() => undefined);

/** Gives the member's whole list, with the new card at its end. */
export async function saveStripeToken(token: string, nickname?: string): Promise<PaymentMethod[]> {
  const fallback = 'We could not save credit card';
  const { data } = await SavoraAPI()
    .post<{ credit_cards?: CreditCardRecord[] } | null>(
      '/api/v3/current_user/stripe_sources.json',
      { nickname, stripe_token: token },
      { limit: CHANGE_LIMIT },
    )
    .catch((failure) => {
      throw SavoraError.fromUnknown(failure, fallback);
    });
  if (!Array.isArray(data?.credit_cards)) throw new SavoraError(fallback);
  return serializeCreditCards(data.credit_cards);
}

/** Gives the member's whole list, if it can be read afterwards. The expiry is "MM/YY". */
export async function updateStripeSource(id: number, zip: string, expiry = '', nickname?: string) {
  const [exp_month, exp_year] = expiry.split('/');
  const body = { stripe_source: { zip, nickname, exp_year, exp_month } };
  try {
    await SavoraAPI().put(apiPath`/api/v3/current_user/stripe_sources/${id}`, body, {
      limit: CHANGE_LIMIT,
    });
  } catch (failure) {
    throw SavoraError.fromUnknown(failure);
  }
  return getCreditCards();
}

/** The server deletes on a GET: this must never be made a query, which is cached and repeated. */
export async function deleteCreditCard(id: number): Promise<boolean> {
  // The phone's own wallet is no card of the server's.
  if (id < 0) return false;
  const { status } = await SavoraAPI().get('/api/v1/users/remove_cc.json', {
    params: { id },
    limit: CHANGE_LIMIT,
  });
  return status === 200;
}

/** The default is the app's own choice: the server knows none. */
export function setDefaultCard(id: number): void {
  store.dispatch(updateDefaultPaymentMethod(id));
}

export function setNativeMethodAsDefault(entry: PaymentMethod): void {
  const isStored = store.getState().user.paymentMethods?.some(({ id }) => id === entry.id);
  if (!isStored) store.dispatch(addPaymentMethod(entry));
  setDefaultCard(entry.id);
}

export async function addCreditCard(token: string, nickname?: string, isDefault = false) {
  const isCurrent = sessionGuard();
  const known = store.getState().user.wereCardsRead ? heldCards() : undefined;
  const cards = await saveStripeToken(token, nickname).catch(async (failure) => {
    // The reply may have been lost on its way. Whoever tried again would have the card twice.
    const mayBeSaved = known && isUnanswered(failure) && isCurrent();
    const now = mayBeSaved ? await lookAtCards() : undefined;
    if (!now || !known || now.length !== known.length + 1) throw failure;
    return now;
  });
  if (!isCurrent()) return null;
  keepCards(cards);
  const card = cards.at(-1) ?? null;
  if (card && isDefault) setDefaultCard(card.id);
  return card;
}

/** Gives the card as it is now, or nothing when the list can't be read. */
export async function updateCard(id: number, zip: string, expiry?: string, nickname?: string) {
  const isCurrent = sessionGuard();
  const cards = await updateStripeSource(id, zip, expiry, nickname);
  if (!cards || !isCurrent()) return undefined;
  keepCards(cards);
  return cards.find((card) => card.id === Number(id));
}

export async function removeCreditCard(id: number): Promise<void> {
  const isCurrent = sessionGuard();
  try {
    const isGone = await deleteCreditCard(id);
    if (!isCurrent()) return;
    if (isGone) keepCards(heldCards().filter((card) => card.id !== id));
    await fetchAllCreditCards();
  } catch (failure) {
    // The reply may have been lost on its way, or the card was gone already.
    const cards = isCurrent() ? await lookAtCards() : [];
    if (!cards || cards.some((card) => card.id === id)) throw SavoraError.fromUnknown(failure);
  }
}

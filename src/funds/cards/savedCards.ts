import { SavoraAPI } from '@/core/api/SavoraAPI';
import { answersInOrder } from '@/core/async';
import { sessionGuard } from '@/core/session';
import { dateOf, idOf, requiredListOf, textOf } from '@/core/wire';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { updatePaymentMethods } from '@/store/userSlice';

export type CreditCardRecord = {
  id: number;
  nickname?: string | null;
  zip?: string | null;
  last_four: string;
  brand: string;
  exp_month: number | string;
  exp_year: string;
  created_at: string;
  updated_at: string;
};

/** The card that changed last comes last. */
export const serializeCreditCards = (cards: CreditCardRecord[]): PaymentMethod[] =>
  requiredListOf(cards, (card) => ({
    method: toPaymentMethod(card),
    changedAt: dateOf(card.updated_at)?.getTime() ?? 0,
  }))
    .sort((a, b) => a.changedAt - b.changedAt)
    .map(({ method }) => method);

function toPaymentMethod(card: CreditCardRecord): PaymentMethod {
  const brand = textOf(card.brand) ?? '';
  const lastFour = textOf(card.last_four) ?? '';
  const month = textOf(card.exp_month);
  const year = textOf(card.exp_year);
  return {
    id: idOf(card.id),
    nickname: textOf(card.nickname),
    zip: textOf(card.zip) || undefined,
    type: 'CreditCard',
    label: lastFour,
    name: `${brand} *${lastFour}`,
    expiry: month && year ? `${month.padStart(2, '0')}/${year.slice(-2)}` : '',
    icon: brand,
    isDefault: false,
    createdAt: textOf(card.created_at) ?? '',
  };
}

/** A page waits for the list after each change of a card, and some phones wait for ever. */
const READ_LIMIT = 20_000;

export async function getCreditCards(): Promise<PaymentMethod[] | undefined> {
  try {
    const { data } = await SavoraAPI().get<{ credit_cards: CreditCardRecord[] }>(
      '/api/v3/current_user/stripe_sources.json',
      { limit: READ_LIMIT },
    );
    return serializeCreditCards(data.credit_cards);
  } catch {
    return undefined;
  }
}

const cardAnswers = answersInOrder();

/** The list after a change of the member's. One that was asked for before doesn't undo it. */
export function keepCards(cards: PaymentMethod[]) {
  cardAnswers.outdate();
  store.dispatch(updatePaymentMethods(cards));
}

/** Without the phone's own wallet. */
export const heldCards = () =>
  (store.getState().user.paymentMethods ?? []).filter(({ type }) => type === 'CreditCard');

/** Brings the member's cards up to date and gives them. Without an answer they stay as they are. */
export async function fetchAllCreditCards(): Promise<PaymentMethod[] | undefined> {
  const isCurrent = sessionGuard();
  const isNewest = cardAnswers.ask();
  const cards = await getCreditCards();
  if (!cards || !isCurrent()) return undefined;
  if (isNewest()) store.dispatch(updatePaymentMethods(cards));
  return heldCards();
}

import { SavoraAPI } from '@/core/api/SavoraAPI';
import { sessionGuard } from '@/core/session';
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
  [...cards]
    .sort((a, b) => Date.parse(a.updated_at) - Date.parse(b.updated_at))
    .map((card) => ({
      id: card.id,
      nickname: card.nickname ?? undefined,
      zip: card.zip || undefined,
      type: 'CreditCard',
      label: card.last_four,
      name: `${card.brand} *${card.last_four}`,
      expiry: `${String(card.exp_month).padStart(2, '0')}/${card.exp_year.slice(-2)}`,
      icon: card.brand,
      isDefault: false,
      createdAt: card.created_at,
    }));

export async function getCreditCards(): Promise<PaymentMethod[] | undefined> {
  try {
    const { data } = await SavoraAPI().get<{ credit_cards: CreditCardRecord[] }>(
      '/api/v3/current_user/stripe_sources.json',
    );
    return serializeCreditCards(data.credit_cards);
  } catch {
    return undefined;
  }
}

/** Brings the member's cards up to date. Without an answer they stay as they are. */
export async function fetchAllCreditCards(): Promise<PaymentMethod[] | undefined> {
  const isCurrent = sessionGuard();
  const cards = await getCreditCards();
  if (!cards || !isCurrent()) return undefined;
  store.dispatch(updatePaymentMethods(cards));
  return cards;
}

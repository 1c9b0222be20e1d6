import type { CreditCardRecord } from '@/funds/cards/savedCards';
import type { Member } from '../data/members';
import { Refused } from './Refused';

const refusals: Record<string, [headline: string, message: string]> = {
  cc_declined: ['Card declined', 'Your bank has declined this card. Please use another one.'],
  cc_insufficient_funds: ['Card declined', 'This card has insufficient funds.'],
  cc_expired: ['Card expired', 'This card has expired. Please use another one.'],
  cc_invalid_cvc: ['Card declined', 'The security code of this card is not correct.'],
  cc_incorrect_zip: ['Wrong zip code', 'The zip code of this card is not correct.'],
  cc_merch_source_missing: ['Card not found', 'We could not find this card. Please add it again.'],
};

/** The test numbers that can be saved but not charged, by their last four digits. */
const refusedEndings: Record<string, string> = {
  '0341': 'cc_declined',
  '9995': 'cc_insufficient_funds',
  '0036': 'cc_incorrect_zip',
  '0101': 'cc_invalid_cvc',
  '0119': 'cc_merch_source_missing',
};

export const refusalOfNewCard = ({ last_four }: CreditCardRecord): string | undefined =>
  refusedEndings[last_four];

/** The test numbers that can't even be saved. */
const unsavedEndings: Record<string, string> = {
  '0002': 'cc_declined',
  '0069': 'cc_expired',
  '0127': 'cc_invalid_cvc',
};

/** The browser's token spells its card out. Any other, such as a wallet's, stands for a Visa. */
export function cardOfToken(token: string, time: number) {
  const nextYear = String(new Date(time).getUTCFullYear() + 1).slice(2);
  const spelled = /^tok_(.+?)_(\d{4})_(\d\d)_(\d\d)_(.*)$/.exec(token)?.slice(1);
  const [brand = 'Visa', last_four = '1881', month = '12', year = nextYear, zip = '10014'] =
    spelled ?? [];
  const refusal = unsavedEndings[last_four];
  if (refusal) throw cardRefusal(refusal);
  return {
    brand: brand === 'Mastercard' ? 'MasterCard' : brand,
    last_four,
    exp_month: Number(month),
    exp_year: `20${year}`,
    zip,
  };
}

function cardRefusal(type: string, role?: 'tip'): Refused {
  const [headline, message] = refusals[type] ?? ['Card declined', 'This card can’t be charged.'];
  return new Refused(422, [headline, message, role ? type.replace(/^cc_/, 'tip_card_') : type]);
}

/** A card is good through the last day of its month. */
const hasExpired = ({ exp_month, exp_year }: CreditCardRecord, time: number) =>
  Date.UTC(Number(exp_year), Number(exp_month)) <= time;

/** The member's card, if the bank would let it be charged. */
export function checkCard(member: Member, cardId: unknown, time: number, role?: 'tip') {
  const card = member.cards.find(({ id }) => id === Number(cardId));
  if (!card) throw cardRefusal('cc_merch_source_missing', role);
  const type = hasExpired(card, time) ? 'cc_expired' : member.ledger.cardRefusals[card.id];
  if (type) throw cardRefusal(type, role);
  return card;
}

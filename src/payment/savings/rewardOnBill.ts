import { formatCurrency, type Money, money } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { validateItemOffer } from '@/domain/wallet/offers';
import type { Payable } from '../transaction/payable';

export type RewardBill = Pick<Payable, 'ticket' | 'validOffers' | 'accountAmountNeeded'>;

/** How a reward stands with one bill. */
export type RewardOnBill = {
  isValid: boolean;
  /** What it would take off. */
  amount: Money;
  lacksItem: boolean;
  lacksVerification: boolean;
  /** Such as "$25+ on Dine-in". Empty for a reward that holds always. */
  restriction: string;
};

export const ITEM_MISSING = 'Item not on bill';
export const VERIFICATION_MISSING = 'Verify your email to use this reward';

export function rewardOnBill(
  offer: MemberOffer,
  { ticket, validOffers, accountAmountNeeded }: RewardBill,
  userIsVerified: boolean,
): RewardOnBill {
  const isValid = validOffers.some(({ id }) => id === offer.id);
  return {
    isValid,
    amount: money(Math.min(offer.amount, accountAmountNeeded.value)),
    lacksItem: !validateItemOffer(offer, ticket?.itemOffers),
    lacksVerification: offer.requiresEmailVerification && !userIsVerified,
    restriction: restrictionLabel(offer, isValid),
  };
}

function restrictionLabel(offer: MemberOffer, isValid: boolean): string {
  const { minimumSpend, redeemableDaysAndHoursLabel: times, redeemableDaysShorter: days } = offer;
  const types = [
    offer.validForDineIn && 'Dine-in',
    offer.validForTakeout && 'Takeout',
    offer.validForDelivery && 'Delivery',
  ].filter(Boolean);
  const where = types.length === 3 ? '' : types.join(' / ');
  const spend = minimumSpend ? `${formatCurrency(minimumSpend, false)}+` : '';
  const terms = [spend, where].filter(Boolean).join(' on ');

  if (times) return terms ? [days ?? times, terms].join(spend && where ? ' • ' : ' on ') : times;
  if (where && !spend) return `${where} only`;
  if (spend && !where) return `${spend} minimum spend${isValid ? '' : ' not met'}`;
  return terms;
}

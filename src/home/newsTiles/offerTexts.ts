import { formatCurrency } from '@/core/money';
import { everyWeekOn } from '@/domain/hours/weekdays';
import { getOfferDuration } from '@/domain/wallet/offerDuration';
import type { Offer } from '@/store/records/wallet';

export const expiryLine = (date: Date | string) => `Expires ${getOfferDuration(date)}`;

/** What the tile says of the member's only offer. `days` takes the place of the `note`. */
export function singleRewardTexts(offer: Offer, plan?: { isPaid: boolean }) {
  const isMonthly = offer.type === 'monthly_membership';
  const monthlyTitle =
    plan && !plan.isPaid ? 'FREE MONTHLY SAVORA BENEFIT' : 'USE YOUR MONTHLY BENEFIT';
  const meal = offer.minimumSpend ? `${formatCurrency(offer.minimumSpend, false)}+ meal` : 'meal';
  const expiry = offer.expiresAt && expiryLine(offer.expiresAt);
  return {
    title: isMonthly ? monthlyTitle : 'USE YOUR AVAILABLE OFFER',
    description: `Enjoy ${formatCurrency(offer.amount, false)} off your next ${meal}`,
    days: redeemableDays(offer),
    note: isMonthly ? 'Use once per month, on us!' : expiry,
  };
}

function redeemableDays({ redeemableDaysShort: days, redeemableDaysAndHoursLabel: day }: Offer) {
  if (!days) return undefined;
  return days.includes('-') ? `Redeemable ${days}` : `Redeemable ${everyWeekOn(day ?? days)}`;
}

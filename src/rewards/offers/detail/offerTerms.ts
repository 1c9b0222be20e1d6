import { formatDateMMDDYY } from '@/core/dates';
import { everyWeekOn } from '@/domain/hours/weekdays';
import { hasStarted } from '@/domain/wallet/offers';
import type { Offer } from '@/store/records/wallet';
import { dollars, expiryOf } from '../offerFacts';

type TermsSetting = { appName: string; isVerified: boolean; hasChallenges: boolean };

const AVAILABLE = 'This Reward will be available to select';

/** The pieces that "How it works" and the terms put together, each in an order of its own. */
function availability(offer: Offer, { appName, isVerified }: TermsSetting) {
  const { minimumSpend, requiresEmailVerification } = offer;
  const minimum = minimumSpend
    ? ` and your food & beverage subtotal has met the ${dollars(minimumSpend)} minimum spend requirement`
    : '';
  return {
    verify: requiresEmailVerification && !isVerified ? ' after you verify your email' : '',
    tomorrow: hasStarted(offer) ? '' : ' starting tomorrow ',
    checkout: ` during checkout when paying your bill with ${appName}${minimum}.`,
  };
}

export function howItWorks(offer: Offer, setting: TermsSetting): string {
  const { verify, tomorrow, checkout } = availability(offer, setting);
  return `${AVAILABLE}${tomorrow}${verify}${checkout} View more details below.`;
}

/** A term that doesn't apply is absent. */
export function offerTerms(offer: Offer, setting: TermsSetting): (string | undefined)[] {
  const { verify, tomorrow, checkout } = availability(offer, setting);
  const expiry = expiryOf(offer);
  const challenges = setting.hasChallenges
    ? ' , and when applied to a bill, do not count towards the total spend or minimum spends required to achieve any other Challenges or Rewards'
    : '';
  return [
    redeemableTimes(offer),
    `${AVAILABLE}${verify}${tomorrow}${checkout}`,
    expiry && `This Reward expires at closing time on ${formatDateMMDDYY(expiry)}.`,
    unusedPortion(offer),
    `Rewards cannot be combined on a single bill${challenges}.`,
    'When applying a Reward to a bill, the Reward balance does not reduce taxes due, cannot be used towards gratuities & fees, and does not reduce the bill total you should base your tip calculations on when tipping your wait staff.',
  ];
}

function redeemableTimes(offer: Offer): string | undefined {
  const { redeemableDetails, redeemableDaysLabel: days, redeemableHoursLabel: hours } = offer;
  if (!redeemableDetails) return undefined;
  const valid = 'Offer valid for redemption';
  const isRange = days?.includes('-');

  if (offer.shoulderHours && hours) {
    const between = `${valid} between ${hours} at the location`;
    if (!days) return `${between}.`;
    return `${between} ${isRange ? days.replace('-', ' through ') : `on ${everyWeekOn(days)}`}.`;
  }
  // The server has left out a label that the sentences need.
  if (offer.shoulderHours || !days) return `${redeemableDetails}.`;
  const [first = days] = (offer.redeemableDaysAndHoursLabel ?? days).split('-');
  return `${valid} any time the location is open ${isRange ? days : `on ${everyWeekOn(first)}`}.`;
}

function unusedPortion({ amount, minimumSpend, redeemableDetails, expiresAt }: Offer) {
  if (minimumSpend === undefined || minimumSpend >= amount) return undefined;
  const when = `${redeemableDetails ? 'anytime' : ''}${expiresAt ? ' before it expires' : ''}`;
  return `If your bill is less than ${dollars(amount)}, the unused portion of this Reward will remain available to use ${when}. `;
}

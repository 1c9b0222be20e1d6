import type { CreditBackEntry } from '@/funds/cash/creditBackQuery';

type Rates = { variableRateSupported: boolean; currentPlan?: { creditBackPercentLabel: number } };

/** In percent, for a member without a plan. */
export const USUAL_RATE = 20;

/** Stands before a percent sign. */
export const rateText = ({ variableRateSupported, currentPlan }: Rates) =>
  variableRateSupported
    ? 'up to 25'
    : (currentPlan?.creditBackPercentLabel ?? USUAL_RATE).toFixed(0);

/** Begins a sentence about credit back: "10%+ ". A rate above the usual one isn't named. */
export function ratePrefix({ variableRateSupported, currentPlan }: Rates) {
  if (!currentPlan || currentPlan.creditBackPercentLabel > USUAL_RATE) return '';
  return `${currentPlan.creditBackPercentLabel}%${variableRateSupported ? '+' : ''} `;
}

export const HOW_IT_IS_EARNED =
  'Savora Cash Back is earned on food & beverage card spend at time of checkout. Earn even more by referring friends.';

/** Older entries have no type, and are told by their label. */
export const isCredit = (entry: Pick<CreditBackEntry, 'transactionType' | 'actionLabel'>) =>
  entry.transactionType === undefined
    ? ['Earned', 'Completed'].includes(entry.actionLabel)
    : entry.transactionType === 'credit';

import { rateLabel } from '@/domain/wallet/creditBack';
import type { CreditBackEntry } from '@/funds/cash/creditBackQuery';

type Rates = { variableRateSupported: boolean; planPercent?: number };

/** In percent, for a member without a plan. */
export const USUAL_RATE = 20;

/** Stands before "Savora Cash Back". A plan that earns nothing has no rate to name. */
export function rateText({ variableRateSupported, planPercent = USUAL_RATE }: Rates) {
  if (planPercent === 0) return '';
  return `${rateLabel(variableRateSupported, Math.round(planPercent))} `;
}

/** Begins a sentence about credit back: "10%+ ". A rate above the usual one isn't named. */
export function ratePrefix({ variableRateSupported, planPercent }: Rates) {
  if (!planPercent || planPercent > USUAL_RATE) return '';
  return `${planPercent}%${variableRateSupported ? '+' : ''} `;
}

export const HOW_IT_IS_EARNED =
  'Savora Cash Back is earned on food & beverage card spend at time of checkout. Earn even more by referring friends.';

/** Older entries have no type, and are told by their label. */
export const isCredit = (entry: Pick<CreditBackEntry, 'transactionType' | 'actionLabel'>) =>
  entry.transactionType === undefined
    ? ['Earned', 'Completed'].includes(entry.actionLabel)
    : entry.transactionType === 'credit';

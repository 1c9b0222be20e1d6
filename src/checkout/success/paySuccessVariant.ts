import type { Money } from '@/core/money';
import { type CheckAverage, checkAverages } from '@/store/records/catalog';
import type { FeatureFlag } from '@/store/records/features';

export type PaySuccessVariant = 'control' | 'cashback' | 'next_stop' | 'counter';

export const ANIMATED_VARIANTS: ReadonlySet<PaySuccessVariant> = new Set([
  'cashback',
  'next_stop',
  'counter',
]);

/** From the moment that the result shows until the amount earned stands on the screen. */
export const CONFETTI_DELAY_MS: Record<PaySuccessVariant, number> = {
  control: 0,
  cashback: 3200,
  next_stop: 3200,
  counter: 5200,
};

const variantsByFlag = new Map<unknown, PaySuccessVariant>([
  ['cashback', 'cashback'],
  ['next_spot', 'next_stop'],
  ['counter', 'counter'],
]);

export const mapFlagToVariant = (flag: Pick<FeatureFlag, 'active' | 'variant'>) =>
  (flag.active && variantsByFlag.get(flag.variant)) || 'control';

/** The least that an average bill of each tier comes to, in dollars. */
export const CHECK_AVG_LOWER_BOUND: Record<CheckAverage, number> = {
  very_low: 5,
  low: 10,
  mid: 25,
  high: 50,
  very_high: 100,
};

export const getAffordableCheckAverages = (balance: Money): CheckAverage[] =>
  checkAverages.filter((tier) => CHECK_AVG_LOWER_BOUND[tier] <= balance.value);

import { percent } from '@/core/money';
import type {
  ActiveSubscriptionLevel,
  CreditOption,
  SubscriptionLevel,
} from '@/store/records/cash';

/** Percentage points. */
const LEAST_ADVANTAGE = 5;

/** The balance earns no credit back: so its bonus should beat the plan's rate, where any does. */
export function optionsOnOffer(options: CreditOption[], plan?: ActiveSubscriptionLevel) {
  if (!plan?.creditBackPercentage) return options;
  const least = percent(plan.creditBackPercentage) + LEAST_ADVANTAGE;
  const worthwhile = options.filter(({ bonus }) => bonus >= least);
  return worthwhile.length > 0 ? worthwhile : options;
}

/** Prices may be read anew after the choice: what is shown and bought is what the option's row says now. */
export const asListed = <Chosen extends CreditOption | undefined>(
  chosen: Chosen,
  options: CreditOption[],
): CreditOption | Chosen => options.find(({ id }) => id === chosen?.id) ?? chosen;

const isForCheckout = ({ type }: SubscriptionLevel) => type === 'checkout_upsell';

export function levelsOnOffer(all: SubscriptionLevel[], plan?: ActiveSubscriptionLevel) {
  const levels = all.filter((level) => !isForCheckout(level) || level.id === plan?.id);
  const mostFreeMonths = Math.max(...levels.map(({ freeMonthCount }) => freeMonthCount));
  return {
    levels,
    checkoutLevels: all.filter(isForCheckout),
    promotedSubscriptionLevel: levels.find((level) => level.freeMonthCount === mostFreeMonths),
    balanceUpsell: levels.some(({ type }) => type === 'big_balance_upsell'),
  };
}

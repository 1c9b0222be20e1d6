import type { DateTime } from 'luxon';
import { type Money, money, sum } from '@/core/money';
import { menuScheduleIsActive } from '../orderingHours';
import type { PricingRules } from '../orderMenu';
import type { GroupSelections } from '../selections';

/**
 * What so many units cost, after `offset` others were priced by the same rule. Nothing when the
 * strategy sets no price of its own. `selections` are those beside the priced thing.
 */
export function calculatePricingRule(
  orderTime: DateTime,
  count: number,
  offset: number,
  strategy: string | undefined,
  rules: PricingRules | undefined,
  selections: GroupSelections = {},
): Money | undefined {
  if (!rules) return undefined;
  switch (strategy) {
    case 'TIME_SPECIFIC_PRICE':
      return priceAt(orderTime, rules).multiply(count);
    case 'SEQUENCE_PRICE':
      return sequenceSum(rules.sizeSequencePricingRules[0], count, offset);
    case 'SIZE_SEQUENCE_PRICE':
      return sequenceSum(ruleForSize(rules, selections), count, offset);
    default:
      return undefined;
  }
}

function priceAt(orderTime: DateTime, { timeSpecificPricingRules: rules }: PricingRules): Money {
  const active = rules.find(({ schedule }) =>
    schedule.some((entry) => menuScheduleIsActive(orderTime, entry)),
  );
  return money(active ? active.timeSpecificPrice : rules[0]?.basePrice);
}

/** While no size is chosen, a rule that names none fits. */
function ruleForSize(rules: PricingRules, selections: GroupSelections) {
  const [size] = Object.keys(selections[rules.sizeSpecificPricingId ?? ''] ?? {});
  return rules.sizeSequencePricingRules.find(({ sizeId }) => sizeId === size);
}

type SequenceRule = PricingRules['sizeSequencePricingRules'][number];

/** Every unit past the end of the list costs what the last one does. */
function sequenceSum(rule: SequenceRule | undefined, count: number, offset: number): Money {
  const prices = rule?.sequencePrices ?? [];
  const priceOf = (unit: number) => prices[Math.min(offset + unit, prices.length - 1)]?.price ?? 0;
  return sum(Array.from({ length: count }, (_, unit) => priceOf(unit)));
}

import type { DateTime } from 'luxon';
import { type Money, money, sum } from '@/core/money';
import type { ModifierGroup, ModifierGroups, ModifierOption } from '../orderMenu';
import type { GroupSelections, OptionSelections, SizeSelectionIndex } from '../selections';
import { calculatePricingRule } from './calculatePricingRule';

/** What prices depend on, besides the member's choices. */
export type PriceTerms = {
  /** In the location's time zone. */
  orderTime: DateTime;
  /** All of the menu's groups: nested ones and sizes are looked up here. */
  groups: ModifierGroups;
};

/** An option with its nested choices. These count once, however often the option is taken. */
export function calculateOptionPrice(
  terms: PriceTerms,
  group: ModifierGroup,
  option: ModifierOption,
  offset: number,
  selections: GroupSelections,
): Money {
  const { quantity = 1, modifiers = {} } = selections[group.posId]?.[option.posId] ?? {};
  const { pricingStrategy, pricingRules } = group;
  const isBasePriced = option.pricingStrategy === 'BASE_PRICE' || !option.pricingRules;
  const byRule = isBasePriced
    ? undefined
    : calculatePricingRule(
        terms.orderTime,
        quantity,
        offset,
        pricingStrategy,
        pricingRules,
        selections,
      );
  const own = byRule ?? money(option.price).multiply(quantity);
  return own.add(calculateModifierSelectionPrices(terms, modifiers));
}

/** All choices together, for one unit of the item. */
export const calculateModifierSelectionPrices = (
  terms: PriceTerms,
  selections: GroupSelections | SizeSelectionIndex,
): Money =>
  sum(
    Object.entries(selections).map(([id, chosen]) => {
      const group = terms.groups[id];
      return group ? groupPrice(terms, group, selections) : sizePrice(terms, id, chosen);
    }),
  );

/** The places in a sequence go by the menu's order, whichever option the member chose first. */
function groupPrice(terms: PriceTerms, group: ModifierGroup, selections: GroupSelections): Money {
  let total = money(0);
  let counted = 0;
  for (const option of group.modifierOptions) {
    const selection = selections[group.posId]?.[option.posId];
    if (!selection) continue;
    total = total.add(calculateOptionPrice(terms, group, option, counted, selections));
    counted += selection.quantity;
  }
  return total;
}

function sizePrice({ groups }: PriceTerms, sizeId: string, chosen: OptionSelections): Money {
  const sizes = groups[chosen[sizeId]?.parentId ?? '']?.modifierOptions;
  return money(sizes?.find(({ posId }) => posId === sizeId)?.price);
}

// What follows from the choices that a member has made for one item.
import { type Money, money, sum } from '@/core/money';
import type { ModifierGroup, OrderMenuItem, Portion } from '../orderMenu';
import { calculatePricingRule } from '../pricing/calculatePricingRule';
import { calculateModifierSelectionPrices, type PriceTerms } from '../pricing/optionPrices';
import type { GroupSelections, PortionSelections } from '../selections';
import type { ItemCounts } from '../stock';
import { summarize } from './modifierLabels';
import { isModifierValid, isRequired } from './validity';

/**
 * `useMenuItemPortions` turns the group ids of a portion into the groups themselves; an id that
 * the menu lacks is gone by then.
 */
export type ResolvedPortion = Omit<Portion, 'modifiers'> & { modifiers: ModifierGroup[] };

/**
 * Looks one level deep: a group without options goes, but a portion whose groups are all empty
 * stays, because it still has their keys.
 */
const withoutEmpty = <Entry extends object>(entries: Record<string, Entry>) =>
  Object.fromEntries(Object.entries(entries).filter(([, entry]) => Object.keys(entry).length > 0));

/** Of the item's own groups only a required one can be incomplete. */
export function judgeGroups(modifiers: ModifierGroup[], held: GroupSelections, terms: PriceTerms) {
  const modifierSelections = withoutEmpty(held);
  // An optional Dip with Chili chosen passes even while the required Heat below Chili is open. A
  // required group is also judged by what is nested in it.
  const incompleteModifiers = modifiers.filter(
    (group) => isRequired(group) && !isModifierValid(group, held[group.posId], terms.groups),
  );
  return {
    modifierSelections,
    incompleteModifiers,
    allModifiersValid: incompleteModifiers.length === 0,
    modificationLabels: summarize(modifierSelections, terms),
    additionalCost: calculateModifierSelectionPrices(terms, modifierSelections),
  };
}

/**
 * Goes through every portion, chosen or not, and through optional groups too. A portion without an
 * entry is judged as having no selections, so a required group with a minimum above 0 makes it
 * incomplete.
 */
export function judgePortions(
  portions: ResolvedPortion[],
  held: PortionSelections,
  terms: PriceTerms,
) {
  const portionSelections = withoutEmpty(held);
  const chosen = Object.values(portionSelections);
  const incompletePortions = portions.filter(({ posId, modifiers }) =>
    modifiers.some((group) => !isModifierValid(group, held[posId]?.[group.posId], terms.groups)),
  );
  return {
    portionSelections,
    incompletePortions,
    allPortionsValid: incompletePortions.length === 0,
    portionLabels: chosen.flatMap((selections) => summarize(selections, terms)),
    additionalCost: sum(
      chosen.map((selections) => calculateModifierSelectionPrices(terms, selections)),
    ),
  };
}

/** One unit without its options. */
export const unitPriceOf = (
  { pricingStrategy, pricingRules, price }: OrderMenuItem,
  selections: GroupSelections,
  { orderTime }: PriceTerms,
): Money =>
  calculatePricingRule(orderTime, 1, 0, pricingStrategy, pricingRules, selections) ?? money(price);

/** The chosen options, nested ones too, of whose item nothing is left. */
export const findStockConstrained = (
  selections: GroupSelections,
  remaining: ItemCounts,
): { name: string; quantity: 0 }[] =>
  Object.values(selections)
    .flatMap((chosen) => Object.values(chosen))
    .flatMap(({ option: { name, menuItemPosId = '' }, modifiers = {} }) => {
      // An item that the counts don't list is undefined here and doesn't put its option on the
      // list.
      const left = remaining[menuItemPosId];
      const nested = findStockConstrained(modifiers, remaining);
      // `useMenuItemOrder` passes counts from which this item's own choices are already taken off,
      // so 1 in stock and 1 chosen leaves 0 and lists the option.
      return left !== undefined && left <= 0 ? [{ name, quantity: 0 }, ...nested] : nested;
    });

// An option that is sold by size names a group whose options are the sizes.
import type { ModifierGroup, ModifierGroups, ModifierOption } from '../orderMenu';
import type { OptionSelections, SizeSelectionIndex } from '../selections';
import { calculateModifierSelectionPrices, type PriceTerms } from './optionPrices';

export const isSizePriced = (option: ModifierOption) => option.pricingStrategy === 'SIZE_PRICE';

export const sizeGroupOf = (option: ModifierOption, groups: ModifierGroups) =>
  groups[option.pricingRules?.sizeSpecificPricingId ?? ''];

export const transformModifierSelectionsToIndex = (sizes: OptionSelections): SizeSelectionIndex =>
  Object.fromEntries(Object.entries(sizes).map(([id, size]) => [id, { [id]: size }]));

/** The sizes chosen for the option. `selections` are those of the option's own group. */
export function sizeSelectionsHelper(
  option: ModifierOption,
  sizeGroup: ModifierGroup,
  selections: OptionSelections,
): [sizes: OptionSelections, names: string[]] {
  const sizes: OptionSelections = {};
  const names: string[] = [];
  for (const [id, chosen] of Object.entries(selections[option.posId]?.modifiers ?? {})) {
    const size = sizeGroup.modifierOptions.find(({ posId }) => posId === id);
    if (!size) continue;
    names.push(size.name);
    Object.assign(sizes, chosen);
  }
  return [sizes, names];
}

/** The dollars that the sizes cost. */
export const sizePricingHelper = (
  isSizePricing: boolean,
  terms: PriceTerms,
  sizes: OptionSelections,
): number | undefined =>
  isSizePricing
    ? calculateModifierSelectionPrices(terms, transformModifierSelectionsToIndex(sizes)).value
    : undefined;

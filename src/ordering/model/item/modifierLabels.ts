/*
 * Puts a member's choices into words, one row per group. The selections are first turned into a
 * tree of labels that follows the nesting of groups and options, then the tree is joined into one
 * text with nested labels in parentheses. An option's wording depends on how its quantity compares
 * with its default and on whether the group allows a single choice; its price note comes from the
 * plain price or the chosen size.
 */
import { formatCurrency, money } from '@/core/money';
import type { ModifierGroup, ModifierOption } from '../orderMenu';
import type { PriceTerms } from '../pricing/optionPrices';
import {
  isSizePriced,
  sizeGroupOf,
  sizePricingHelper,
  sizeSelectionsHelper,
} from '../pricing/sizePricing';
import type { GroupSelections, OptionSelections } from '../selections';
import { resolveGroups } from './resolveGroups';

/** A group's name, and what was chosen in it. */
export type ModifierSummary = { name: string; label: string };

export type ModLabelConfig = { modLabel: string; nestedModLabelConfigs: ModLabelConfig[] };

/** A row for each group, in the order of the selections. */
export const summarize = (selections: GroupSelections, terms: PriceTerms): ModifierSummary[] =>
  Object.entries(selections).flatMap(([id, chosen]) => {
    const group = terms.groups[id];
    // Selections whose group isn't in the terms give no row.
    return group ? getModifierSummary(group, chosen, terms) : [];
  });

export const getModifierSummary = (
  group: ModifierGroup,
  selections: OptionSelections | undefined,
  terms: PriceTerms,
): ModifierSummary => ({
  name: group.name,
  label: transformModLabelConfigsToLabel(labelConfigsOf(group, selections ?? {}, terms)),
});

function labelConfigsOf(
  group: ModifierGroup,
  selections: OptionSelections,
  terms: PriceTerms,
): ModLabelConfig[] {
  return group.modifierOptions.flatMap((option) => {
    const modLabel = createModificationLabel(group, option, selections, terms);
    // An option without a label also leaves out what is nested below it. This ends the recursion
    // for a group that contains itself, since the empty selections further down give no labels.
    if (!modLabel) return [];
    const nestedModLabelConfigs = resolveGroups(option, terms.groups).flatMap((nested) =>
      labelConfigsOf(nested, selections[option.posId]?.modifiers?.[nested.posId] ?? {}, terms),
    );
    return { modLabel, nestedModLabelConfigs };
  });
}

/** "Extra Cheese (+$2.00), Bacon (+$1.00) (Crispy)" */
export const transformModLabelConfigsToLabel = (configs: ModLabelConfig[]): string =>
  configs
    .filter(({ modLabel }) => modLabel)
    .map(({ modLabel, nestedModLabelConfigs: nested }) =>
      nested.length > 0 ? `${modLabel} (${transformModLabelConfigsToLabel(nested)})` : modLabel,
    )
    .join(', ');

/** `selections` are those of the group. An option that isn't among them has no label. */
export function createModificationLabel(
  group: ModifierGroup,
  option: ModifierOption,
  selections: OptionSelections,
  terms: PriceTerms,
): string | undefined {
  const quantity = selections[option.posId]?.quantity;
  // A quantity of 0 isn't the same as a missing entry: for a default option it can give a “No …”
  // label.
  if (quantity === undefined) return undefined;
  const name = option.name + priceNote(option, quantity, selections, terms);
  const isDefault = option.defaultQuantity > 0;
  const isSingleChoice = group.maxSelections === 1;

  // In a single-choice group a removed default stays silent, and the option chosen in its place
  // reads “Swapped”.
  if (isDefault && quantity === 0) return isSingleChoice ? undefined : `No ${name}`;
  // A default of 1 raised to 2 reads “Extra”, without the number.
  if (isDefault && quantity > option.defaultQuantity) return `Extra ${name}`;
  if (!isDefault && quantity > 0 && isSingleChoice && group.defaultOptions.length > 0)
    return `Swapped ${name}`;
  return quantity > 1 ? `${quantity}x ${name}` : name;
}

function priceNote(
  option: ModifierOption,
  quantity: number,
  selections: OptionSelections,
  terms: PriceTerms,
): string {
  const sizeGroup = isSizePriced(option) && sizeGroupOf(option, terms.groups);
  // The note is for all units: $1 taken twice gives “(+$2.00)”. A price of 0 adds none.
  if (!sizeGroup)
    return option.price ? ` (+${formatCurrency(money(option.price).multiply(quantity))})` : '';

  const [sizes, [size]] = sizeSelectionsHelper(option, sizeGroup, selections);
  // An option priced by size has no note until a size is chosen.
  if (size === undefined) return '';
  const price = sizePricingHelper(true, terms, sizes);
  return price ? ` (${size} +${formatCurrency(price)})` : ` (${size})`;
}

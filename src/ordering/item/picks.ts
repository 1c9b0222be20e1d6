// What a press on an option does to the choices of its group.
import { createDefaultSelections } from '../model/item/createDefaultSelections';
import { resolveGroups } from '../model/item/resolveGroups';
import type { ModifierGroup, ModifierGroups, ModifierOption } from '../model/orderMenu';
import { isSizePriced, transformModifierSelectionsToIndex } from '../model/pricing/sizePricing';
import type { ModifierSelection, OptionSelections } from '../model/selections';
import type { ItemCounts } from '../model/stock';

/** An option, its group, and what is chosen in that group. */
export type OptionInGroup = {
  option: ModifierOption;
  modifier: ModifierGroup;
  value: OptionSelections;
};

export const quantityOf = ({ option, value }: OptionInGroup) => value[option.posId]?.quantity ?? 0;

/** A maximum of 0 is none. */
export const isFull = ({ modifier: { maxSelections }, value }: OptionInGroup) =>
  Object.values(value).reduce((units, { quantity }) => units + quantity, 0) >=
  (maxSelections || Infinity);

/** How many more of the option each unit of the item can have. It may be a fraction. */
export const allowanceOf = (option: ModifierOption, stock: ItemCounts, itemQuantity: number) =>
  (stock[option.menuItemPosId ?? ''] ?? Infinity) / itemQuantity;

/** A chosen option keeps its control when the stock runs out, so that it can be taken back. */
export function controlOf(row: OptionInGroup, allowance: number) {
  const { option, modifier } = row;
  if (allowance < 1 && quantityOf(row) === 0) return 'outOfStock';
  if (option.allowsDuplicates && !isSizePriced(option)) return 'stepper';
  return modifier.isMultiSelect && modifier.maxSelections !== 1 ? 'checkbox' : 'radio';
}

/** The option takes the place of all others. With sizes it is chosen even if it was before. */
export const toggleSingle = (row: OptionInGroup, sizes?: OptionSelections): OptionSelections =>
  quantityOf(row) > 0 && !sizes ? {} : entryOf(row, 1, sizes);

/** Nothing when the group is full. */
export function toggleAmongOthers(row: OptionInGroup, sizes?: OptionSelections) {
  if (quantityOf(row) > 0 && !sizes) return without(row);
  return isFull(row) ? undefined : { ...row.value, ...entryOf(row, 1, sizes) };
}

/** The limit that forbids a new count of an add-on. A lower one is always allowed. */
export function limitOnCount(row: OptionInGroup, count: number, maxQuantity: number) {
  if (count < quantityOf(row)) return undefined;
  if (count > maxQuantity) return 'stock';
  return isFull(row) ? 'maximum' : undefined;
}

/** The choices nested below the add-on start over. */
export const withCount = (row: OptionInGroup, count: number): OptionSelections =>
  count === 0 ? without(row) : { ...row.value, ...entryOf(row, count) };

/** A pick opens the option's own groups. Of their defaults only those that are items are taken. */
export function withNestedDefaults(
  { option, value }: OptionInGroup,
  stock: ItemCounts,
  groups: ModifierGroups,
): OptionSelections {
  const picked = value[option.posId];
  if (!picked) return value;
  const isItem = ({ menuItemPosId }: ModifierOption) => menuItemPosId !== undefined;
  const defaults = createDefaultSelections(resolveGroups(option, groups), stock, groups, isItem);
  const modifiers = { ...defaults, ...picked.modifiers };
  return { ...value, [option.posId]: { ...picked, modifiers } };
}

function entryOf({ option, modifier }: OptionInGroup, quantity: number, sizes?: OptionSelections) {
  const entry: ModifierSelection = {
    option,
    posId: option.posId,
    parentId: modifier.posId,
    quantity,
    ...(sizes && { modifiers: transformModifierSelectionsToIndex(sizes) }),
  };
  return { [option.posId]: entry };
}

const without = ({ option, value }: OptionInGroup): OptionSelections =>
  Object.fromEntries(Object.entries(value).filter(([posId]) => posId !== option.posId));

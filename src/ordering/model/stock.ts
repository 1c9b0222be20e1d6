import type { BasketLine } from './basketLine';
import type { ModifierOption, StockMap } from './orderMenu';
import type { GroupSelections } from './selections';

/** Units by the item's id. Among those that remain, an item without an entry is unlimited. */
export type ItemCounts = Record<string, number>;

type Count = [itemId: string, units: number];

export function convertMenuItemAvailabilityToStockRemaining(stock: StockMap): ItemCounts {
  const remaining: ItemCounts = {};
  for (const [itemId, left] of Object.entries(stock)) {
    if (typeof left === 'number') remaining[itemId] = left;
    if (left === 'OUT_OF_STOCK') remaining[itemId] = 0;
  }
  return remaining;
}

/** A count may fall below 0. */
export const calculateRemainingStock = (remaining: ItemCounts, used: ItemCounts): ItemCounts =>
  Object.fromEntries(
    Object.entries(remaining).map(([itemId, left]) => [itemId, left - (used[itemId] ?? 0)]),
  );

/** For one unit of the item. A nested choice counts once, however often the option above it does. */
export const getMenuItemsUsedByModifier = (selections?: GroupSelections): ItemCounts =>
  addUp(linkedItems(selections));

type Line = { menuItemId: string; quantity: number; modifiers?: GroupSelections };

/** What a line of the basket takes from the stock. The choices for its portions take nothing. */
export const getMenuItemsUsedByItemOrder = ({
  menuItemId,
  quantity,
  modifiers,
}: Line): ItemCounts =>
  addUp([
    [menuItemId, quantity],
    ...linkedItems(modifiers).map(([itemId, units]): Count => [itemId, units * quantity]),
  ]);

/** What the lines leave of a menu's stock. */
export const stockAfter = (stock: StockMap, lines: Line[]): ItemCounts =>
  lines
    .map(getMenuItemsUsedByItemOrder)
    .reduce(calculateRemainingStock, convertMenuItemAvailabilityToStockRemaining(stock));

/** In an id with a point, the second part names the item whose stock the option draws on. */
export const stockIdOf = ({ posId }: { posId: string }) => posId.split('.')[1];

/** What a line lacks: its own item, or choices on it. */
export const soldOutParts = (
  { menuItemId, name, portions, modifiers }: BasketLine,
  isSoldOut: (itemId: string) => boolean,
): string[] => [
  ...(isSoldOut(menuItemId) ? [name] : []),
  ...[...Object.values(portions), modifiers]
    .flatMap(chosenOptions)
    .filter((option) => isSoldOut(stockIdOf(option) ?? option.posId))
    .map((option) => option.name),
];

const chosenOptions = (selections: GroupSelections): ModifierOption[] =>
  Object.values(selections)
    .flatMap((group) => Object.values(group))
    .filter(({ quantity }) => quantity > 0)
    .flatMap(({ option, modifiers = {} }) => [option, ...chosenOptions(modifiers)]);

function linkedItems(selections: GroupSelections = {}): Count[] {
  return Object.values(selections)
    .flatMap((group) => Object.values(group))
    .flatMap(({ option: { menuItemPosId }, quantity, modifiers }) => {
      const nested = linkedItems(modifiers);
      return menuItemPosId ? [[menuItemPosId, quantity], ...nested] : nested;
    });
}

function addUp(counts: Count[]): ItemCounts {
  const sums: ItemCounts = {};
  for (const [itemId, units] of counts) sums[itemId] = (sums[itemId] ?? 0) + units;
  return sums;
}

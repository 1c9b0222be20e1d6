/*
 * Builds the choices an item starts with by walking its groups and, through recursion, the groups
 * below each chosen option. Within a level, chosen units of a menu item are taken off a running
 * stock, so an earlier group can leave nothing for a later one.
 */
import type { ModifierGroup, ModifierGroups, ModifierOption } from '../orderMenu';
import type { GroupSelections, OptionSelections } from '../selections';
import { calculateRemainingStock, type ItemCounts } from '../stock';
import { resolveGroups } from './resolveGroups';

/** A menu may nest a group inside itself. */
const MAX_DEPTH = 25;

/** The default options of these groups, as far as each group's maximum and the stock allow. */
export function createDefaultSelections(
  modifiers: ModifierGroup[],
  stock: ItemCounts,
  groups: ModifierGroups,
  isEligible: (option: ModifierOption) => boolean = () => true,
  depth = 0,
): GroupSelections {
  if (depth >= MAX_DEPTH) return {};
  const defaults: GroupSelections = {};
  let left = stock;
  for (const group of modifiers) {
    const chosen: OptionSelections = {};
    for (const option of group.modifierOptions.filter(isEligible)) {
      // The maximum counts options, not units; 0 or a missing one sets no limit.
      if (group.maxSelections && Object.keys(chosen).length >= group.maxSelections) break;
      const { posId, menuItemPosId, defaultQuantity } = option;
      // A default of 2 with 1 left gives 1. An item missing from the stock isn't limited.
      const quantity = Math.min(defaultQuantity, left[menuItemPosId ?? ''] ?? defaultQuantity);
      if (quantity <= 0) continue;
      if (menuItemPosId) left = calculateRemainingStock(left, { [menuItemPosId]: quantity });
      const nested = createDefaultSelections(
        resolveGroups(option, groups),
        left,
        groups,
        isEligible,
        depth + 1,
      );
      chosen[posId] = { option, posId, parentId: group.posId, quantity, modifiers: nested };
    }
    // A group without defaults still gets its empty entry.
    defaults[group.posId] = chosen;
  }
  return defaults;
}

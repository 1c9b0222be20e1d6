/*
 * Holds the state of one item while the member puts it together: quantity, option choices and
 * portion choices. The two lower hooks own the selections and judge them; the main hook combines
 * their results with the unit price and the stock that the rest of the order leaves. Changes go
 * through the returned setters, and prices, labels and validity are derived anew on each render.
 */
import type { DateTime } from 'luxon';
import { useState } from 'react';
import { sum } from '@/core/money';
import { useCurrentOrder } from '@/ordering/order/CurrentOrderProvider';
import type { BasketLine } from '../basketLine';
import type { OrderMenu, OrderMenuItem } from '../orderMenu';
import type { PortionSelections } from '../selections';
import { calculateRemainingStock, getMenuItemsUsedByItemOrder, stockAfter } from '../stock';
import { createDefaultSelections } from './createDefaultSelections';
import { findStockConstrained, judgeGroups, judgePortions, unitPriceOf } from './itemChoices';
import { resolveGroups } from './resolveGroups';

export type MenuItemOrder = ReturnType<typeof useMenuItemOrder>;

/** The time is one in the location's zone. */
type Subject = [menu: OrderMenu, item: OrderMenuItem, orderTime: DateTime, edited?: BasketLine];

/** The member's choices for one item, from its defaults or from a line of the basket. */
export function useMenuItemOrder(...[menu, item, orderTime, edited]: Subject) {
  const { order } = useCurrentOrder();
  const [quantity, setQuantity] = useState(edited?.quantity ?? 1);
  const portionPart = useMenuItemPortions(menu, item, orderTime, edited);
  const groupPart = useMenuItemModifiers(menu, item, orderTime, edited);
  const { modifierSelections } = groupPart;

  const unitPrice = unitPriceOf(item, modifierSelections, { orderTime, groups: menu.modifiers });
  const menuItemsUsed = getMenuItemsUsedByItemOrder({
    menuItemId: item.posId,
    quantity,
    modifiers: modifierSelections,
  });
  // The line being edited is left out, because the current choices stand in for its stored
  // amounts, which would otherwise count twice.
  const otherLines = order.items.filter(({ id }) => id !== edited?.id);
  const menuItemsRemaining = calculateRemainingStock(
    stockAfter((order.menu ?? menu).itemAvailability, otherLines),
    menuItemsUsed,
  );

  // Both parts have `defaultSelections` and `additionalCost`; the later spread wins, so callers
  // see those of the item's own groups. The price adds both costs to the unit price before
  // multiplying: $10, $1 and $2 make $26 for 2.
  return {
    ...portionPart,
    ...groupPart,
    quantity,
    setQuantity,
    price: sum([unitPrice, portionPart.additionalCost, groupPart.additionalCost]).multiply(
      quantity,
    ),
    summary: [...portionPart.portionLabels, ...groupPart.modificationLabels].filter(
      ({ label }) => label,
    ),
    menuItemsUsed,
    menuItemsRemaining,
    stockConstrainedModifiers: findStockConstrained(modifierSelections, menuItemsRemaining),
    isValidOrder: groupPart.allModifiersValid && portionPart.allPortionsValid,
  };
}

export function useMenuItemModifiers(...[{ modifiers: groups }, item, orderTime, edited]: Subject) {
  const { order } = useCurrentOrder();
  const modifiers = resolveGroups(item, groups);
  // Only the result of the first render is kept. Later changes of the stock don't move the
  // defaults, and another item needs a fresh mount, or the old selections stay.
  const [defaultSelections] = useState(() =>
    createDefaultSelections(modifiers, order.menuItemsRemaining, groups),
  );
  const [held, setModifierSelections] = useState(edited?.modifiers ?? defaultSelections);
  return {
    modifiers,
    defaultSelections,
    setModifierSelections,
    ...judgeGroups(modifiers, held, { orderTime, groups }),
  };
}

export function useMenuItemPortions(...[{ modifiers: groups }, item, orderTime, edited]: Subject) {
  const { order } = useCurrentOrder();
  // This is a new array on every render, so it doesn't suit as a dependency of an effect or a
  // memo.
  const portions = item.portions.map((portion) => ({
    ...portion,
    modifiers: resolveGroups(portion, groups),
  }));
  const [defaultSelections] = useState<PortionSelections>(() =>
    Object.fromEntries(
      portions.map(({ posId, modifiers }) => [
        posId,
        createDefaultSelections(modifiers, order.menuItemsRemaining, groups),
      ]),
    ),
  );
  // The portions of an edited line replace the defaults as a whole; nothing is filled in from
  // them.
  const [held, setPortionSelections] = useState(edited?.portions ?? defaultSelections);
  return {
    portions,
    defaultSelections,
    setPortionSelections,
    ...judgePortions(portions, held, { orderTime, groups }),
  };
}

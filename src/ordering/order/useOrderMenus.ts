import { useQuery } from '@tanstack/react-query';
import type { DateTime } from 'luxon';
import { useEffect, useLayoutEffect, useMemo } from 'react';
import { MINUTE, useCurrentTime } from '@/core/hooks/useCurrentTime';
import type { Location } from '@/domain/entities';
import { MENU_MODIFIER_REGISTRY } from '../model/modifierRegistry';
import type { ModifierGroups } from '../model/orderMenu';
import { convertFeed } from '../model/orderMenuData';
import { orderMenuQuery } from '../model/orderMenuQuery';
import { stockAfter } from '../model/stock';
import {
  findMenuItem,
  selectCurrentMenu,
  selectOffering,
  selectPrunedItems,
} from './orderSelectors';
import type { Order } from './orderState';

/**
 * The location's menus and hours, as they apply to the order. What it gives keeps its identity while
 * only the draft ticket or the way of paying changes, so that the menu's rows needn't be drawn again.
 */
export function useOrderMenus(
  { state: { locationId, isDelivery }, requestedPickupDate, currentMenuId, items }: Order,
  location: Location | undefined,
  setCurrentMenu: (posId: string) => void,
) {
  const { data: feed, isLoading } = useQuery({
    ...orderMenuQuery(locationId),
    enabled: location?.integratedOrderingSupported ?? true,
  });
  const modifierGroups = (feed && convertFeed(feed).menus[0]?.modifiers) ?? noGroups;
  useRegistered(feed && modifierGroups);

  const minute = Math.floor(useCurrentTime() / MINUTE) * MINUTE;
  const deliverySupported = location?.deliverySupported ?? false;
  const offering = useMemo(
    () => selectOffering(feed, { isDelivery, requestedPickupDate, deliverySupported }, minute),
    [feed, isDelivery, requestedPickupDate, deliverySupported, minute],
  );
  const { availableMenus, pickupAvailable, zonedPickupDate } = offering;

  const menu = selectCurrentMenu(availableMenus, currentMenuId);
  // The menu that the member reads stays, also when its hours end meanwhile.
  useEffect(() => {
    if (menu && currentMenuId === undefined) setCurrentMenu(menu.posId);
  }, [menu, currentMenuId, setCurrentMenu]);

  const ofBasket = useMemo(() => {
    const stock = menu?.itemAvailability ?? {};
    const menuItemsRemaining = stockAfter(stock, items);
    return {
      menuItemsRemaining,
      /** Also when the basket holds more than there is. */
      isSoldOut: (itemId: string) =>
        stock[itemId] === 'OUT_OF_STOCK' || (menuItemsRemaining[itemId] ?? 0) < 0,
      getMenuItem: (menuId: string, categoryId: string, itemId: string) =>
        findMenuItem(availableMenus, menuId, categoryId, itemId),
      getPrunedItems: (moment: DateTime) => selectPrunedItems(availableMenus, items, moment),
    };
  }, [availableMenus, menu, items]);

  const { getMenuItem, getPrunedItems } = ofBasket;
  /** Whether the kitchen makes the whole basket at the order's time. */
  const isServed =
    pickupAvailable &&
    getPrunedItems(zonedPickupDate).length === 0 &&
    items.every((line) => getMenuItem(line.menuId, line.categoryId, line.menuItemId).item);

  return { ...offering, ...ofBasket, isServed, menu, modifierGroups, isMenuLoading: isLoading };
}

const noGroups: ModifierGroups = {};

function useRegistered(groups: ModifierGroups | undefined) {
  useLayoutEffect(() => {
    MENU_MODIFIER_REGISTRY.current = groups;
    return () => {
      if (MENU_MODIFIER_REGISTRY.current === groups) MENU_MODIFIER_REGISTRY.current = undefined;
    };
  }, [groups]);
}

/*
 * Keeps the search text of a menu page and derives from it what there is to list. A change of the
 * text or the menus searches all menus again, picks the one to show and flattens its categories
 * into rows, each heading followed by its items.
 */
import { useMemo, useState } from 'react';
import type { OrderCategory, OrderMenu, OrderMenuItem } from '../model/orderMenu';
import { searchMenu } from './searchMenu';

export type MenuRow = OrderCategory | OrderMenuItem;

/**
 * The key alone decides, so a menu item must not get an `items` field.
 */
export const isHeading = (row: MenuRow): row is OrderCategory => 'items' in row;

export type MenuList = ReturnType<typeof useMenuList>;

export function useMenuList(menu: OrderMenu | undefined, menus: OrderMenu[]) {
  const [searchQuery, setSearchQuery] = useState('');
  const list = useMemo(() => buildMenuList(menu, menus, searchQuery), [menu, menus, searchQuery]);
  return { ...list, searchQuery, setSearchQuery };
}

/** The rows of the order's menu, or of the first other one that has something for the query. */
export function buildMenuList(chosen: OrderMenu | undefined, menus: OrderMenu[], query: string) {
  const results = menus
    .map((menu) => ({ menu, categories: searchMenu(menu, query) }))
    .filter(({ categories }) => categories.length > 0);
  // When no menu is chosen, or the chosen one has no hits, the first menu with hits stands in.
  // With none at all the lists stay empty.
  const shown = results.find(({ menu }) => menu.posId === chosen?.posId) ?? results[0];
  const categories = shown?.categories ?? [];
  return {
    menuList: results.map(({ menu }) => menu),
    currentMenu: shown?.menu,
    categories,
    stickyCategories: categories.filter(({ isRootCategory }) => isRootCategory),
    listViewItems: categories.flatMap((category): MenuRow[] => [category, ...category.items]),
  };
}

import { oncePerRecord } from '@/domain/cachedSelector';
import { santizeValue } from '@/domain/search/keySearch';
import type { OrderCategory, OrderMenu, OrderMenuItem } from '../model/orderMenu';

/** As with every search, with or without a query. */
const MOST_ITEMS = 101;

const foldNames = oncePerRecord((categories: OrderCategory[]) =>
  categories.map((category) => ({
    category,
    entries: category.items.map((item) => ({ item, name: santizeValue(item.name) })),
  })),
);

/** The menu's categories that have an item of such a name, each with these items alone. */
export function searchMenu(menu: Pick<OrderMenu, 'categories'>, query: string): OrderCategory[] {
  const wanted = santizeValue(query);
  const found: OrderCategory[] = [];
  for (const { category, entries } of foldNames(menu.categories)) {
    const items: OrderMenuItem[] = [];
    for (const { item, name } of entries) {
      if (name.includes(wanted)) items.push(item);
      if (items.length === MOST_ITEMS) break;
    }
    if (items.length > 0) found.push({ ...category, items });
  }
  return found;
}

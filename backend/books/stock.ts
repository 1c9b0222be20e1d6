import type { StockMap } from '@/ordering/model/orderMenu';
import type { MenuItemSubmission, ModifierSubmission } from '@/ordering/order/orderPayload';
import type { Place } from '../data/city';
import { usualStock } from '../data/ordering/orderMenus';
import type { Backend } from '../state';

type Entry = MenuItemSubmission | ModifierSubmission;

export const stockAt = ({ state }: Backend, { record }: Place): StockMap => ({
  ...usualStock,
  ...state.stock[record.id],
});

/** By the item's id. An option with a point in its id draws on the item named after it. */
function unitsTaken(entries: Entry[], taken = new Map<string, number>()) {
  for (const { item, quantity, modifiers } of entries) {
    const id = item.pos_id.replace(/^.*\./, '');
    taken.set(id, (taken.get(id) ?? 0) + quantity);
    unitsTaken(modifiers, taken);
  }
  return taken;
}

/** The ids of the items of which the order wants more than is left. */
export function soldOutIds(backend: Backend, place: Place, entries: Entry[]): string[] {
  const stock = stockAt(backend, place);
  return [...unitsTaken(entries)].flatMap(([id, units]) => {
    const left = stock[id];
    return left === 'OUT_OF_STOCK' || (typeof left === 'number' && left < units) ? id : [];
  });
}

export function takeFromStock(backend: Backend, place: Place, entries: Entry[]) {
  const stock = stockAt(backend, place);
  for (const [id, units] of unitsTaken(entries)) {
    const left = stock[id];
    if (typeof left === 'number') stock[id] = left - units;
  }
  backend.state.stock[place.record.id] = stock;
}

import { act } from 'react';
import { renderHook } from '@/core/hooks/renderHook';
import { getUserAddresses } from '@/domain/member/currentUser';
import { selectLocation } from '@/domain/selectors';
import type { BasketLine } from '@/ordering/model/basketLine';
import { CurrentOrderContext } from '@/ordering/order/CurrentOrderProvider';
import type { NestedModifierRequest } from '@/ordering/order/orderPages';
import { type CurrentOrder, useOnlineOrdering } from '@/ordering/order/useOnlineOrdering';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import { finish } from './inProcess';
import { inApp, wait } from './memberInProcess';

/** Takes orders at any hour, and delivers. */
export const OLIVE_AND_THYME = 10_020;

/** Does something to a screen, and lets the answers come. */
export async function doing(step: () => unknown, milliseconds = 1000) {
  await act(async () => void step());
  await wait(milliseconds);
}

/** For a test in Node: the signed-in member's order, once its menu is there. */
export async function openOrder(locationId = OLIVE_AND_THYME) {
  const addresses = await finish(getUserAddresses());
  store.dispatch(updateUser({ addresses }));
  const brand = selectLocation(store.getState(), locationId)?.getBrand();
  const place = { locationId, brandSlug: brand?.slug, groupSlug: brand?.getGroup()?.slug };
  const { latest, unmount } = renderHook(useOnlineOrdering, place, inApp);
  await wait();
  return { order: latest, unmount };
}

/** A hook inside one of the order's pages. */
export const insideOrder = <Result,>(
  order: CurrentOrder,
  useHook: () => Result,
  openNestedModifierConfig: (request: NestedModifierRequest) => void = () => {},
) =>
  renderHook(useHook, undefined, (probe) => (
    <CurrentOrderContext value={{ order, openNestedModifierConfig }}>{probe}</CurrentOrderContext>
  )).latest;

/** A line without choices. */
export const lineOf = (menuItemId: string, more: Partial<BasketLine> = {}): BasketLine => ({
  id: menuItemId,
  hash: menuItemId,
  menuId: 'all-day',
  categoryId: 'sides',
  menuItemId,
  name: menuItemId,
  quantity: 1,
  price: 5,
  portions: {},
  modifiers: {},
  ...more,
});

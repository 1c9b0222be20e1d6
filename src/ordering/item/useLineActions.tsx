import { useEffect, useRef } from 'react';
import { useTracking } from '@/core/events/tracking';
import { randomUUID } from '@/platform/system/uuid';
import { ask } from '@/ui/alert/ask';
import { showToast } from '@/ui/feedback/toast';
import type { MenuItemOrder } from '../model/item/useMenuItemOrder';
import { AmberAlertIcon } from '../order/AmberAlertIcon';
import type { OrderPageProps } from '../order/orderPages';

/** The basket is drawn without the line before the page below shows. */
const LEAVE_DELAY = 100;

/** The two ways in which the item's page changes the basket. Each ends the page, so only one ever runs. */
export function useLineActions(page: OrderPageProps<'MenuItemConfig'>) {
  const { order, menu, item, itemOrder } = page;
  const { log } = useTracking();
  const hasEnded = useRef(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);

  function saveLine(choices: MenuItemOrder) {
    if (hasEnded.current) return;
    hasEnded.current = true;
    page.goBack();
    showToast(itemOrder ? 'Your basket was updated' : 'Item added to your order', {
      bottomOffset: 100,
    });
    order.updateOrder({
      id: itemOrder?.id ?? randomUUID(),
      hash: randomUUID(),
      menuId: menu.posId,
      categoryId: item.categoryId,
      menuItemId: item.posId,
      name: item.name,
      price: choices.price.value,
      quantity: choices.quantity,
      portions: choices.portionSelections,
      modifiers: choices.modifierSelections,
    });
    log('order_menu_item', { project_location_id: order.location?.id });
  }

  async function removeLine(id: string) {
    if (!(await confirmRemoval()) || hasEnded.current) return;
    hasEnded.current = true;
    order.removeItem(id);
    const leave = () => (order.items.length === 1 ? page.goBackTo('OrderMenu') : page.goBack());
    leaving.current = setTimeout(leave, LEAVE_DELAY);
  }

  return { saveLine, removeLine };
}

const confirmRemoval = () =>
  ask({
    title: 'Remove from order?',
    body: 'Are you sure that you want to remove this item from your order?',
    icon: <AmberAlertIcon width={100} />,
    actions: [{ text: 'Cancel' }, { text: 'Continue', style: 'normal', answer: true }],
  });

import type { OrderMode } from '@/ordering/model/orderMenu';
import type { Address } from '@/store/records/user';
import { ask } from '@/ui/alert/ask';
import { useAlert } from '@/ui/alert/useAlert';
import { useModal } from '@/ui/modals/useModal';
import type { CurrentOrder } from '../useOnlineOrdering';

const confirmBasketReset = (from: OrderMode, to: OrderMode) =>
  ask({
    status: 'error',
    title: 'Restart your order?',
    body: `Changing from ${from} to ${to} will reset your order due to item availability.`,
    actions: [{ text: 'Cancel' }, { text: 'Continue', style: 'normal', answer: true }],
  });

/** What a press on "Pickup" or "Delivery" does. The basket goes only when the mode does change. */
export function useModeChoice(order: CurrentOrder) {
  const { alert } = useAlert();
  const { openModal } = useModal();
  const { location, isDelivery } = order;
  const hasItems = order.items.length > 0;

  const refuse = (title: string, body: string) =>
    alert(title, body, { status: 'error', actions: [{ text: 'OK', style: 'normal' }] });

  function switchToDelivery() {
    if (isDelivery) return;
    order.clearBasket();
    order.setRequestedPickupDate(undefined);
    order.setIsDelivery(true);
  }

  function deliverTo(address?: Address) {
    order.setDeliveryAddress(address);
    // The selector hands over nothing when the member has deleted an address.
    if (address) switchToDelivery();
  }

  return {
    async onSelectPickup() {
      if (!isDelivery) return;
      if (hasItems && !(await confirmBasketReset('delivery', 'pickup'))) return;
      order.clearBasket();
      order.setIsDelivery(false);
    },

    async onSelectDelivery() {
      if (!location?.deliverySupported)
        return refuse('Delivery is not available', 'Please try another location\nor select pickup');
      if (!order.deliveryAvailable)
        return refuse(
          'Delivery is not\navailable right now',
          'Please try again later\nwhen the restaurant is open',
        );
      if (!isDelivery && hasItems && !(await confirmBasketReset('pickup', 'delivery'))) return;
      if (order.deliveryAddress) switchToDelivery();
      else openModal('AddressSelector', { pickupLocation: location, onSelect: deliverTo });
    },
  };
}

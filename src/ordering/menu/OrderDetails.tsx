import { useTracking } from '@/core/events/tracking';
import { useFeature } from '@/store/features';
import { useModal } from '@/ui/modals/useModal';
import { OrderLocationInfo } from '../order/header/OrderLocationInfo';
import { TakeoutMethodToggle } from '../order/header/TakeoutMethodToggle';
import { NEARBY_MILES, useDeliveryDistance } from '../order/header/useDeliveryDistance';
import type { OrderPageProps } from '../order/orderPages';

type OrderDetailsProps = Pick<OrderPageProps<'OrderMenu'>, 'order' | 'goToPage' | 'goBackTo'>;

/** Above the menu: pickup or delivery, where from, and when or where to. */
export function OrderDetails({ order, goToPage, goBackTo }: OrderDetailsProps) {
  const { location, isDelivery, deliveryAddress } = order;
  const { delivery } = useFeature();
  const { log } = useTracking();
  const { openModal } = useModal();
  const { doesAddressRequireAttention } = useDeliveryDistance(deliveryAddress);
  const isDeliverable = order.deliveryAvailable && order.deliveryInProximity;

  function adjustTime() {
    goToPage('PickupConfig', { onSubmit: () => goBackTo('OrderMenu') });
    log('click_adjust_order_time', { project_location_id: location?.id });
  }

  function chooseAddress() {
    if (location)
      openModal('AddressSelector', {
        pickupLocation: location,
        onSelect: order.setDeliveryAddress,
      });
  }

  return (
    <>
      {(delivery.active || isDelivery) && <TakeoutMethodToggle />}
      <OrderLocationInfo
        location={location}
        isDelivery={isDelivery}
        pickupLabel={order.pickupLabel}
        onPressTime={adjustTime}
        deliveryAddress={deliveryAddress?.tag || deliveryAddress?.label}
        deliveryLabel={order.deliveryEtaLabel}
        deliveryCharge={isDeliverable ? order.deliveryCharge : undefined}
        addressRequiresAttention={doesAddressRequireAttention(NEARBY_MILES)}
        onPressDeliveryLocation={chooseAddress}
      />
    </>
  );
}

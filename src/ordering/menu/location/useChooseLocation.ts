import { useTracking } from '@/core/events/tracking';
import type { Location } from '@/domain/entities';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { useModal } from '@/ui/modals/useModal';

/** Leads to a location's menu, or to the Pay modal where the location takes its orders elsewhere. */
export function useChooseLocation(page: OrderPageProps<'SelectLocation'>) {
  const { order, sheetRef, setTitle, goToLoader } = page;
  const { log } = useTracking();
  const { openModal } = useModal();

  return (location: Location) => {
    log('click_order_from_location', { project_location_id: location.id });
    goToLoader(async ({ goBack, replaceWithNext }, isAwaited) => {
      const brand = location.getBrand();
      setTitle(brand?.name ?? '');

      const config = await prefetchLocationRedemptionConfig(location.id).catch((failure) => {
        if (isAwaited()) throw failure;
      });
      if (!isAwaited()) return;
      if (!config?.order?.integrated) {
        openModal('Pay', { locationId: location.id, orderOnly: true });
        return goBack();
      }

      await order.prefetchMenu(location.id);
      if (!isAwaited()) return;
      order.setBrand(brand);
      // Not before: a touch on the map meanwhile would clear it or choose another.
      order.setLocation(location);
      replaceWithNext();
      setTimeout(() => sheetRef.current?.expand(), 100);
    });
  };
}

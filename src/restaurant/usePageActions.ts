import { useTracking } from '@/core/events/tracking';
import { hasReservationSupport } from '@/domain/catalog/reservationSupport';
import { sellsCredit } from '@/domain/catalog/sellsCredit';
import { selectLocation } from '@/domain/selectors';
import { useSettings } from '@/domain/storeHooks';
import type { GroupDetailActions } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { store } from '@/store/store';
import { useModal } from '@/ui/modals/useModal';
import type { Subject } from './blocks/blockProps';

const locationOf = (id?: number | string) =>
  id === undefined ? undefined : selectLocation(store.getState(), id);

/** What the page does for its own buttons, and for a link that opened it. */
export function usePageActions({ group, brand, location }: Subject): GroupDetailActions {
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { log } = useTracking();
  const { country } = useSettings();
  // In the US a gift is bought as cash, which counts everywhere.
  const canOnlyGive = country !== 'US' && group.balance > 0 && !sellsCredit(group);

  return {
    onPayBill: () =>
      openModal('Pay', {
        brandSlug: brand?.slug,
        locationId: country === 'US' ? undefined : location?.id,
      }),
    onOrder: (id) =>
      navigation.navigate('OnlineOrder', {
        brand,
        group,
        location: location ? undefined : locationOf(id),
      }),
    openMap: () => openModal('Map', { navigation, group, brand }),
    onMenu: (id) => openModal('Menu', { group, brand, location: locationOf(id) }),
    openTopUp: (options) => openModal('TopUp', { options, group }),
    onReservation(id) {
      const chosen = locationOf(id);
      const host = chosen?.getBrand() ?? brand;
      if (!host) return;
      log('click_location_reservations', {
        project_location_id: id,
        tap_target: 'top_header',
        brand_id: id === undefined ? host.id : undefined,
      });
      const bookable = hasReservationSupport(chosen) ? chosen : undefined;
      openModal('Reservation', { group, brand: host, location: bookable });
    },
    openGiftModal: () =>
      openModal('SendGift', {
        group,
        brand,
        houseAccount: group.accountTypes[0],
        initialGiftType: canOnlyGive ? 'existing' : undefined,
        allowTypeSelection: false,
      }),
    brand,
  };
}

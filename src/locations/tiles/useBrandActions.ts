import { useTracking } from '@/core/events/tracking';
import { NavigationRef } from '@/core/navigation';
import { hasReservationSupport } from '@/domain/catalog/reservationSupport';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { selectLocation } from '@/domain/selectors';
import type { CreditOption } from '@/store/records/cash';
import { store } from '@/store/store';
import { useModal } from '@/ui/modals/useModal';

export type Restaurant = { brand?: Brand; group?: BrandGroup; location?: Location };

/** What a member can do at a group, a brand or one location. */
export function useBrandActions({ brand, group, location }: Restaurant) {
  const { openModal, closeAllModals } = useModal();
  const { log } = useTracking();
  const place = { brandSlug: brand?.slug, locationId: location?.id };
  const locationOf = (id?: number | string) =>
    (id !== undefined && selectLocation(store.getState(), id)) || location;

  return {
    openPayModal: () => openModal('Pay', place),

    openMenuModal(locationId?: number | string) {
      log('click_location_menu', { project_location_id: location?.id });
      openModal('Menu', { group, brand, location: locationOf(locationId) });
    },

    openOrderModal() {
      if (location?.onlineOrderEnabled && !location.integratedOrderingSupported)
        return openModal('Pay', { orderOnly: true, ...place });
      closeAllModals();
      NavigationRef.current?.navigate('OnlineOrder', { brand, group, location });
    },

    openTopUpModal: (options?: CreditOption[]) => openModal('TopUp', { options, group }),

    /** Resolves when the location's details have come. */
    async openReservationModal(locationId?: number | string) {
      const owner = group ?? brand?.getGroup();
      if (!brand || !owner) return;
      const chosen = locationOf(locationId);
      log('click_location_reservations', {
        project_location_id: location?.id,
        tap_target: 'top_header',
        ...(!location && { brand_id: brand.id }),
      });
      const bookable = hasReservationSupport(chosen) ? chosen : undefined;
      openModal('Reservation', { group: owner, brand, location: bookable });
      // The modal asks for them too, and tells the member of a failure.
      if (chosen) await prefetchDetailedLocation(chosen.id).catch(() => {});
    },
  };
}

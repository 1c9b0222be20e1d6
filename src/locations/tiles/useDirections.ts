import { useTracking } from '@/core/events/tracking';
import { directionsLinks } from '@/domain/directionsLinks';
import type { Location } from '@/domain/entities';
import { linking } from '@/platform/internet/linking';
import { device } from '@/platform/system/device';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';

/** Lets the member choose the map app that shows the way to a restaurant. */
export function useDirections() {
  const { log } = useTracking();
  const { openModal } = useModal();
  const isIOS = device.platformName === 'ios';

  return function directToLocation(location: Location) {
    log('click_location_directions', { project_location_id: location.id });
    const links = directionsLinks(location);
    const actions: ContextMenuAction[] = [
      {
        label: 'Google Maps',
        onPress: () =>
          linking
            .openLink(isIOS ? links.googleMapsOnIOS : links.googleMapsOnAndroid)
            .catch(() => linking.openLink(links.googleMapsOnWeb)),
      },
      { label: 'Waze', onPress: () => linking.openLink(links.waze) },
    ];
    if (isIOS)
      actions.unshift({ label: 'Apple Maps', onPress: () => linking.openLink(links.appleMaps) });
    openModal('ContextMenu', { actions });
  };
}

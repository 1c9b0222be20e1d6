import { useEffect, useState } from 'react';
import { afterInteractions } from '@/core/async';
import { logIssue } from '@/core/events/record';
import { useLatest } from '@/core/hooks/useLatest';
import { useUser } from '@/domain/member/useUser';
import { locationProximityCache } from '@/domain/position/LocationProximityCache';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { ask } from '@/ui/alert/ask';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useModal } from '@/ui/modals/useModal';
import { SCREEN_WIDTH } from '@/ui/theme';
import { DistancedLocationIcon } from '../address/DistancedLocationIcon';
import { useOrderMenuLoader } from '../model/orderMenuQuery';
import type { OrderPageProps } from '../order/orderPages';
import { entryDecision } from './entryDecision';

/**
 * Loads the menu, and acts on how that ends. It tells whether the menu is there, and whether pickup or
 * delivery has been settled, on which the next page depends.
 */
export function useMenuEntry(page: OrderPageProps<'OrderMenu'>) {
  const { order, isActive, goBack, replaceWithPage } = page;
  const { location, pickupAvailable } = order;
  const { delivery } = useFeature();
  const savedAddresses = useUser()?.addresses ?? [];
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { showError } = useNetworkAlert();
  const { data, error } = useOrderMenuLoader(location?.id, {
    pickupDate: order.zonedPickupDate,
    pickupAvailable,
  });
  const isLoaded = data !== undefined;

  useDeferred(isLoaded && isActive && !pickupAvailable, () => replaceWithPage('PickupConfig'));

  // A quick member has chosen a mode or a menu before it is settled, and keeps them.
  const [first] = useState({ isDelivery: order.isDelivery, menuId: order.menu?.posId });
  // From here on the mode is the member's own choice.
  const [isSettled, setSettled] = useState(false);
  useDeferred(isLoaded && pickupAvailable, async () => {
    if (isSettled) return;
    setSettled(true);
    // After closing time the member comes here a second time, with a basket.
    const keepsPickup = order.items.length > 0 && !order.isDelivery;
    const { isDelivery, presetAddress, warnsOfDistance } = entryDecision({
      ...order,
      mayDeliver: delivery.active && !keepsPickup,
      savedAddresses,
      miles: locationProximityCache.toLocation(location)?.value,
    });
    const hasChosenPickup = first.isDelivery && !order.isDelivery;
    const hasChosenMenu = isDelivery === order.isDelivery && order.menu?.posId !== first.menuId;
    if (!hasChosenPickup && !hasChosenMenu) order.setIsDelivery(isDelivery);
    if (presetAddress) order.setDeliveryAddress(presetAddress);
    if (warnsOfDistance && !(await acceptsDistance())) goBack();
  });

  // A refresh that fails leaves the member the menu that they have.
  useDeferred(!isLoaded && error !== null, () => {
    if (order.legacyRedirectModal) {
      openModal('Pay', { locationId: location?.id, orderOnly: true });
      return navigation.goBack();
    }
    goBack();
    showError(error, {
      body: 'Unable to load menu for that location. Please select another location or try again later.',
      actions: [{ text: 'Done', style: 'normal' }],
    });
    logIssue(error?.message ?? '');
  });

  return { isLoaded, isSettled };
}

/** Runs the step after interactions whenever it becomes due, unless that is over by then. */
function useDeferred(isDue: boolean, step: () => void) {
  const latest = useLatest(step);
  useEffect(() => {
    let isWanted = isDue;
    if (isDue) afterInteractions(() => isWanted && latest.current());
    return () => {
      isWanted = false;
    };
  }, [isDue, latest]);
}

const acceptsDistance = () =>
  ask({
    title: 'This location looks far from you',
    body: "It looks like you're a bit far away from this takeout location. Do you want to continue?",
    icon: (
      <DistancedLocationIcon
        width={SCREEN_WIDTH / 2}
        accessibilityRole="image"
        accessibilityLabel="long distance icon"
      />
    ),
    actions: [
      { text: 'Go back', style: 'cancel' },
      { text: 'Continue', style: 'normal', answer: true },
    ],
  });

/*
 * Draws the bar at the bottom of a restaurant's page and decides which actions it offers. The
 * outer component checks whether the place supports any of them and sets the frame; the content is
 * either the caller's own component or the standard buttons. A location with open tabs gets a
 * single tab button in place of ordering and paying.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { useBrandActions } from '@/locations/tiles/useBrandActions';
import { Button } from '@/ui/buttons/Button';
import { ReturnIcon } from '@/ui/icons/arrows';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { useActiveOrders } from './history/activeOrdersQuery';
import { runningTabAt } from './openTab/openTabService';
import { useTabDetails } from './openTab/tabDetailsLauncher';

type GroupFooterProps = {
  group: BrandGroup;
  brand?: Brand;
  location?: Location;
  /** Without it there is no home button. */
  onPressHome?: () => void;
  /** In place of the buttons. */
  customFooter?: ComponentType<GroupFooterProps>;
};

/** Lies over the lower edge of a restaurant's page, when one can order, pay or open a tab there. */
export function GroupFooter(props: GroupFooterProps) {
  // A custom footer receives the same props as the standard buttons, and it too is left out when
  // nothing is supported.
  const { brand, location, customFooter: Content = Buttons } = props;
  const { borderColor, tileColor, insets } = useTheme();
  // A missing brand or location counts as supporting nothing. The return comes after the hook, so
  // the hooks run in the same order on each render.
  if (!brand?.onlineOrderSupported && !brand?.checkoutSupported && !location?.openTabSupported)
    return null;
  // Keeps clear of the device's lower inset, with a minimum: an inset of 34 gives 38, none gives
  // 14.
  const paddingBottom = Math.max(insets.bottom, 10) + 4;
  return (
    <View style={[styles.bar, { borderColor, backgroundColor: tileColor, paddingBottom }]}>
      <Content {...props} />
    </View>
  );
}

function Buttons({ group, brand, location, onPressHome }: GroupFooterProps) {
  const { tileAccent, fontColor } = useTheme();
  const { openOrderModal, openPayModal } = useBrandActions({ group, brand, location });
  const { closeAllModals } = useModal();
  const { log } = useTracking();

  function order() {
    // The event carries the brand's first location, which need not be the location prop.
    log('click_order_takeout', { project_location_id: brand?.location_ids[0] });
    // Closing comes first, since the other way round it could also close what openOrderModal has
    // just opened.
    closeAllModals();
    openOrderModal();
  }

  return (
    <View style={styles.row}>
      {onPressHome && (
        <Button
          circular
          accessibilityLabel="Home button"
          color={tileAccent}
          icon={<ReturnIcon fill={fontColor} />}
          onPress={() => onPressHome()}
          style={styles.home}
        />
      )}
      {location?.openTabSupported ? (
        <TabButton brand={brand} location={location} />
      ) : (
        <>
          {brand?.onlineOrderSupported && (
            <Button rounded label="Order" onPress={order} style={styles.button} />
          )}
          {brand?.checkoutSupported && (
            <Button rounded label="Pay Bill" onPress={openPayModal} style={styles.button} />
          )}
        </>
      )}
    </View>
  );
}

/**
 * As a component of its own, it calls useActiveOrders only where the location supports tabs.
 */
function TabButton({ brand, location }: { brand?: Brand; location: Location }) {
  const { accentColor, borderBlue } = useTheme();
  const { openModal } = useModal();
  const { openTabDetails } = useTabDetails();
  // Label, color and press all follow from this one value, so the button can't say "Open Tab" and
  // then show a running one.
  const tab = runningTabAt(useActiveOrders().inProgressOpenTabs, location.id);
  const openTab = () =>
    openModal('Pay', { brandSlug: brand?.slug, locationId: location.id, openTab: true });
  return (
    <Button
      rounded
      label={tab ? 'View Open Tab' : 'Open Tab'}
      color={tab ? borderBlue : accentColor}
      onPress={() => (tab ? openTabDetails(tab) : openTab())}
      style={styles.button}
    />
  );
}

/**
 * The bar is taken out of the layout, so the page beneath must leave room for it at its end.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    minHeight: 90,
    paddingTop: spacing.medium,
    paddingHorizontal: spacing.screenPadding,
    borderTopWidth: 2,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.08)',
  },
  row: { flexDirection: 'row', gap: 16 },
  home: { width: 54, height: 54 },
  button: { flex: 1, minWidth: 0, height: 54, paddingHorizontal: 8 },
});

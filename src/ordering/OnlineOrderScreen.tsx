import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import type { MapHandle } from '@/platform/map/map.types';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { ask } from '@/ui/alert/ask';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Concealable } from '@/ui/Concealable';
import { Pager } from '@/ui/pager/Pager';
import type { PagerControls } from '@/ui/pager/pagerTypes';
import { useTheme } from '@/ui/theme';
import { useMapRegion } from './menu/location/useMapRegion';
import { OrderMap, useMapLocations } from './OrderMap';
import { OrderSheet } from './OrderSheet';
import { AmberAlertIcon } from './order/AmberAlertIcon';
import { CurrentOrderProvider } from './order/CurrentOrderProvider';
import { OnlineOrderHeader } from './order/header/OnlineOrderHeader';
import type { OrderPages, SheetMode } from './order/orderPages';
import { OrderBackgroundHost, OrderFooterHost } from './order/orderPortals';
import { useOnlineOrdering } from './order/useOnlineOrdering';
import { orderPageConfig, orderPageList } from './orderPageConfig';

/** One order, from choosing the restaurant to paying: its pages stand in a sheet over a map. */
export function OnlineOrderScreen({ route, navigation }: ScreenProps<HomeRoutes, 'OnlineOrder'>) {
  const { group, brand, location } = route.params ?? {};
  const { backgroundColor, insets } = useTheme();
  const { log } = useTracking();
  const order = useOnlineOrdering({
    groupSlug: group?.slug,
    brandSlug: brand?.slug,
    locationId: location?.id,
  });

  const [startsOnMenu] = useState(location?.integratedOrderingSupported ?? false);
  const [title, setTitle] = useState('');
  const [sheetMode, setSheetMode] = useState<SheetMode>(
    startsOnMenu ? 'NON_DISMISSIBLE' : 'FULL_SCREEN',
  );
  const [mapDisabled, setMapDisabled] = useState(startsOnMenu);
  const [focusSelectedMarker, setFocusSelectedMarker] = useState(startsOnMenu);

  const mapRef = useRef<MapHandle>(null);
  const sheetRef = useRef<BottomSheet>(null);
  const pagerRef = useRef<PagerControls<OrderPages>>(null);
  const locations = useMapLocations(order, focusSelectedMarker);
  const [region, onRegionChange, initialRegion] = useMapRegion(locations);

  const wasDelivery = useRef(order.isDelivery);
  useEffect(() => {
    const hasSwitched = order.isDelivery && !wasDelivery.current;
    wasDelivery.current = order.isDelivery;
    // The sheet opens at its top by itself. Raised once more on its way, it would stay too high.
    if (!hasSwitched) return;
    const frame = requestAnimationFrame(() => sheetRef.current?.expand());
    return () => cancelAnimationFrame(frame);
  }, [order.isDelivery]);

  const hasItems = order.items.length > 0;
  // On iOS a swipe from the edge would throw the basket away without a question.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasItems }), [navigation, hasItems]);

  // "Order" at another restaurant, which a link has opened over this order, leads back here with new parameters.
  const followParams = useLatest(async () => {
    const isSameBrand = brand ? brand.slug === order.brandSlug : group?.slug === order.groupSlug;
    // A restaurant's page may name a location that takes no orders: those begin at another.
    const isSamePlace = !location?.integratedOrderingSupported || location.id === order.locationId;
    if ((isSameBrand && isSamePlace) || (hasItems && !(await confirmAbandon()))) return;
    navigation.replace('OnlineOrder', route.params);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever they come.
  useEffect(() => void followParams.current(), [route.params]);

  async function goBack() {
    const page = pagerRef.current?.getCurrentPage();
    // When the location closes, the pickup page takes the menu's place.
    const isInPlaceOfMenu = page?.pageKey === 'PickupConfig' && page.isReplacement;
    if (hasItems && (page?.pageKey === 'OrderMenu' || isInPlaceOfMenu)) {
      log('view_abandon_order_pop_up', { project_location_id: order.location?.id });
      // Not just one page: the pickup page may stand between, and only the locations empty the basket.
      if (await confirmAbandon()) pagerRef.current?.goBackTo('SelectLocation');
    } else if (pagerRef.current?.canGoBack()) pagerRef.current.goBack();
    else navigation.goBack();
  }

  return (
    <CurrentOrderProvider order={order} pagerRef={pagerRef}>
      <View style={[styles.screen, { backgroundColor }]}>
        <OrderMap
          {...{ locations, mapRef, sheetRef, initialRegion, onRegionChange }}
          selectedId={order.location?.id}
          setLocation={order.setLocation}
          isDelivery={order.isDelivery}
          disabled={mapDisabled}
          keepsSelection={focusSelectedMarker}
          isRaised={sheetMode !== 'NORMAL'}
        />
        <OrderBackgroundHost />
        <Concealable hidden={title !== ''} style={styles.layer}>
          <StickyBackButton onPress={goBack} />
        </Concealable>
        {title !== '' && (
          <View style={[styles.header, { top: insets.top }]}>
            <OnlineOrderHeader title={title} goBack={goBack} />
          </View>
        )}
        <OrderSheet ref={sheetRef} mode={sheetMode} hasHeader={title !== ''}>
          <Pager
            config={orderPageConfig}
            pages={orderPageList(order)}
            initialPage={startsOnMenu ? 'OrderMenu' : undefined}
            controlRef={pagerRef}
            backHandler={() => {
              goBack();
              return true;
            }}
            pageProps={{
              ...{ order, region, mapRef, sheetRef, sheetMode },
              ...{ setTitle, setSheetMode, setMapDisabled, setFocusSelectedMarker },
            }}
          />
        </OrderSheet>
        <OrderFooterHost />
      </View>
    </CurrentOrderProvider>
  );
}

const confirmAbandon = () =>
  ask({
    title: 'Are you sure?',
    body: "Leaving this page will reset the items you've added to your order.",
    icon: <AmberAlertIcon width={100} />,
    actions: [{ text: 'Cancel' }, { text: 'Abandon Order', style: 'normal', answer: true }],
  });

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    overflow: 'hidden',
    // Else a browser scrolls the whole screen to a focused row of the lowered sheet.
    ...Platform.select({ web: { overflow: 'clip' } as object }),
  },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  header: { position: 'absolute', left: 0, right: 0 },
});

import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import { isLocated } from '@/domain/position/ruler';
import { regionAround } from '@/locations/map/mapRegions';
import { Spinner } from '@/ui/feedback/Spinner';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { RecyclingList } from '@/ui/layout/RecyclingList';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { useScreenFocusTracking } from '@/ui/tracking';
import { CardTitle, Label } from '@/ui/typography';
import {
  getItemNextAvailabilityLabel,
  getProviderNextAvailabilityLabel,
} from '../model/availabilityLabels';
import type { BasketLine } from '../model/basketLine';
import type { OrderMenu, OrderMenuItem } from '../model/orderMenu';
import type { OrderPageProps } from '../order/orderPages';
import type { CurrentOrder } from '../order/useOnlineOrdering';
import { CategoryBar } from './CategoryBar';
import { MenuFrameContext, MenuScrollView } from './MenuScrollView';
import { MenuSearch } from './MenuSearch';
import { HeadingRow, ItemRow, MenuSeparator } from './menuRows';
import { OrderDetails } from './OrderDetails';
import { ReviewButton } from './ReviewButton';
import { useCategoryScroll } from './useCategoryScroll';
import { useMenuEntry } from './useMenuEntry';
import { isHeading, type MenuRow, useMenuList } from './useMenuList';

type MenuPageProps = OrderPageProps<'OrderMenu'>;

/** A location's menus, from which the member fills the basket. */
export function OnlineOrderMenu(page: MenuPageProps) {
  useScreenFocusTracking('visit_takeout_screen', {
    eventProperties: { project_location_id: page.order.location?.id },
  });
  useScreenSetUp(page);
  const { isLoaded, isSettled } = useMenuEntry(page);
  return isLoaded ? <Menu {...page} isSettled={isSettled} /> : <Waiting />;
}

/** Title, map and sheet, as the menu wants them whenever it is on top. */
function useScreenSetUp(page: MenuPageProps) {
  const { isActive, mapRef, sheetRef } = page;
  const { setTitle, setMapDisabled, setFocusSelectedMarker, setSheetMode } = page;
  const { brand, location, isDelivery } = page.order;

  useEffect(() => {
    if (!isActive) return;
    setTitle(brand?.name ?? '');
    setMapDisabled(true);
    setFocusSelectedMarker(true);
    const center = location?.location;
    if (isLocated(center)) mapRef.current?.animateToRegion(regionAround(center, 0.1));
  }, [isActive, brand, location, mapRef, setTitle, setMapDisabled, setFocusSelectedMarker]);

  useEffect(() => {
    if (!isActive) return;
    const frame = requestAnimationFrame(() => {
      if (!isDelivery) sheetRef.current?.expand();
      setSheetMode(isDelivery ? 'NON_DISMISSIBLE' : 'EXPANDABLE');
    });
    return () => cancelAnimationFrame(frame);
  }, [isActive, isDelivery, sheetRef, setSheetMode]);
}

type MenuProps = MenuPageProps & { isSettled: boolean };

function Menu({ order, isActive, sheetRef, isSettled, ...page }: MenuProps) {
  const { goToPage, goToNext, goBackTo } = page;
  const list = useMenuList(order.menu, order.availableMenus);
  const { currentMenu, stickyCategories, searchQuery, setSearchQuery } = list;
  const scroll = useCategoryScroll(list, sheetRef);
  const renderMenuItem = useRowRenderer(order, currentMenu, goToPage);

  const { setCurrentMenu } = order;
  const { setActiveCategory } = scroll;
  const chooseMenu = useCallback(
    (posId: string) => {
      setCurrentMenu(posId);
      setActiveCategory(undefined);
    },
    [setCurrentMenu, setActiveCategory],
  );

  const header = (
    <>
      <View onLayout={scroll.onDetailsLayout}>
        <OrderDetails {...{ order, goToPage, goBackTo }} />
      </View>
      <MenuSearch
        key={order.redemptionType}
        query={searchQuery}
        onChangeQuery={setSearchQuery}
        onFocus={scroll.onPressHeading}
        menus={list.menuList}
        currentMenu={currentMenu}
        onChooseMenu={chooseMenu}
      />
    </>
  );
  const pinned = stickyCategories.length > 0 && (
    <CategoryBar
      key={currentMenu?.posId}
      categories={stickyCategories}
      activeId={scroll.activeCategory}
      onPress={scroll.onPressHeading}
    />
  );

  return (
    <View style={styles.bounds}>
      <MenuFrameContext value={{ isActive, header, pinned }}>
        <RecyclingList
          ref={scroll.listRef}
          renderScrollComponent={MenuScrollView}
          data={list.listViewItems}
          renderItem={renderMenuItem}
          keyExtractor={keyOf}
          getItemType={kindOf}
          ItemSeparatorComponent={MenuSeparator}
          ListEmptyComponent={
            searchQuery ? <NoResults onPress={() => setSearchQuery('')} /> : <Waiting />
          }
          drawDistance={SCREEN_HEIGHT}
          maintainVisibleContentPosition={unanchored}
          viewabilityConfig={whollyInView}
          onViewableItemsChanged={scroll.onRowsInView}
          keyboardDismissMode={closeOnDrag}
          keyboardShouldPersistTaps="handled"
        />
      </MenuFrameContext>
      <ReviewButton {...{ order, isActive, goToNext }} isReady={isSettled} />
    </View>
  );
}

const kindOf = (row: MenuRow) => (isHeading(row) ? 'heading' : 'item');
const keyOf = (row: MenuRow) => `${kindOf(row)} ${row.posId}`;
const unanchored = { disabled: true };
const whollyInView = { itemVisiblePercentThreshold: 100, minimumViewTime: 130 };

/** The list renders its rows anew for each new renderer, so this one changes only with what they show. */
function useRowRenderer(
  order: CurrentOrder,
  menu: OrderMenu | undefined,
  goToPage: MenuPageProps['goToPage'],
) {
  const { items, zonedPickupDate } = order;
  const note = menu && availabilityNote(order, menu);
  const latestGoToPage = useLatest(goToPage);
  const openItem = useCallback(
    (item: OrderMenuItem, menu: OrderMenu) =>
      latestGoToPage.current('MenuItemConfig', { item, menu }),
    [latestGoToPage],
  );

  return useMemo<ListRenderItem<MenuRow>>(() => {
    const units = unitsByItem(items);
    return ({ item: row }) => {
      if (!menu) return null;
      if (isHeading(row))
        return <HeadingRow name={row.name} disabled={!menu.isAvailable} note={note} />;
      return (
        <ItemRow
          item={row}
          menu={menu}
          orderTime={zonedPickupDate}
          quantity={units.get(row.posId) ?? 0}
          onOpen={openItem}
        />
      );
    };
  }, [items, menu, note, zonedPickupDate, openItem]);
}

function unitsByItem(lines: BasketLine[]) {
  const units = new Map<string, number>();
  for (const { menuItemId, quantity } of lines)
    units.set(menuItemId, (units.get(menuItemId) ?? 0) + quantity);
  return units;
}

/** When a menu that isn't served at the pickup time can be had. */
function availabilityNote(order: CurrentOrder, menu: OrderMenu) {
  const { pickupAvailable, zonedPickupDate: time, provider } = order;
  if (!pickupAvailable)
    return `Available ${getProviderNextAvailabilityLabel(time, provider) ?? ''}`;
  if (!menu.isAvailable)
    return `Available ${getItemNextAvailabilityLabel(time, menu.availability)}`;
}

const Waiting = () => (
  <View style={styles.notice}>
    <Spinner size={50} color={useTheme().fontColor} />
  </View>
);

const NoResults = ({ onPress }: { onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.notice}>
    <CardTitle center>Check other menus above, or tap to clear your search.</CardTitle>
    <Label center color="secondaryTextColor">
      No Search Results in this Menu
    </Label>
  </Touchable>
);

const styles = StyleSheet.create({
  // Until the sheet has its height the list would take that of all rows, and render them all.
  bounds: { flex: 1, maxHeight: SCREEN_HEIGHT },
  notice: {
    alignItems: 'center',
    gap: 12,
    marginTop: 80,
    paddingHorizontal: 2 * spacing.screenPadding,
  },
});

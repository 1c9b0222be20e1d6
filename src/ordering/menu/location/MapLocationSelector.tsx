import { BottomSheetFlatList, useBottomSheet } from '@gorhom/bottom-sheet';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Brand, Location } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import { sortLocationsAroundCenter } from '@/domain/position/distanceOrder';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { ExploreTileButton } from '@/locations/tiles/explore/ExploreTileButton';
import { ExploreTileScroller } from '@/locations/tiles/explore/ExploreTileScroller';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { OrderBackgroundPortal } from '@/ordering/order/orderPortals';
import { sheetFocus } from '@/ordering/order/sheetFocus';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import { PinIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { LocationRadioSelector } from './LocationRadioSelector';
import { ModalPill } from './ModalPill';
import { useChooseLocation } from './useChooseLocation';

/** The member picks where to order, from the list or on the map. Coming back here empties the basket. */
export function MapLocationSelector(page: OrderPageProps<'SelectLocation'>) {
  const { order, region, isActive } = page;
  const { fontColor } = useTheme();
  const choose = useChooseLocation(page);
  const [candidates] = useState(() => orderLocationsOf(order));
  const center = region.current;
  const listed = useMemo(() => sortLocationsAroundCenter(candidates, center), [candidates, center]);
  const selected = order.location;

  useWhenActive(isActive, () => {
    page.setTitle('');
    page.setMapDisabled(false);
    page.setSheetMode('NORMAL');
    page.setFocusSelectedMarker(false);
    order.resetOrder();
  });

  return (
    <>
      <BottomSheetFlatList<Location>
        data={listed}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <LocationRadioSelector location={item} onPress={() => choose(item)} />
        )}
        ListHeaderComponent={<ListHeader brand={order.brand} count={listed.length} />}
        ItemSeparatorComponent={RowLine}
        focusHook={sheetFocus(isActive)}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={12}
        windowSize={8}
        bounces={false}
        contentContainerStyle={styles.list}
      />
      {isActive && selected && (
        <OrderBackgroundPortal>
          <ExploreTileScroller
            mapRef={page.mapRef}
            regionRef={region}
            locations={candidates}
            selectedLocation={selected}
            setSelectedLocation={order.setLocation}
            navigateToLocation={choose}
            actions={
              <ExploreTileButton
                label="Pick this location"
                icon={<PinIcon width={12} height={16} fill={fontColor} />}
                textStyle={styles.pick}
                onPress={() => choose(selected)}
              />
            }
            style={styles.tiles}
          />
        </OrderBackgroundPortal>
      )}
    </>
  );
}

const orderLocationsOf = ({ brand, group }: CurrentOrder) =>
  (brand ? [brand] : (group?.orderBrands ?? [])).flatMap(({ orderLocations }) => orderLocations);

function ListHeader({ brand, count }: { brand?: Brand; count: number }) {
  const { borderColor } = useTheme();
  const { animatedIndex, snapToIndex } = useBottomSheet();
  return (
    <>
      <ModalPill
        animatedIndex={animatedIndex}
        accessibilityLabel="Show the map or the list"
        onPress={() => snapToIndex(animatedIndex.get() === 2 ? 0 : 1)}
      />
      <SectionTitle accessibilityRole="header" style={styles.title}>
        Select Location
      </SectionTitle>
      <View style={[styles.brand, { borderColor }]}>
        <BrandButton brand={brand} description={locationsLabel(count)} disabled />
      </View>
    </>
  );
}

const RowLine = () => <Seperator color={useTheme().borderColor} style={styles.line} />;

const styles = StyleSheet.create({
  list: { paddingBottom: 100 },
  title: { marginLeft: spacing.screenPadding },
  brand: {
    marginTop: spacing.screenPadding,
    padding: spacing.screenPadding,
    borderTopWidth: 4,
    borderBottomWidth: 4,
  },
  line: { marginHorizontal: spacing.screenPadding },
  tiles: { position: 'absolute', left: 0, right: 0, bottom: 110 },
  pick: { fontFamily: fonts.semibold },
});

import type { FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { type Ref, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { selectPosition, useSelector } from '@/domain/selectors';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { Concealable } from '@/ui/Concealable';
import { useDeferLoading } from '@/ui/deferLoading';
import { SCREEN_HEIGHT, spacing } from '@/ui/theme';
import { mapHasMovedSignificantly } from '../controller/exploreController';
import { isFilterSet } from '../filters/exploreFilterModel';
import { useExploreSheetLocations } from '../query/useExploreSheetLocations';
import { BottomSheetVirtualList } from './BottomSheetVirtualList';
import { EmptyResults } from './EmptyResults';
import { FIRST_ROWS, ResultRow } from './items/ResultRow';
import { MapListBanner } from './MapListBanner';
import { GuideSheetHeader, SearchSheetHeader } from './SearchSheetHeader';
import { SheetGrip } from './SheetGrip';
import type { ExploreSheetProps, ListMode, SheetPosition } from './sheetProps';

type ResultListProps = ExploreSheetProps & {
  listRef: Ref<FlashListRef<Location>>;
  position: SheetPosition;
  /** Another one starts the list anew. */
  listStamp: number;
  /** So far the list is moved down when the sheet is at the top. */
  bottomSheetMarginTop: number;
  onHandlePress(): void;
  /** Draws the sheet up to the top. */
  onRaise(): void;
};

/** Where the map stands for the member, what is nearest to them comes first, not to its middle. */
function useMemberIn(shown: Region | undefined, homeRegion: Region): Coordinates | undefined {
  const position = useSelector(selectPosition);
  const isThere = (place: Coordinates) => shown && !mapHasMovedSignificantly(place, shown);
  return position && (isThere(homeRegion) || isThere(position)) ? position : undefined;
}

/** All that stands in the sheet: its handle, the search's header and the rows. */
export function ResultList(props: ResultListProps) {
  const { searchConfig, locations, position, animatedIndex } = props;
  const { region, guide, cashBackPercent, openAt, sort } = searchConfig;
  const isFiltered = isFilterSet(searchConfig);
  const isDeferred = useDeferLoading({ additionalDelay: 200 });
  const hasCatalog = getBrandsTimestamp() > 0;
  const isReady = hasCatalog && !isDeferred && !props.loading && position !== 'closed';

  const { paySuccessVariant } = useFeature();
  const [chosenMode, setChosenMode] = useState<ListMode>(
    paySuccessVariant.active && paySuccessVariant.variant === 'cashback' ? 'gallery' : 'list',
  );
  const listMode = guide ? 'gallery' : isFiltered ? chosenMode : 'list';

  const sheet = useExploreSheetLocations(
    locations,
    props.spatialIndex,
    region,
    cashBackPercent && !openAt?.day ? 'creditback' : sort,
    props.scoreRelevanceIndex,
    props.visibleLocationIds,
    cashBackPercent,
    useMemberIn(region, props.homeRegion),
  );
  const { firstLocationAfterBanner, locationsInVisibleRegion, bannerType, bannerLabel } = sheet;
  const rows = useMemo(
    () => sheet.locations.slice(0, rowCounts[position]),
    [sheet.locations, position],
  );
  const hasTopBanner =
    bannerType === 'creditback' &&
    firstLocationAfterBanner !== undefined &&
    firstLocationAfterBanner === sheet.locations[0]?.id;

  const open = useOpenRow(props.welcomeBackVariant);
  const day = openAt?.day;
  // The list renders all its rows again for each new function that it is given.
  const renderItem = useCallback<ListRenderItem<Location>>(
    ({ item, index }) => (
      <ResultRow
        {...{ index, listMode, day, cashBackPercent }}
        location={item}
        isInView={index < locationsInVisibleRegion}
        onPress={open}
      />
    ),
    [listMode, day, cashBackPercent, locationsInVisibleRegion, open],
  );
  const Between = useCallback(
    ({ trailingItem }: { trailingItem?: Location }) =>
      trailingItem?.id === firstLocationAfterBanner ? (
        <MapListBanner type={bannerType} label={bannerLabel} />
      ) : (
        <ListItemSeperator />
      ),
    [firstLocationAfterBanner, bannerType, bannerLabel],
  );

  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [0, 0.1], [0, 1], 'clamp'),
  }));
  const header = { searchConfig, loading: !isReady, style: fade };

  return (
    <BottomSheetVirtualList
      key={`${listMode}-list-${props.listStamp}`}
      ref={props.listRef}
      testID="exploreSheetList"
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      getItemType={({ id }) =>
        id === firstLocationAfterBanner ? `${listMode}-interstitial` : listMode
      }
      ItemSeparatorComponent={Between}
      ListHeaderComponent={
        <>
          <SheetGrip
            index={animatedIndex}
            position={position}
            onPress={props.onHandlePress}
            onRaise={props.onRaise}
          />
          <Concealable hidden={position === 'closed'}>
            {guide && (
              <GuideSheetHeader
                {...header}
                description={props.headerDescription}
                locationsInGuide={isReady ? locations.length : undefined}
              />
            )}
            {isFiltered && !guide && (
              <SearchSheetHeader
                {...header}
                listMode={listMode}
                onChangeListMode={setChosenMode}
                showSeparator={!hasTopBanner}
                locationsInRegion={isReady && !props.error ? locationsInVisibleRegion : undefined}
                listedLocations={sheet.locations.length}
                onTapClear={props.clearSearch}
              />
            )}
            {hasTopBanner && <MapListBanner type={bannerType} label={bannerLabel} />}
          </Concealable>
        </>
      }
      ListEmptyComponent={
        <EmptyResults {...props} {...{ sheet, isReady, listMode }} style={fade} />
      }
      drawDistance={SCREEN_HEIGHT}
      // Another order is another list: it stays at its top, and doesn't follow its former first row.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        paddingBottom: props.bottomSheetMarginTop + spacing.screenPadding + 80,
      }}
    />
  );
}

const rowCounts = { closed: 0, open: FIRST_ROWS, expanded: undefined };

const keyOf = ({ id }: Location) => `sheet-list-item-${id}`;

const ListItemSeperator = () => <View testID="listItemSeperator" style={styles.gap} />;

/** The first press after the welcome-back prompt is counted as that prompt's success. */
function useOpenRow(welcomeBackVariant: string | undefined) {
  const { log } = useTracking();
  const navigation = useNavigation();
  const variant = useRef(welcomeBackVariant);
  useEffect(() => {
    if (welcomeBackVariant) variant.current = welcomeBackVariant;
  }, [welcomeBackVariant]);

  return useCallback(
    ({ id, brandSlug }: Location, index: number) => {
      const brandId = brandSlug || 'unknown';
      log('click_location_list', { project_location_id: id });
      if (variant.current)
        log('tap_welcome_back_modal_restaurant', {
          variant: variant.current,
          restaurant_brand_slug: brandId,
          restaurant_position: index,
        });
      variant.current = undefined;
      navigation.navigate('GroupDetail', { brandId, locationId: id });
      // The page reads again by itself.
      prefetchDetailedLocation(id).catch(() => {});
    },
    [log, navigation],
  );
}

const styles = StyleSheet.create({ gap: { height: spacing.screenPadding } });

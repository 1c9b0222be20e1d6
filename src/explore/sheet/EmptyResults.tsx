import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { afterInteractions, wait } from '@/core/async';
import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import { spacing } from '@/ui/theme';
import { isFilterSet } from '../filters/exploreFilterModel';
import { type CoveredParts, MAP_SIZE } from '../map/mapLayout';
import type { ExploreSheetLocations } from '../query/useExploreSheetLocations';
import { fadeOut } from './inBrowser';
import {
  ExploreSheetGalleryItemPlaceholder,
  ExploreSheetListItemPlaceholder,
} from './items/placeholders';
import { FIRST_ROWS } from './items/ResultRow';
import { NoLocationsNearby, UnableToLoadLocations } from './NoLocationsNearby';
import type { ExploreSheetProps, ListMode, SheetPosition } from './sheetProps';
import { usePromotedMapLocations } from './usePromotedMapLocations';
import { proposeZoomOut } from './zoomOut';

type EmptyResultsProps = ExploreSheetProps & {
  sheet: ExploreSheetLocations;
  isReady: boolean;
  listMode: ListMode;
  position: SheetPosition;
  style: ComponentProps<typeof Animated.View>['style'];
};

/** In place of the rows: the failure, the wait, or the word that nothing is near. */
export function EmptyResults(props: EmptyResultsProps) {
  const { searchConfig, setSearchConfig, error, isReady, listMode, position } = props;
  const hasCatalog = getBrandsTimestamp() > 0;
  const download = useCatalogDownload();
  // The button doesn't wait with the download, which may take long.
  if (!hasCatalog && download.error)
    return <UnableToLoadLocations onRefresh={() => void download.refetch()} />;
  if (error) return <UnableToLoadLocations onRefresh={() => setSearchConfig(searchConfig)} />;
  if (isReady) return <NothingNearby {...props} />;

  const Placeholder =
    listMode === 'gallery' ? ExploreSheetGalleryItemPlaceholder : ExploreSheetListItemPlaceholder;
  return (
    <Animated.View entering={FadeIn.duration(200)} exiting={fadeOut}>
      <Animated.View style={[styles.placeholders, props.style]}>
        {placeholderKeys.map((key) => (
          <Placeholder key={key} animated={position !== 'closed'} />
        ))}
      </Animated.View>
    </Animated.View>
  );
}

const placeholderKeys = [...Array(FIRST_ROWS).keys()];

function NothingNearby(props: EmptyResultsProps) {
  const { searchConfig, locations, spatialIndex: index, sheet, mapRef, coveredRef } = props;
  const promoted = usePromotedMapLocations(['hideMap']);
  const listed = isFilterSet(searchConfig) ? sheet.locations : [...promoted, ...sheet.locations];
  const known = new Set(listed.map(({ id }) => id)).size;
  const propose = (covered?: CoveredParts) =>
    proposeZoomOut(
      searchConfig,
      { locations, index, inRegion: sheet.locationsInRegion, known },
      { size: MAP_SIZE, covered },
    );

  async function expandMapRegion() {
    await wait(200);
    const wider = propose(coveredRef.current);
    if (!wider) return;
    mapRef.current?.animateToRegion(wider, 500);
    await wait(750);
    await new Promise<void>(afterInteractions);
  }

  return (
    <NoLocationsNearby
      showButtonAction={propose() !== undefined}
      expandMapRegion={expandMapRegion}
    />
  );
}

const styles = StyleSheet.create({ placeholders: { gap: spacing.screenPadding } });

import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps, TabRoutes } from '@/shell/routes';
import { useTabBarHeight } from '@/shell/tabBar';
import { useTheme } from '@/ui/theme';
import { useArrivals } from './controller/useArrivals';
import { useExploreController } from './controller/useExploreController';
import { ExploreHeader } from './ExploreHeader';
import { SHEET } from './exploreHandles';
import { ExploreMap } from './map/ExploreMap';
import { LocateMeButton } from './map/LocateMeButton';
import { SelectedTiles } from './map/SelectedTiles';
import { useExploreMarkers } from './map/useExploreMarkers';
import { useMarketingGuide } from './query/marketingGuideQuery';
import { ExploreSheet } from './sheet/ExploreSheet';
import { clipped } from './sheet/inBrowser';
import { useSheetMotion } from './sheet/useSheetMotion';

/** The restaurants of a search, on the map and in the sheet over it. */
export function MapExplore(screen: ScreenProps<TabRoutes, 'Explore'>) {
  const { tileColor, insets } = useTheme();
  const paddingBottom = useTabBarHeight();
  const explore = useExploreController(screen.route.params);
  const { controller, query, searchConfig } = explore;
  const paySuccess = useArrivals(screen, explore);
  const { guide } = useMarketingGuide(searchConfig.guide?.id);

  const sheet = useSheetMotion();
  const [headerHeight, setHeaderHeight] = useState(0);
  const [bannerHeight, setBannerHeight] = useState(0);
  // Without a banner a block as high as the status bar stands in its place.
  const hasBanner = !searchConfig.guide && Math.floor(bannerHeight) > insets.top;
  const markers = useExploreMarkers(explore, { ...sheet, headerHeight, hasBanner });

  const onIndexChange = useCallback(
    (_from: number, to: number) => {
      if (to === SHEET.half) requestAnimationFrame(() => controller.select(undefined));
    },
    [controller],
  );

  return (
    <View style={[styles.screen, { paddingBottom, backgroundColor: tileColor }]}>
      <ExploreHeader
        {...screen}
        {...{ explore, paySuccess }}
        sheetIndex={sheet.index}
        guideName={guide?.name}
        onHeight={setHeaderHeight}
        onBannerHeight={setBannerHeight}
      />
      <View style={styles.stage}>
        <ExploreMap {...{ explore, markers, hasBanner }} sheetIndex={sheet.index} />
        <LocateMeButton {...{ explore, sheet, headerHeight }} />
        <SelectedTiles explore={explore} />
        <ExploreSheet
          ref={explore.sheetRef}
          mapRef={explore.mapRef}
          coveredRef={explore.coveredRef}
          homeRegion={explore.homeRegion}
          searchConfig={searchConfig}
          setSearchConfig={controller.setSearchConfig}
          clearSearch={controller.clearSearch}
          locations={query.locations}
          spatialIndex={query.index}
          scoreRelevanceIndex={query.scoreRelevanceIndex}
          visibleLocationIds={markers.visible.locationIds}
          loading={explore.isBusy || sheet.sheetHeight === 0}
          error={query.error}
          headerDescription={guide?.description}
          welcomeBackVariant={screen.route.params?.welcomeBackVariant}
          filterBarHeight={headerHeight}
          animatedIndex={sheet.index}
          animatedPosition={sheet.position}
          onIndexChange={onIndexChange}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  stage: { flex: 1, ...clipped },
});

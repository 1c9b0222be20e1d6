import type { Ref, RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { MapRef } from '@/locations/map/mapRegions';
import type { SetSearchConfig, SheetHandle, SheetIndex } from '../exploreHandles';
import type { CoveredParts } from '../map/mapLayout';
import type { ScoreRelevanceIndex } from '../query/ScoreRelevanceIndex';

export type ListMode = 'list' | 'gallery';

/** Closed it draws no rows, open the first few, expanded all of them. */
export type SheetPosition = 'closed' | 'open' | 'expanded';

export type ExploreSheetProps = {
  ref?: Ref<SheetHandle>;
  mapRef: MapRef;
  coveredRef: RefObject<CoveredParts | undefined>;
  /** Where the map stands for the member. */
  homeRegion: Region;
  searchConfig: SearchConfig;
  setSearchConfig: SetSearchConfig;
  clearSearch(): void;
  locations: Location[];
  spatialIndex: GeoSpatialIndex;
  scoreRelevanceIndex: ScoreRelevanceIndex;
  visibleLocationIds: number[];
  loading: boolean;
  error?: Error;
  /** Of the guide that shows. */
  headerDescription?: string;
  welcomeBackVariant?: string;
  /** Of all that stands over the top of the map. */
  filterBarHeight: number;
  /** The sheet writes both in every frame. The position is its upper edge, in points from the top. */
  animatedIndex: SheetIndex;
  animatedPosition: SharedValue<number>;
  /** A move begins, or has ended. */
  onIndexChange(from: number, to: number): void;
};

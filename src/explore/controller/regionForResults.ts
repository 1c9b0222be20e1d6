import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import {
  clampRegion,
  coordinatesOf,
  getAccurateRegionForMapRef,
  isRegionValid,
  type MapRef,
} from '@/locations/map/mapRegions';
import {
  createRegionAroundCoordinates,
  createRegionWithPadding,
} from '@/locations/map/regionFitting';
import { scaleRegionToApplyPadding } from '@/locations/map/regionPadding';
import type { Size } from '@/platform/map/map.types';
import { isFilterSet } from '../filters/exploreFilterModel';
import type { CoveredParts } from '../map/mapLayout';
import type { SearchResult } from '../query/useFilteredLocationsAsync';

export type Found = Pick<SearchResult, 'locations' | 'index' | 'center' | 'remoteQueryHadEffect'>;

type View = { mapRef: MapRef; viewport: Size; forceFit: boolean; covered?: CoveredParts };

/** The parts of the map's height that the header and the half-open sheet usually cover. */
export const COVERED = { top: 0.35, bottom: 0.33 };

/** Until the screen has measured them. */
const KEPT_FREE = { top: 0.35, bottom: 0.35 };

/** With so many results in view the map stays where it is. */
const ENOUGH_IN_VIEW = 3;
const NEAREST = 5;
const NEAR_MILES = 10;
/** A town that the text names shows at least so many degrees high and wide. */
const LEAST_TOWN_DELTA = 0.1;

/** Where the map has to go to show the results of a search. Nowhere when it may stay. */
export function regionForResults(
  config: SearchConfig,
  found: Found,
  { mapRef, viewport, forceFit, covered = KEPT_FREE }: View,
): Region | undefined {
  if (!config.region || !(found.center || isFilterSet(config))) return undefined;
  const showsAll = config.guide !== undefined || forceFit;
  const target = showsAll
    ? aroundAll(coordinatesOf(found.locations), viewport, covered)
    : aroundNearest(config.region, found, covered);
  if (!target) return undefined;

  const shown = clampRegion(getAccurateRegionForMapRef(mapRef, target));
  const least = found.center ? LEAST_TOWN_DELTA : 0;
  const latitudeDelta = Math.max(shown.latitudeDelta, least);
  // What the nearest lie around belongs in the middle of what can be seen, not of the whole map.
  const rise = showsAll ? 0 : (covered.top - covered.bottom) / 2;
  const region = {
    latitude: shown.latitude + rise * latitudeDelta,
    longitude: shown.longitude,
    latitudeDelta,
    longitudeDelta: Math.max(shown.longitudeDelta, least),
  };
  return isRegionValid(region) ? region : undefined;
}

function aroundAll(
  coordinates: Coordinates[],
  viewport: Size,
  covered: CoveredParts,
): Region | undefined {
  if (coordinates.length === 0) return undefined;
  const margins = {
    top: Math.max(0.4, covered.top),
    bottom: Math.max(0.4, covered.bottom),
    left: 0.1,
    right: 0.1,
  };
  const region = createRegionWithPadding(coordinates, viewport, margins);
  // A single place still shows with its streets.
  return {
    ...region,
    latitudeDelta: region.latitudeDelta + 0.008333,
    longitudeDelta: region.longitudeDelta + 0.00825,
  };
}

function aroundNearest(
  shown: Region,
  { locations, index, center }: Found,
  covered: CoveredParts,
): Region | undefined {
  const anchor = center ?? shown;
  const near = index.around(anchor, NEAREST, NEAR_MILES);
  const positions = near.length > 0 ? near : index.around(anchor, NEAREST);
  const nearest = coordinatesOf(positions.map((position) => locations[position]));
  if (nearest.length === 0) return undefined;

  const inView = index.locationsInRegion(shown, false, covered).length;
  if (!center && inView >= Math.min(ENOUGH_IN_VIEW, nearest.length)) return undefined;

  const padding = Math.max(KEPT_FREE.top, (covered.top + covered.bottom) / 2);
  const tight = createRegionAroundCoordinates(anchor, nearest);
  const aboveSheet = scaleRegionToApplyPadding(tight, nearest, { bottom: padding });
  return scaleRegionToApplyPadding(aboveSheet, nearest.slice(0, ENOUGH_IN_VIEW), { top: padding });
}

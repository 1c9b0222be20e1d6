import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { coordinatesOf, isRegionValid, type MapRef } from '@/locations/map/mapRegions';
import { createRegionWithPadding } from '@/locations/map/regionFitting';
import type { Size } from '@/platform/map/map.types';
import { isFilterSet } from '../filters/exploreFilterModel';
import type { CoveredParts } from '../map/mapLayout';
import type { SearchResult } from '../query/useFilteredLocationsAsync';

type Results = Pick<SearchResult, 'locations' | 'index'>;
export type Found = Results & Pick<SearchResult, 'center' | 'remoteQueryHadEffect'>;

type View = { mapRef: MapRef; viewport: Size; forceFit: boolean; covered?: CoveredParts };

/** The parts of the map's height that header and sheet cover, until the screen has measured them. */
const KEPT_FREE = { top: 0.35, bottom: 0.35 };

/** With so many results in view the map stays where it is. */
const ENOUGH_IN_VIEW = 3;
const NEAREST = 5;
const NEAR_MILES = 10;
/** So many degrees show from side to side at least: a single place with its streets, or a town. */
const LEAST_DELTA = 0.00825;
const LEAST_TOWN_DELTA = 0.1;

/** Where the map has to go to show the results of a search. Nowhere when it may stay. */
export function regionForResults(
  config: SearchConfig,
  found: Found,
  { mapRef, viewport, forceFit, covered }: View,
): Region | undefined {
  if (!config.region || !(found.center || isFilterSet(config))) return undefined;
  const showsAll = config.guide !== undefined || forceFit;
  if (!showsAll && isEnoughInView(config.region, found, covered)) return undefined;

  const { locations, center } = found;
  const room = {
    size: mapRef.current?.getSize() ?? viewport,
    covered,
    leastDelta: center ? LEAST_TOWN_DELTA : LEAST_DELTA,
  };
  const nearest = regionOfNearest(center ?? config.region, found, room);
  if (!nearest || !showsAll) return nearest;
  const all = regionShowing(coordinatesOf(locations), room, { free: 0.2 });
  return isRegionValid(all) ? all : nearest;
}

/**
 * Shows the results nearest to a place: around it, or else beside it. No map shows both coasts above a
 * sheet: then it is the nearest results alone.
 */
export function regionOfNearest(
  place: Coordinates,
  found: Results,
  room: Room,
): Region | undefined {
  const nearest = nearestTo(place, found);
  const [first] = nearest;
  if (!first) return undefined;
  return [
    regionShowing(nearest, room, { center: place }),
    regionShowing([place, ...nearest], room),
    regionShowing(nearestTo(first, found), room),
  ].find(isRegionValid);
}

type Room = { size: Size; covered?: CoveredParts; leastDelta?: number };

/** What lies between the coordinates shows, and is no larger than the part of the height that is wanted. */
export function regionShowing(
  coordinates: Coordinates[],
  { size, covered: { top, bottom } = KEPT_FREE, leastDelta = LEAST_DELTA }: Room,
  { center, free = 0.3 }: { center?: Coordinates; free?: number } = {},
): Region {
  const spare = Math.max(0, 1 - top - bottom - free) / 2;
  const margins = { top: top + spare, bottom: bottom + spare, left: 0.1, right: 0.1 };
  return createRegionWithPadding(coordinates, size, { margins, center, leastDelta });
}

function nearestTo(place: Coordinates, { locations, index }: Results): Coordinates[] {
  const near = index.around(place, NEAREST, NEAR_MILES);
  const positions = near.length > 0 ? near : index.around(place, NEAREST);
  return coordinatesOf(positions.map((position) => locations[position]));
}

function isEnoughInView(shown: Region, found: Found, covered = KEPT_FREE): boolean {
  if (found.center) return false;
  const wanted = Math.min(ENOUGH_IN_VIEW, nearestTo(shown, found).length);
  return found.index.locationsInRegion(shown, false, covered).length >= wanted;
}

/** What neither header nor sheet covers of a region. */
export function freePart(region: Region, { top, bottom } = KEPT_FREE): Region {
  const { latitude, latitudeDelta } = region;
  return {
    ...region,
    latitude: latitude + ((bottom - top) / 2) * latitudeDelta,
    latitudeDelta: (1 - top - bottom) * latitudeDelta,
  };
}

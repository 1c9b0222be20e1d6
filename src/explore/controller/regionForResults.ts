import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { coordinatesOf, isRegionValid, type MapRef } from '@/locations/map/mapRegions';
import { createRegionWithPadding } from '@/locations/map/regionFitting';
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
/** So many degrees show from side to side at least: a single place with its streets, or a town. */
const LEAST_DELTA = 0.00825;
const LEAST_TOWN_DELTA = 0.1;

/** Where the map has to go to show the results of a search. Nowhere when it may stay. */
export function regionForResults(
  config: SearchConfig,
  found: Found,
  { mapRef, viewport, forceFit, covered = KEPT_FREE }: View,
): Region | undefined {
  if (!config.region || !(found.center || isFilterSet(config))) return undefined;
  const showsAll = config.guide !== undefined || forceFit;
  if (!showsAll && isEnoughInView(config.region, found, covered)) return undefined;

  const { locations, center } = found;
  const anchor = center ?? config.region;
  const nearest = nearestTo(anchor, found);
  const size = mapRef.current?.getSize() ?? viewport;
  const leastDelta = center ? LEAST_TOWN_DELTA : LEAST_DELTA;
  const showing = (coordinates: Coordinates[], free: number, around?: Coordinates) =>
    createRegionWithPadding(coordinates, size, {
      margins: marginsFor(covered, free),
      center: around,
      leastDelta,
    });

  const [first] = nearest;
  if (!first) return undefined;
  const wanted = showsAll ? showing(coordinatesOf(locations), 0.2) : showing(nearest, 0.3, anchor);
  // No map shows both coasts above a sheet. Then it goes to the nearest results alone.
  return [wanted, showing(nearestTo(first, found), 0.3)].find(isRegionValid);
}

/** What lies between them shows, and is no larger than the part of the height that is wanted. */
function marginsFor({ top, bottom }: CoveredParts, free: number) {
  const spare = Math.max(0, 1 - top - bottom - free) / 2;
  return { top: top + spare, bottom: bottom + spare, left: 0.1, right: 0.1 };
}

function nearestTo(place: Coordinates, { locations, index }: Found): Coordinates[] {
  const near = index.around(place, NEAREST, NEAR_MILES);
  const positions = near.length > 0 ? near : index.around(place, NEAREST);
  return coordinatesOf(positions.map((position) => locations[position]));
}

function isEnoughInView(shown: Region, found: Found, covered: CoveredParts): boolean {
  if (found.center) return false;
  const wanted = Math.min(ENOUGH_IN_VIEW, nearestTo(shown, found).length);
  return found.index.locationsInRegion(shown, false, covered).length >= wanted;
}

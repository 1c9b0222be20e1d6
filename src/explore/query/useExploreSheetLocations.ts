import { useMemo } from 'react';
import { percent } from '@/core/money';
import type { Location } from '@/domain/entities';
import { type DayId, getDayOfWeek, weekFrom } from '@/domain/hours/weekdays';
import { sortLocationsArray } from '@/domain/position/distanceOrder';
import type { GeoSpatialIndex, Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { getNextQualifyingDay } from '@/domain/wallet/creditBack';
import type { ScoreRelevanceIndex } from './ScoreRelevanceIndex';

export type ExploreSheetLocations = {
  locations: Location[];
  locationsInRegion: number;
  locationsInVisibleRegion: number;
  /** The id of the location before which the banner stands. */
  firstLocationAfterBanner?: number;
  bannerType: 'outsideMap' | 'suggestion' | 'creditback';
  bannerLabel?: string;
};

export type SheetMode = 'distance' | 'relevance' | 'creditback' | 'guide';

/** The results of a search, and what the map shows of them. */
export type SheetResults = {
  locations: Location[];
  index: GeoSpatialIndex;
  region?: Region;
  relevance?: ScoreRelevanceIndex;
  visibleLocationIds?: number[];
  cashBackPercent?: number;
  /** Distances count from here, else from the region's centre. */
  from?: Coordinates;
};

type SheetContext = { today: DayId; nearestFirst: (locations: Location[]) => Location[] };

/** The results in the order of the sheet under the map, and the place of its banner. */
export const useExploreSheetLocations = (
  locations: Location[],
  index: GeoSpatialIndex,
  region?: Region,
  mode: SheetMode = 'distance',
  relevance?: ScoreRelevanceIndex,
  visibleLocationIds?: number[],
  cashBackPercent?: number,
  from?: Coordinates,
): ExploreSheetLocations =>
  useMemo(
    () =>
      orderSheet(
        mode,
        { locations, index, region, relevance, visibleLocationIds, cashBackPercent, from },
        { today: getDayOfWeek(), nearestFirst: sortLocationsArray },
      ),
    [locations, index, region, mode, relevance, visibleLocationIds, cashBackPercent, from],
  );

const emptySheet: ExploreSheetLocations = {
  locations: [],
  locationsInRegion: 0,
  locationsInVisibleRegion: 0,
  bannerType: 'outsideMap',
};

export function orderSheet(
  mode: SheetMode,
  results: SheetResults,
  context: SheetContext,
): ExploreSheetLocations {
  switch (mode) {
    case 'distance':
      return byDistance(results);
    case 'relevance':
      return byRelevance(results);
    case 'creditback':
      return byCreditBack(results, context);
    case 'guide':
      return byGuide(results, context);
    default:
      return emptySheet;
  }
}

const MILES_AROUND = 50;

/** What lies in the region, or within some miles where that is more. */
function byDistance({ locations, index, region, from = region, ...results }: SheetResults) {
  if (!region || !from || locations.length === 0) return emptySheet;
  const around = index.around(from, undefined, MILES_AROUND);
  const isMoreAround = around.length > index.locationsInRegion(region, false).length;
  const positions = isMoreAround ? around : index.locationsInRegion(region, true, undefined, from);
  const nearest = positions.flatMap((position) => locations[position] ?? []);
  return visibleFirst(nearest, results.visibleLocationIds);
}

function visibleFirst(locations: Location[], visibleIds?: number[]): ExploreSheetLocations {
  const ids = new Set(visibleIds);
  const visible = locations.filter(({ id }) => ids.has(id));
  const others = locations.filter(({ id }) => !ids.has(id));
  return {
    locations: [...visible, ...others],
    locationsInRegion: locations.length,
    locationsInVisibleRegion: visible.length,
    firstLocationAfterBanner: others[0]?.id,
    bannerType: 'outsideMap',
  };
}

function byRelevance(results: SheetResults): ExploreSheetLocations {
  const { locations, relevance, visibleLocationIds } = results;
  const sheet = visibleFirst(locations, visibleLocationIds);
  const counted = { ...sheet, locationsInRegion: sheet.locationsInVisibleRegion };
  if (!relevance?.hasThreshold) return counted;
  const firstSuggestion = locations.find((one) => !relevance.locationWithinThreshold(one));
  return {
    ...counted,
    locations,
    firstLocationAfterBanner: firstSuggestion?.id,
    bannerType: 'suggestion',
  };
}

/** Each location stands under the first day, from today on, on which it pays the rate. */
function byCreditBack(results: SheetResults, { today }: SheetContext): ExploreSheetLocations {
  const { cashBackPercent, visibleLocationIds } = results;
  const sheet = byDistance(results);
  if (!cashBackPercent) return sheet;

  const days = new Map<DayId, Location[]>(weekFrom(today).map((day) => [day, []]));
  for (const location of sheet.locations) {
    const day = getNextQualifyingDay(location, cashBackPercent, today);
    if (day) days.get(day)?.push(location);
  }
  const locations = [...days.values()].flat();
  const todays = days.get(today) ?? [];
  const visibleIds = new Set(visibleLocationIds);
  return {
    locations,
    locationsInRegion: locations.length,
    locationsInVisibleRegion: todays.filter(({ id }) => visibleIds.has(id)).length,
    firstLocationAfterBanner: locations[todays.length]?.id,
    bannerType: 'creditback',
    bannerLabel: `Earn ${Math.round(percent(cashBackPercent))}% on other days`,
  };
}

/** The member's nearest location of each brand, in the guide's order. */
function byGuide({ locations }: SheetResults, { nearestFirst }: SheetContext) {
  const nearest = new Map<string, Location>();
  for (const location of nearestFirst(locations))
    if (!nearest.has(location.brandSlug)) nearest.set(location.brandSlug, location);
  return {
    ...emptySheet,
    locations: locations.filter((one) => nearest.get(one.brandSlug) === one),
  };
}

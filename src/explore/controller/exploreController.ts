import type { RefObject } from 'react';
import { newestGuard, wait } from '@/core/async';
import { now } from '@/core/clock';
import type { EventProperties } from '@/core/events/EventLogger';
import { observable } from '@/core/observable';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { MapRef } from '@/locations/map/mapRegions';
import type { Size } from '@/platform/map/map.types';
import { device } from '@/platform/system/device';
import type { ExploreRouteParams } from '@/shell/routes';
import { type SetSearchConfig, SHEET, type SheetHandle } from '../exploreHandles';
import { isFilterSet } from '../filters/exploreFilterModel';
import type { CoveredParts } from '../map/mapLayout';
import { type Found, regionForResults } from './regionForResults';
import {
  configOnArrival,
  configWhileSearching,
  isNearMember,
  toQuery,
  viewedBrandTags,
  withoutText,
} from './searchConfigs';

type ExploreState = {
  searchConfig: SearchConfig;
  isApplying: boolean;
  /** What the map showed when the last search began, or what it was fitted to. */
  searchRegion?: Region;
  /** Its tile shows over the map. */
  selected?: Location;
  /** The last one chosen on the map itself: the strip of tiles starts with it. */
  centered?: Location;
  /** The ids of those selected since the last search. */
  viewed: number[];
};

/** The app has moved the map to results. */
type Trip = {
  /** Where the map goes back to once the search is cleared. */
  home: Region;
  /** The region for the member's place, if that is its home. */
  placed?: Region;
  /** Where the next search starts. Absent in a town that the member has named: it starts in the town. */
  from?: Region;
  to: Region;
};

/** What the controller steers. It is read anew at each use. */
type Surroundings = {
  mapRef: MapRef;
  sheetRef: RefObject<SheetHandle | null>;
  coveredRef: RefObject<CoveredParts | undefined>;
  viewport: Size;
  query: {
    applySearchConfig(config: SearchConfig): Promise<Found>;
    resetSearchConfig(): void;
    resetError(): void;
  };
  log(event: string, properties: EventProperties): unknown;
};

/** A filter's sheet or the search overlay has left the screen by then. In milliseconds. */
const SEARCH_DELAY = 300;
const MOVE_DURATION = 100;
const RECOMMENDATION_PAUSE = device.platformName === 'android' ? 300 : 100;

/** The search, the map and the selection of the explore screen, and how each follows the others. */
export function createExploreController(
  surroundings: () => Surroundings,
  homeRegion: Region,
  params: ExploreRouteParams = {},
) {
  const state = observable<ExploreState>({
    searchConfig: configOnArrival(params, homeRegion),
    isApplying: false,
    selected: params.location,
    viewed: [],
  });
  const update = (change: Partial<ExploreState>) => state.set({ ...state.get(), ...change });

  /** What the map has last reported, or was last sent to. */
  const lastRegion = { current: homeRegion };
  /** Where the app has last put the map for the member's place. Nowhere once a search has moved it. */
  let placedRegion: Region | undefined = homeRegion;
  let trip: Trip | undefined;
  /** The member has cleared the search to look for something else, and the map waits where it had led. */
  let awaitsSearch = false;
  /** The search that waits for its results. */
  let underWay: SearchConfig | undefined;
  let recommendedAt = 0;
  const startSearch = newestGuard();

  /** The trip from which a search for this region starts. None once the member has moved the map themselves. */
  const tripAt = (region: Region) =>
    trip &&
    showsSame(trip.to, lastRegion.current) &&
    (region === trip.home || showsSame(trip.to, region))
      ? trip
      : undefined;

  /** Where a search for this region leads back to, unless it has to show results elsewhere. */
  function wayBack(config: SearchConfig, region: Region) {
    const last = tripAt(region);
    const to = region === last?.home || isNearMember(config) ? last?.home : last?.from;
    return last && to && { trip: last, to };
  }

  /** With what still waits for its results. */
  const latestSearch = (): SearchConfig => {
    const { searchConfig } = state.get();
    return underWay ? { ...underWay, region: searchConfig.region } : searchConfig;
  };

  function store(searchConfig: SearchConfig) {
    if (searchConfig === state.get().searchConfig) return;
    recommendedAt = 0;
    update({ searchConfig });
  }

  const setSearchConfig: SetSearchConfig = (wanted, switches = {}) => {
    const { snap = true, fit = true, forceFit = false } = switches;
    const { region = lastRegion.current } = wanted;
    const back = fit ? wayBack(wanted, region) : undefined;
    const config = { ...wanted, region: back?.to ?? region };
    const isNewest = startSearch();
    const regionAtStart = lastRegion.current;
    const { query } = surroundings();
    underWay = config;
    awaitsSearch = false;
    update({ isApplying: true, searchRegion: regionAtStart });
    if (fit && isFilterSet(config)) query.resetSearchConfig();
    else query.resetError();
    store(configWhileSearching(config, state.get().searchConfig));

    async function search() {
      await wait(SEARCH_DELAY);
      const { sheetRef, query } = surroundings();
      if (snap) {
        sheetRef.current?.snapToIndex(SHEET.half);
        sheetRef.current?.scrollToTop({ animated: true });
      }
      if (!isNewest()) return;
      const found = await query.applySearchConfig(toQuery(config));
      if (!isNewest()) return;

      const isTextUnknown = config.remoteQueryString && found.remoteQueryHadEffect === false;
      const applied = isTextUnknown ? withoutText(config) : config;
      const { coveredRef, ...view } = surroundings();
      const covered = coveredRef.current;
      const fitted = fit && regionForResults(applied, found, { ...view, covered, forceFit });
      if (fitted) return fitMap(applied, fitted, found.center !== undefined);
      if (back && tripAt(lastRegion.current) === back.trip)
        return goBack(applied, back.trip, back.to);
      // The sheet lists what the map shows now, wherever it was when the search began.
      const hasMoved = lastRegion.current !== regionAtStart;
      store(hasMoved ? { ...applied, region: lastRegion.current } : applied);
    }

    search()
      // The query keeps its own failure for the sheet.
      .catch(() => {})
      .then(() => {
        logBrandTags(config);
        if (!isNewest()) return;
        underWay = undefined;
        update({ isApplying: false, viewed: [] });
      });
  };

  function showResults(config: SearchConfig, region: Region) {
    store({ ...config, region });
    update({ searchRegion: region });
    moveMap(region);
  }

  function fitMap(config: SearchConfig, region: Region, isNamed: boolean) {
    const here = lastRegion.current;
    const last = tripAt(here);
    const { home, placed } = last ?? { home: here, placed: placedRegion };
    showResults(config, region);
    const from = last ? config.region : here;
    trip = { home, placed, from: isNamed ? undefined : from, to: region };
  }

  function goBack(config: SearchConfig, { home, placed }: Trip, region: Region) {
    showResults(config, region);
    if (region === home) placedRegion = placed;
    else trip = { home, placed, to: region };
  }

  function logBrandTags(config: SearchConfig) {
    const tags = viewedBrandTags(config);
    if (tags) surroundings().log('view_brand_tag', tags);
  }

  function moveMap(region: Region) {
    placedRegion = undefined;
    trip = undefined;
    lastRegion.current = region;
    surroundings().mapRef.current?.animateToRegion(region, MOVE_DURATION);
  }

  function placeMap(region: Region) {
    moveMap(region);
    placedRegion = region;
  }

  /** For the strip of tiles: the map follows the one in view, which is no move of the member's own. */
  const tileMap = {
    current: {
      animateToRegion(region: Region) {
        const last = tripAt(lastRegion.current);
        if (last) last.to = region;
        lastRegion.current = region;
        surroundings().mapRef.current?.animateToRegion(region);
      },
    },
  };

  /** From the strip of tiles, which stays as it is. */
  function setSelectedLocation(selected: Location | undefined) {
    const { viewed } = state.get();
    const isNew = selected && !viewed.includes(selected.id);
    update({ selected, viewed: isNew ? [...viewed, selected.id] : viewed });
  }

  /** From the map. */
  function select(location?: Location) {
    if (location?.id === state.get().selected?.id) return;
    update({ centered: location });
    setSelectedLocation(location);
  }

  /** Where the map is once the search that has moved it is over. */
  const homeOfSearch = () => tripAt(lastRegion.current)?.home ?? lastRegion.current;

  const clearSearch = () => setSearchConfig({ region: homeOfSearch() });

  return {
    state,
    lastRegion,
    tileMap,
    setSearchConfig,
    logBrandTags,
    placeMap,
    select,
    setSelectedLocation,
    latestSearch,

    clearSearch,

    /** While the member types another one, which mostly is for the same place. */
    clearForNextSearch() {
      setSearchConfig({}, { fit: false });
      awaitsSearch = tripAt(lastRegion.current) !== undefined;
    },

    /** The map shows again. */
    onFocus() {
      if (awaitsSearch) clearSearch();
    },

    resetMap(home: Region, clearFilters = false) {
      const isAtHome = [placedRegion, lastRegion.current].every(
        (at) => at && !mapHasMovedSignificantly(at, home),
      );
      const growth = (placedRegion?.latitudeDelta ?? 0) / home.latitudeDelta;
      const isAsWide = growth > 0.5 && growth < 2;
      // So it is when the screen opens: a search would only show the wait again, and move the sheet.
      if (isAtHome && isAsWide && !isFilterSet(latestSearch())) return;
      placeMap(home);
      setSearchConfig({ ...(!clearFilters && latestSearch()), region: home });
    },

    /** Until the member or a search moves the map away. */
    followsMember: () =>
      placedRegion !== undefined && !mapHasMovedSignificantly(placedRegion, lastRegion.current),

    onRegionChange(region: Region) {
      lastRegion.current = region;
      const { searchConfig } = state.get();
      const latest = underWay ?? searchConfig;
      // Only what is recommended depends on the region, and has to be searched again.
      if (!latest.isRecommended) return store({ ...searchConfig, region });
      if (now() - recommendedAt < RECOMMENDATION_PAUSE) return;
      recommendedAt = now();
      setSearchConfig({ ...latest, region }, { snap: false, fit: false });
    },

    /** Shows a route's search at once. The function that it gives applies it and moves the map. */
    arrive(arrival: ExploreRouteParams) {
      const { searchConfig, initialRegion, resetMapCenter = true } = arrival;
      store(configOnArrival(arrival, lastRegion.current));
      update({ viewed: [] });
      return () => {
        if (searchConfig) {
          const region = searchConfig.region ?? homeOfSearch();
          setSearchConfig({ ...searchConfig, region }, { forceFit: resetMapCenter });
        }
        if (initialRegion) {
          select(undefined);
          moveMap(initialRegion);
        }
        surroundings().sheetRef.current?.scrollToTop({ animated: false });
      };
    },
  };
}

/** Four decimals of a degree are about ten meters. */
const LEAST_MOVE = 0.0001;

/** A map comes to rest some points away from where it was sent: so much of what it shows. */
const INEXACT = 0.02;

export const mapHasMovedSignificantly = (from: Coordinates, shown: Region) =>
  Math.abs(from.latitude - shown.latitude) > Math.max(LEAST_MOVE, INEXACT * shown.latitudeDelta) ||
  Math.abs(from.longitude - shown.longitude) > Math.max(LEAST_MOVE, INEXACT * shown.longitudeDelta);

/** In parts of the height. A double tap zooms in to half of it. */
const INEXACT_ZOOM = 0.1;

const showsSame = (sent: Region, shown: Region) =>
  !mapHasMovedSignificantly(sent, shown) &&
  Math.abs(shown.latitudeDelta / sent.latitudeDelta - 1) < INEXACT_ZOOM;

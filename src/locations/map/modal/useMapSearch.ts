import { useEffect, useRef, useState } from 'react';
import { isCityState, isZipCode } from '@/domain/catalog/places';
import type { Location } from '@/domain/entities';
import { geocode } from '@/domain/geocode';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { getLocationsInRadius } from '@/domain/position/distanceOrder';
import { isLocated } from '@/domain/position/ruler';
import type { KeyPath } from '@/domain/search/keySearch';
import { useQuickSearch } from '@/domain/search/useQuickSearch';
import { getAllLocations } from '@/domain/storeHooks';
import type { MapHandle } from '@/platform/map/map.types';
import { boxAround } from '@/platform/map/mercator';
import { regionAround } from '../mapRegions';
import { findPlace } from './findPlace';
import type { MapFilter } from './getMarkers';

const townKeys = ['location.city', 'location.state', 'location.cityState', 'location.stateCode'];
const keys = ['name', 'groupName', 'brandName', ...townKeys, 'location.zipCode', 'location.street'];

/** Finds restaurants by name or place, and moves the map to them. */
export function useMapSearch({ filter }: { filter?: MapFilter } = {}) {
  const allLocations = getAllLocations({ filterLoyalty: filter === 'PASS' });
  const search = useQuickSearch(allLocations, keys);
  const [locked, setLocked] = useState(false);
  const mapRef = useRef<MapHandle>(null);

  const { updatePosition } = useGeoLocation();
  useEffect(() => void updatePosition(), [updatePosition]);

  async function performSearch() {
    const text = search.queryRef.current.trim();
    setLocked(false);
    if (!text) return;
    const { results, matches } = await search.asyncSearch();
    const nearby = await locationsAround(text, matches, allLocations);
    if (nearby.length > 0) return bringIntoView(mapRef.current, nearby);
    if (results.length > 0) {
      // A field that was emptied meanwhile has no button that would show all locations again.
      setLocked(search.queryRef.current !== '');
      return bringIntoView(mapRef.current, results);
    }
    const place = await findPlace(text);
    if (place) mapRef.current?.animateToRegion(regionAround(place, 1), 500);
  }

  return {
    ...search,
    results: locked ? search.results : allLocations,
    allLocations,
    /** The map shows only what the text has found. */
    locked,
    unlock: () => setLocked(false),
    performSearch,
    mapRef,
  };
}

/** In miles. Nothing for a text that isn't taken for a place. */
function radiusFor(text: string, matches: KeyPath[]): number | undefined {
  if (matches.some((key) => townKeys.includes(key))) return 25;
  if (isZipCode(text)) return 1;
  return isCityState(text) ? 30 : undefined;
}

async function locationsAround(text: string, matches: KeyPath[], locations: Location[]) {
  const miles = radiusFor(text, matches);
  const place = miles && (await geocode(text));
  if (!place) return [];
  const center = { lat: place.latitude, lng: place.longitude };
  return getLocationsInRadius(center, miles, locations, false);
}

function bringIntoView(map: MapHandle | null, locations: Location[]) {
  const coordinates = locations.map(({ location }) => location).filter(isLocated);
  if (coordinates.length === 0) return;
  const { topLeft, bottomRight } = boxAround(coordinates);
  const side = bottomRight.longitude - topLeft.longitude > 5 ? 250 : 50;
  const edgePadding = { top: 100, bottom: 50, left: side, right: side };
  map?.fitToCoordinates(coordinates, { edgePadding, animated: true });
}

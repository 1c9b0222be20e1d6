/*
 * Searches locations by text and hands over to the place search once the text counts as a place: a
 * zip code at once, other texts after the text search found nothing.
 */
import { useMemo } from 'react';
import { isZipCode } from '../catalog/places';
import type { Location } from '../entities';
import { usePlaceSearch } from './usePlaceSearch';
import { type SearchRecord, useQuickSearch } from './useQuickSearch';

const keyPaths = [
  'name',
  'location.city',
  'location.stateCode',
  'location.cityState',
  'location.state',
  'location.zipCode',
];

/** Finds locations by name and address, or around a place. Without a text it gives the first ones. */
export function useLocationSearch(locations: Location[], limit?: number): SearchRecord<Location> {
  const byText = useQuickSearch(locations, keyPaths);
  const byPlace = usePlaceSearch(byText, locations, isZipCode(byText.query));
  const first = useMemo(() => locations.slice(0, limit || undefined), [locations, limit]);

  // Taken even when it is empty. For a zip code, the locations that bear it in their address
  // therefore don't show while the place is looked up.
  if (byPlace) {
    const { results, loading, noResults } = byPlace;
    return { ...byText, results, loading, noResults };
  }
  return byText.query === '' ? { ...byText, results: first } : byText;
}

import { useEffect, useRef, useState } from 'react';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import type { BrandGroup } from '../entities';
import { getAllBrandGroups, getAllBrands, getAllLocations } from '../storeHooks';
import { brandsToGroups, locationsToGroups } from './grouping';
import { useQuickSearch } from './useQuickSearch';
import { useZipSearch } from './useZipSearch';

/** The member types on within so many milliseconds. */
const PAUSE = 650;

/** Finds groups to give a gift for: by name first, then those around the place that is named. */
export function useGiftSearch() {
  const allGroups = getAllBrandGroups();
  const byName = useQuickSearch(getAllBrands(), ['name', 'groupName']);
  const byPlace = useZipSearch(getAllLocations());
  const [found, setFound] = useState<BrandGroup[]>([]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const search = async (text: string) => {
    fadeNextLayout(200);
    if (text === '') {
      setFound([]);
      byName.setQuery('');
      byPlace.setQuery('');
      byPlace.setLoading(false);
      return;
    }
    const named = brandsToGroups(byName.searchQuery(text));
    const nearby = locationsToGroups(await byPlace.searchQuery(text));
    if (byPlace.queryRef.current !== text) return;
    const ids = new Set(named.map(({ id }) => id));
    setFound([...named, ...nearby.filter(({ id }) => !ids.has(id))]);
  };

  return {
    query: byName.query,
    loading: byName.loading || byPlace.loading,
    results: byName.query === '' ? allGroups : found,
    searchQuery(text: string) {
      // At once, so that the member sees the search under way while they type.
      byPlace.setLoading(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(search, PAUSE, text);
    },
  };
}

import { useMemo } from 'react';
import type { Tag } from '@/store/records/catalog';
import { oncePerRecord } from '../cachedSelector';
import type { Brand } from '../entities';
import { type SearchRecord, useQuickSearch } from './useQuickSearch';

const tagIdsOf = oncePerRecord(
  (brand: Brand) =>
    new Set([brand, ...brand.locations].flatMap(({ tagIds }) => tagIds.map(({ id }) => id))),
);

/** Whether the brand or one of its locations bears one of the tags. No tags let every brand pass. */
export const brandMatchesTagFilters = (brand: Brand, filters: Tag[] = []): boolean =>
  filters.length === 0 || filters.some(({ id }) => tagIdsOf(brand).has(id));

const keyPaths = ['name', 'groupName'];

/** Finds brands by name among those with the tags. Without a text it gives the first of all. */
export function useBrandSearch(
  brands: Brand[],
  searchConfig?: { filters?: Tag[] },
  limit?: number,
): SearchRecord<Brand> {
  const search = useQuickSearch(brands, keyPaths, (brand) =>
    brandMatchesTagFilters(brand, searchConfig?.filters),
  );
  const first = useMemo(() => brands.slice(0, limit || undefined), [brands, limit]);
  return search.query === '' ? { ...search, results: first } : search;
}

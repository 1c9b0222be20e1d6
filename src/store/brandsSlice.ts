import { createAction } from '@reduxjs/toolkit';
import { deepEqual } from '@/core/equality';
import { device } from '@/platform/system/device';
import type { CreditOption } from './records/cash';
import type { CatalogCache } from './records/catalog';

export const setCache = createAction<CatalogCache>('brands/setCache');
export const setCreditOptions = createAction<{ id: number; options: CreditOption[] }>(
  'brands/setCreditOptions',
);
export const resetBrandCache = createAction('brands/resetBrandCache');

const initialState: CatalogCache = {
  groups: {},
  brands: {},
  locations: {},
  posHelps: {},
  lastUpdatedAt: 0,
  version: device.version,
};

/**
 * A plain reducer: the catalog is by far the largest value in the store, and drafting or freezing it
 * would touch each of its records.
 */
export function brandCacheReducer(
  catalog: CatalogCache = initialState,
  action: { type: string },
): CatalogCache {
  if (setCache.match(action)) return action.payload;
  if (resetBrandCache.match(action)) return initialState;
  if (setCreditOptions.match(action)) {
    const { id, options } = action.payload;
    const group = catalog.groups[id];
    if (!group || deepEqual(group.creditOptions, options)) return catalog;
    return {
      ...catalog,
      groups: { ...catalog.groups, [id]: { ...group, creditOptions: options } },
    };
  }
  return catalog;
}

import { mapInPieces } from '@/core/async';
import type { CatalogCache } from '@/store/records/catalog';
import { store } from '@/store/store';
import {
  selectAllBrands,
  selectAllGroups,
  selectAllLocations,
  selectBrand,
  selectGroup,
  selectLocation,
  selectLocationsSpatialIndex,
} from '../selectors';

/**
 * Makes, bit by bit, what screens will see of a catalog: the selectors remember it. Otherwise the first
 * screen to ask would wait for all of it.
 */
export async function prepareCatalog(catalog: CatalogCache): Promise<void> {
  const state = { ...store.getState(), brands: catalog };
  await mapInPieces(Object.keys(catalog.locations), (id) => selectLocation(state, id));
  await mapInPieces(Object.keys(catalog.brands), (slug) => selectBrand(state, slug));
  await mapInPieces(Object.keys(catalog.groups), (id) => selectGroup(state, id));
  await mapInPieces(
    [selectAllLocations, selectLocationsSpatialIndex, selectAllBrands, selectAllGroups],
    (select) => select(state),
  );
}

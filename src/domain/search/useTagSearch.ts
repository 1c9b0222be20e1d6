import { getAllTags } from '../storeHooks';
import { useQuickSearch } from './useQuickSearch';

/** Finds cuisine categories and the catalog's tags by name. */
export const useTagSearch = () => useQuickSearch(getAllTags(), ['name']);

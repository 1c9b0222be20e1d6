import { useObserved } from '@/core/observable';
import { useAppDispatch } from '@/store/store';
import { useSelector } from '../selectors';
import { catalogFailure, refreshCatalog } from './refreshCatalog';

/** What a `LoadState` needs that stands in for the first catalog. */
export function useCatalogDownload() {
  const dispatch = useAppDispatch();
  const country = useSelector(({ user }) => user.country);
  return { error: useObserved(catalogFailure), refetch: () => dispatch(refreshCatalog(country)) };
}

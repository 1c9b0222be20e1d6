import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import { LoadState } from '@/ui/feedback/LoadState';

/** In place of a list of restaurants: the wait for the first catalog, or its failure. */
export const MissingCatalog = () => <LoadState query={useCatalogDownload()} />;

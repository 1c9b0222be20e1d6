import type { SearchConfig } from '@/domain/search/searchConfig';
import type { ModalControls } from '@/ui/modals';

type FilterParams = {
  /** A sheet edits a copy of it, which is dropped unless the member applies it. */
  searchConfig: SearchConfig;
  setSearchConfig: (config: SearchConfig) => void;
  /** After the sheet has applied or cleared its filter. */
  onFilterApply?: () => void;
};

declare module '@/ui/modals' {
  interface ModalParams {
    SlideUpFilter: Omit<FilterParams, 'onFilterApply'>;
    SortFilter: FilterParams;
    CuisineFilter: FilterParams;
    RatingFilter: FilterParams;
    CashBackFilter: FilterParams;
    PriceFilter: FilterParams & { fromPaySuccess?: boolean };
    OpenFilter: FilterParams;
  }
}

/** Closes the sheet, and hands the search to the screen that opened it. */
export function applyFilter(sheet: FilterParams & ModalControls, config: SearchConfig) {
  sheet.closeModal();
  sheet.setSearchConfig(config);
  sheet.onFilterApply?.();
}

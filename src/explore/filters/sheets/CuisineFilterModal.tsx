/*
 * Lets the user choose cuisines on a config held by useCuisineSelection, and hands it to
 * applyFilter on "See Results".
 */
import type { ModalProps } from '@/ui/modals';
import { clearCuisines } from '../clearFilters';
import { useCuisineSelection } from '../exploreFilterModel';
import { CuisineFilter } from '../sections/CuisineFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

export function CuisineFilterModal(sheet: ModalProps<'CuisineFilter'>) {
  // Both buttons start from this config, not from sheet.searchConfig, which still has the cuisines
  // the sheet opened with.
  const { searchConfig: config, handleSelectCuisine } = useCuisineSelection(sheet.searchConfig);
  return (
    <FilterSheet
      modal={sheet}
      title="Cuisine Type"
      onClear={() => applyFilter(sheet, clearCuisines(config))}
      onApply={() => applyFilter(sheet, config)}
    >
      <CuisineFilter selectedCuisines={config.cuisines} onSelectCuisine={handleSelectCuisine} />
    </FilterSheet>
  );
}

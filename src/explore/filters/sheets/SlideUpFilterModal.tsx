import { useCallback, useEffect, useMemo } from 'react';
import { useTracking } from '@/core/events/tracking';
import type { CheckAverage } from '@/store/records/catalog';
import type { ModalProps } from '@/ui/modals';
import { clearAllFilters } from '../clearFilters';
import { getActiveFiltersCount, useCuisineSelection } from '../exploreFilterModel';
import { type Amenity, AmenityFilter, amenities } from '../sections/AmenityFilter';
import { CuisineFilter } from '../sections/CuisineFilter';
import { PriceFilter } from '../sections/PriceFilter';
import { RatingFilter } from '../sections/RatingFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

/** The sheet with all filters. */
export function SlideUpFilterModal(sheet: ModalProps<'SlideUpFilter'>) {
  const {
    searchConfig: config,
    setSearchConfig: edit,
    handleSelectCuisine,
  } = useCuisineSelection(sheet.searchConfig);
  const { log } = useTracking();
  useEffect(() => void log('visit_filters_applied_screen'), [log]);

  // A press draws only its own section again, as long as the others are handed what they had.
  const setRating = useCallback((rating?: number) => edit((old) => ({ ...old, rating })), [edit]);
  const setPrice = useCallback(
    (price: CheckAverage[]) => edit((old) => ({ ...old, price })),
    [edit],
  );
  const setAmenities = useCallback(
    (chosen: Amenity[]) =>
      edit((old) => ({
        ...old,
        hasDelivery: chosen.includes('hasDelivery'),
        hasTakeout: chosen.includes('hasTakeout'),
        hasReservations: chosen.includes('hasReservations'),
      })),
    [edit],
  );
  const { hasDelivery, hasTakeout, hasReservations } = config;
  const chosenAmenities = useMemo(
    () => amenities.filter((name) => ({ hasDelivery, hasTakeout, hasReservations })[name]),
    [hasDelivery, hasTakeout, hasReservations],
  );

  return (
    <FilterSheet
      full
      modal={sheet}
      title={`Filters (${getActiveFiltersCount(config)} Applied)`}
      onClear={() => applyFilter(sheet, clearAllFilters(config))}
      onApply={() => applyFilter(sheet, config)}
    >
      <CuisineFilter selectedCuisines={config.cuisines} onSelectCuisine={handleSelectCuisine} />
      <RatingFilter selectedRating={config.rating} onSelectRating={setRating} />
      <PriceFilter selectedPrice={config.price} onSelectPrice={setPrice} />
      <AmenityFilter selectedAmenities={chosenAmenities} onSelectAmenity={setAmenities} />
    </FilterSheet>
  );
}

import { useState } from 'react';
import type { ModalProps } from '@/ui/modals';
import { DEFAULT_RATING } from '../clearFilters';
import { RatingFilter } from '../sections/RatingFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

export function RatingFilterModal(sheet: ModalProps<'RatingFilter'>) {
  const [config, setConfig] = useState(sheet.searchConfig);
  const choose = (rating?: number) => {
    setConfig({ ...config, rating });
    if (rating) applyFilter(sheet, { ...config, rating });
  };

  return (
    <FilterSheet
      singleSelect
      modal={sheet}
      title="Rating"
      onClear={() => applyFilter(sheet, { ...config, rating: DEFAULT_RATING })}
    >
      <RatingFilter selectedRating={config.rating} onSelectRating={choose} />
    </FilterSheet>
  );
}

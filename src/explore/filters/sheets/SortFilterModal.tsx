import { useState } from 'react';
import type { ModalProps } from '@/ui/modals';
import { SortFilter } from '../sections/SortFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

export function SortFilterModal(sheet: ModalProps<'SortFilter'>) {
  const [config, setConfig] = useState(sheet.searchConfig);
  // This sheet goes at once, without sliding away.
  const apply = () => applyFilter({ ...sheet, closeModal: sheet.onClose }, config);

  return (
    <FilterSheet modal={sheet} title="Sort" onApply={apply}>
      <SortFilter
        selectedSort={config.sort}
        onSelectSort={(sort) => setConfig({ ...config, sort })}
      />
    </FilterSheet>
  );
}

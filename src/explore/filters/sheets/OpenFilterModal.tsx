import { useState } from 'react';
import type { ModalProps } from '@/ui/modals';
import { DEFAULT_OPEN } from '../clearFilters';
import { OpenFilter } from '../sections/OpenFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

export function OpenFilterModal(sheet: ModalProps<'OpenFilter'>) {
  const [config, setConfig] = useState(sheet.searchConfig);
  return (
    <FilterSheet
      modal={sheet}
      title="Open"
      onClear={() => applyFilter(sheet, { ...config, openAt: DEFAULT_OPEN })}
      onApply={() => applyFilter(sheet, config)}
    >
      <OpenFilter
        selectedOpen={config.openAt}
        onSelectOpen={(openAt) => setConfig({ ...config, openAt })}
      />
    </FilterSheet>
  );
}

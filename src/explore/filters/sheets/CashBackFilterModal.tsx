/*
 * Edits the cash back filter on a draft of the search config, which reaches the search only
 * through applyFilter.
 */
import { useState } from 'react';
import type { ModalProps } from '@/ui/modals';
import { clearCashBack } from '../clearFilters';
import { CashBackFilter } from '../sections/CashBackFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

export function CashBackFilterModal(sheet: ModalProps<'CashBackFilter'>) {
  // Taken from the sheet once, on the first render. Clearing doesn't wait for "See Results": it
  // applies the cleared draft directly.
  const [config, setConfig] = useState(sheet.searchConfig);
  return (
    <FilterSheet
      modal={sheet}
      title="Savora Cash Back"
      onClear={() => applyFilter(sheet, clearCashBack(config))}
      onApply={() => applyFilter(sheet, config)}
    >
      <CashBackFilter
        selectedPercent={config.cashBackPercent}
        onSelectPercent={(cashBackPercent) => setConfig({ ...config, cashBackPercent })}
      />
    </FilterSheet>
  );
}

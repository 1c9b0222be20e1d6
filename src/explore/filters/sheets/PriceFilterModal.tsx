import { useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import type { CheckAverage } from '@/store/records/catalog';
import type { ModalProps } from '@/ui/modals';
import { DEFAULT_PRICE } from '../clearFilters';
import { PriceFilter } from '../sections/PriceFilter';
import { PriceRangeFilter } from '../sections/PriceRangeFilter';
import { applyFilter } from './applyFilter';
import { FilterSheet } from './FilterSheet';

/** After a payment it asks for a range of bills, to set against the cash that was just earned. */
export function PriceFilterModal({ fromPaySuccess, ...sheet }: ModalProps<'PriceFilter'>) {
  const [config, setConfig] = useState(sheet.searchConfig);
  const { balance } = useCreditBackHistory();
  const { log } = useTracking();

  const cash = balance.value > 0 ? formatCurrency(balance) : undefined;
  const choose = (price: CheckAverage[]) => setConfig({ ...config, price });
  const apply = () => {
    if (fromPaySuccess) log('interact_pay_success_price_filter', { selected_tiers: config.price });
    applyFilter(sheet, config);
  };

  return (
    <FilterSheet
      modal={sheet}
      title="Price"
      onClear={() => applyFilter(sheet, { ...config, price: DEFAULT_PRICE })}
      onApply={apply}
    >
      {fromPaySuccess ? (
        <PriceRangeFilter
          selectedPrice={config.price}
          onSelectPrice={choose}
          balanceFormatted={cash}
        />
      ) : (
        <PriceFilter
          selectedPrice={config.price}
          onSelectPrice={choose}
          subtitle={cash && `You have ${cash} in Savora cash ready to enjoy!`}
        />
      )}
    </FilterSheet>
  );
}

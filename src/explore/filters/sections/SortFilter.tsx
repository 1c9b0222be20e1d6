/*
 * Offers the sort orders as a list of radio buttons, with the parent holding the choice. Pressing
 * the chosen one again doesn't unset it, since toggling is turned off.
 */
import { memo } from 'react';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { Filter } from '@/ui/fields/OptionFilter';
import { DEFAULT_SORT } from '../clearFilters';
import { asList } from './optionStyles';

/**
 * Without undefined, so that each option has to carry a real sort order.
 */
type Sort = NonNullable<SearchConfig['sort']>;

const options: { label: string; value: Sort }[] = [
  { label: 'Distance', value: 'distance' },
  { label: 'Relevance', value: 'relevance' },
];

type SortFilterProps = { selectedSort?: Sort; onSelectSort: (sort?: Sort) => void };

/**
 * A config without a sort shows DEFAULT_SORT as chosen, though nothing is reported until a press.
 */
export const SortFilter = memo(({ selectedSort = DEFAULT_SORT, onSelectSort }: SortFilterProps) => (
  <Filter
    title="Sort"
    {...asList}
    options={options}
    selectedOption={selectedSort}
    onSelectOption={onSelectSort}
    toggleSelectedOption={false}
  >
    {({ label }, isSelected) => (
      <>
        <Filter.Radio isSelected={isSelected} />
        <Filter.Text isSelected={isSelected}>{label}</Filter.Text>
      </>
    )}
  </Filter>
));

/*
 * Offers five minimum cash back rates as pills in a single row, of which one can be chosen. The
 * choice itself lives with the parent, which gets each change through onSelectPercent.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { colors } from '@/core/colors';
import { percent } from '@/core/money';
import { Filter } from '@/ui/fields/OptionFilter';
import { PercentageBubbleIcon } from '@/ui/icons';
import { sideBySide } from './optionStyles';
import { PillContent } from './PillContent';

/**
 * The value stays a fraction, as selectedPercent is; only the label goes through percent, and the
 * pill adds "%+".
 */
const options = [0.05, 0.1, 0.15, 0.2, 0.25].map((value) => ({
  label: String(percent(value)),
  value,
}));

type CashBackFilterProps = {
  /** A fraction. */
  selectedPercent?: number;
  /**
   * Undefined means no minimum, which the chips read as an unset filter.
   */
  onSelectPercent: (fraction?: number) => void;
};

export const CashBackFilter = memo(({ selectedPercent, onSelectPercent }: CashBackFilterProps) => (
  <View role="group" accessibilityLabel="Cash Back Percent">
    <Filter
      title="Savora Cash Back"
      titleIcon={<PercentageBubbleIcon width={20} height={20} fill={colors.yellow} />}
      layout="row"
      noOfColumns={5}
      {...sideBySide}
      options={options}
      selectedOption={selectedPercent}
      onSelectOption={onSelectPercent}
    >
      {({ label }, isSelected) => <PillContent label={`${label}%+`} isSelected={isSelected} />}
    </Filter>
  </View>
));

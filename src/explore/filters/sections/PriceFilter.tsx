/*
 * Offers the price levels as pills of dollar signs, of which several can be chosen. The parent
 * deals in levels and the pills in signs, so signsOf translates on the way in and levelsOf on the
 * way out.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { CheckAverage } from '@/store/records/catalog';
import { Filter } from '@/ui/fields/OptionFilter';
import { spacing } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { PillContent } from './PillContent';
import { levelsOf, signsOf } from './priceChoice';

/**
 * Called without an argument, signsOf covers every level and drops duplicates, so "$" gets one
 * pill.
 */
const options = signsOf().map((signs) => ({ label: signs, value: signs }));

type PriceFilterProps = {
  selectedPrice?: CheckAverage[];
  /**
   * Choosing only "$" reports both 'very_low' and 'low'. An empty list means that no price is
   * chosen.
   */
  onSelectPrice: (levels: CheckAverage[]) => void;
  /** Above the section. */
  subtitle?: string;
};

export const PriceFilter = memo(
  ({ selectedPrice = [], onSelectPrice, subtitle }: PriceFilterProps) => (
    <>
      {subtitle && (
        <Label color="secondaryTextColor" style={styles.subtitle}>
          {subtitle}
        </Label>
      )}
      <Filter
        isMultiSelect
        title="Price"
        layout="row"
        noOfColumns={4}
        options={options}
        selectedOptions={signsOf(selectedPrice)}
        onSelectOptions={(signs) => onSelectPrice(levelsOf(signs))}
      >
        {({ label }, isSelected) => <PillContent label={label} isSelected={isSelected} />}
      </Filter>
    </>
  ),
);

const styles = StyleSheet.create({
  subtitle: { marginTop: 16, marginHorizontal: spacing.screenPadding, lineHeight: 20 },
});

/*
 * Offers three minimum ratings as pills with a star, of which one can be chosen. The parent keeps
 * the rating and gets each change through onSelectRating.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Filter } from '@/ui/fields/OptionFilter';
import { StarIcon } from '@/ui/icons';
import { PillContent } from './PillContent';

/**
 * The number 4 becomes the label "4+", while the value stays a number.
 */
const options = [3.5, 4, 4.5].map((value) => ({ label: `${value}+`, value }));

/**
 * An undefined rating stands for no minimum.
 */
type RatingFilterProps = { selectedRating?: number; onSelectRating: (rating?: number) => void };

export const RatingFilter = memo(({ selectedRating, onSelectRating }: RatingFilterProps) => (
  <View role="group" accessibilityLabel="Rating">
    <Filter
      title="Rating"
      layout="row"
      noOfColumns={3}
      options={options}
      selectedOption={selectedRating}
      onSelectOption={onSelectRating}
    >
      {({ label }, isSelected) => (
        <PillContent label={label} Icon={StarIcon} isSelected={isSelected} />
      )}
    </Filter>
  </View>
));

/*
 * Lets the user tick any number of amenities, shown as a list of checkboxes. The options also
 * yield the Amenity type and the exported amenities, so a new entry extends both. Delivery depends
 * on a feature switch.
 */
import { memo } from 'react';
import { useFeature } from '@/store/features';
import { Filter } from '@/ui/fields/OptionFilter';
import { asList } from './optionStyles';

/**
 * Without "as const" the values would widen to string, and Amenity with them.
 */
const options = [
  { label: 'Offers Delivery', value: 'hasDelivery' },
  { label: 'Offers Takeout', value: 'hasTakeout' },
  { label: 'Takes Reservations', value: 'hasReservations' },
] as const;

export const amenities = options.map(({ value }) => value);

export type Amenity = (typeof amenities)[number];

type AmenityFilterProps = {
  selectedAmenities: Amenity[];
  onSelectAmenity: (amenities: Amenity[]) => void;
};

export const AmenityFilter = memo(({ selectedAmenities, onSelectAmenity }: AmenityFilterProps) => {
  const { delivery } = useFeature();
  // Applied to the options and to the selection alike, so a hidden "Offers Delivery" isn't passed
  // on as selected either.
  const isOffered = (amenity: Amenity) => amenity !== 'hasDelivery' || delivery.active;

  return (
    <Filter
      isMultiSelect
      title="Amenities"
      {...asList}
      options={options.filter(({ value }) => isOffered(value))}
      selectedOptions={selectedAmenities.filter(isOffered)}
      onSelectOptions={onSelectAmenity}
    >
      {({ label }, isSelected, press) => (
        <>
          <Filter.Checkbox isSelected={isSelected} onChange={press} />
          <Filter.Text isSelected={isSelected}>{label}</Filter.Text>
        </>
      )}
    </Filter>
  );
});

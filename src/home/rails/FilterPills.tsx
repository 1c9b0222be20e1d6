/*
 * Maps each filter to a pill and marks the one whose type equals the value; the choice itself is
 * held by the caller.
 */
import type { ScrollViewProps } from 'react-native';
import {
  FeaturedFilterLabel,
  FeaturedFilterPill,
  FeaturedFilterRow,
} from '../feed/featuredFilters';

type FilterPillsProps<Type> = ScrollViewProps & {
  filters: { type: Type; label: string }[];
  value: Type;
  onPress: (type: Type) => void;
};

/** A row of pills, of which one is chosen. */
export function FilterPills<Type extends string>(props: FilterPillsProps<Type>) {
  // What remains are scroll view props for the row. Types also serve as keys, so they must differ
  // from each other.
  const { filters, value, onPress, ...row } = props;
  return (
    <FeaturedFilterRow {...row}>
      {filters.map(({ type, label }) => (
        <FeaturedFilterPill key={type} active={type === value} onPress={() => onPress(type)}>
          <FeaturedFilterLabel active={type === value}>{label}</FeaturedFilterLabel>
        </FeaturedFilterPill>
      ))}
    </FeaturedFilterRow>
  );
}

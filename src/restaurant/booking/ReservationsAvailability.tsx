import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand, BrandGroup } from '@/domain/entities';
import { SectionTitle } from '@/ui/typography';

type AvailabilityProps = {
  group: BrandGroup;
  brand?: Brand;
  location: DetailedLocation;
  style?: StyleProp<ViewStyle>;
};

/** The free tables of a restaurant, on its page. It never suspends, and fails only in itself. */
export function ReservationsAvailability({ style }: AvailabilityProps) {
  return (
    <View style={style}>
      <SectionTitle accessibilityRole="header">Reservations</SectionTitle>
    </View>
  );
}

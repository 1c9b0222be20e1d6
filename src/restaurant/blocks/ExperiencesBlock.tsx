import { FlatList } from 'react-native';
import { isDetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { BlockProps } from './blockProps';
import { Section, sideways } from './Section';
import { ExperienceTile } from './tiles/ExperienceTile';

export function ExperiencesBlock({ location, onReservation }: BlockProps) {
  if (!isDetailedLocation(location) || !location.experiences?.length) return null;
  return (
    <Section title="Exclusive dining experiences">
      <FlatList
        {...sideways}
        data={location.experiences}
        renderItem={({ item }) => <ExperienceTile experience={item} onPress={onReservation} />}
      />
    </Section>
  );
}

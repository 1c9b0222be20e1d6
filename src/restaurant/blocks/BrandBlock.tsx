import { FlatList } from 'react-native';
import { getCashBalance } from '@/domain/storeHooks';
import { useFeature } from '@/store/features';
import type { BlockProps } from './blockProps';
import { Section, sideways } from './Section';
import { ExploreTile } from './tiles/ExploreTile';

/** The group's other brands. With prepaid cash a member can pay anywhere, and isn't told. */
export function BrandBlock({ group, brand, navigateToBrand }: BlockProps) {
  const { credit } = useFeature();
  const hasCash = getCashBalance() > 0;
  if (hasCash || group.brands.length <= 1) return null;

  const title = credit.active
    ? 'Redeem your balance at multiple locations'
    : 'You can also pay at these locations';
  return (
    <Section title={title}>
      <FlatList
        {...sideways}
        data={group.brands.filter(({ slug }) => slug !== brand?.slug)}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => (
          <ExploreTile brand={item} expand={group.brands.length === 2} onPress={navigateToBrand} />
        )}
      />
    </Section>
  );
}

import { StyleSheet } from 'react-native';
import { useNavigation } from '@/shell/useNavigation';
import type { Tag } from '@/store/records/catalog';
import type { Subject } from './blockProps';
import { Inset, Section } from './Section';
import { GuideCard, SkeletonGuideCard } from './tiles/GuideCard';
import { useLocationMarketingGuides } from './tiles/useLocationMarketingGuides';

const MOST_PLACEHOLDERS = 3;

/** The guides that list this location. Each opens on the map. */
export function GuidesBlock({ location }: Subject) {
  const navigation = useNavigation();
  const tags = [...(location?.brandTags ?? []), ...(location?.tags ?? [])].filter(
    ({ category }) => category === 'Marketing Guide',
  );
  const { guides = [], isLoading } = useLocationMarketingGuides(location?.id, tags.length > 0);
  const matches = guides.flatMap((guide) => {
    const tag = tags.find(({ id }) => id === guide.id);
    return tag ? { guide, tag } : [];
  });
  if (!isLoading && matches.length === 0) return null;

  const open = (tag: Tag) =>
    navigation.navigate('Explore', {
      searchConfig: { filters: [tag], cuisines: [], guide: tag, label: tag.name, sort: 'guide' },
    });
  const awaited = isLoading ? [...new Set(tags.map(({ id }) => id))] : [];
  return (
    <Section title="Featured In:">
      <Inset style={styles.cards}>
        {awaited.slice(0, MOST_PLACEHOLDERS).map((id) => (
          <SkeletonGuideCard key={id} />
        ))}
        {matches.map(({ guide, tag }) => (
          <GuideCard
            key={guide.id}
            name={guide.name}
            locationsCount={guide.locationsCount}
            imageUri={guide.heroImageUrl}
            onPress={() => open(tag)}
          />
        ))}
      </Inset>
    </Section>
  );
}

const styles = StyleSheet.create({ cards: { gap: 20 } });

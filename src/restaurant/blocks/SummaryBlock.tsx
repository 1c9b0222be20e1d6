import { Platform, StyleSheet } from 'react-native';
import Animated, { FadeIn, LinearTransition } from 'react-native-reanimated';
import { useLocationSummary } from '@/domain/detailedLocation/detailedLocationQuery';
import type { EntityTag } from '@/domain/entities';
import { getStatusLabel, type OpenStatus } from '@/domain/hours/openingHours';
import { useLocationOpenStatus } from '@/domain/hours/openNow';
import { locationsLabel } from '@/domain/labels';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { getLocationPriceLabel } from '@/domain/priceLabels';
import { LocationMetadataList } from '@/locations/tiles/LocationMetadata';
import { TagsList } from '@/locations/tiles/TagsList';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { BaseText, InfoText } from '@/ui/typography';
import type { Subject } from './blockProps';

/** The restaurant's name, whether it is open, what it costs, and what it says about itself. */
export function SummaryBlock({ group, brand, location }: Subject) {
  const { type, lightGrey, tileAction } = useTheme();
  const status = useLocationOpenStatus(location?.id);
  const proximity = useLocationProximity(location);
  const summary = useLocationSummary(location?.id);

  const tags = [...statusTags(status), ...(location?.tags ?? []), ...(brand?.tags ?? [])];
  const count = brand?.locations.length ?? 0;
  const facts = [
    getLocationPriceLabel(location),
    proximity?.label,
    count > 1 ? locationsLabel(count) : location?.location.street,
  ];
  return (
    <Animated.View entering={FadeIn.duration(180)} layout={resizing} style={styles.block}>
      <BaseText accessibilityRole="header" style={styles.title}>
        {(location ?? brand ?? group).name}
      </BaseText>
      <TagsList tags={tags} limit={5} />
      <LocationMetadataList items={facts.filter(Boolean)} />
      {summary === null && (
        <Skeleton
          layout={bars}
          boneColor={type === 'light' ? lightGrey : tileAction}
          containerStyle={styles.placeholder}
        />
      )}
      {summary ? <InfoText style={styles.summary}>{summary}</InfoText> : null}
    </Animated.View>
  );
}

function statusTags(status: OpenStatus): EntityTag[] {
  if (status === 'unknown') return [];
  const { title: name, color } = getStatusLabel(status);
  return [{ id: 999_999, name, color, slug: 'open-status', featured: true, category: 'open' }];
}

// A browser would stretch the text while the height changes.
const resizing = Platform.OS === 'web' ? undefined : LinearTransition;

const bars: Bone[] = [
  { width: '100%', height: 14 },
  { width: '100%', height: 14 },
  { width: '50%', height: 14 },
];

const styles = StyleSheet.create({
  block: { gap: 4, marginHorizontal: spacing.screenPadding },
  title: { fontFamily: fonts.bold, fontSize: 22, lineHeight: 24 },
  placeholder: { gap: 4, minHeight: 54, marginTop: 8 },
  summary: { marginTop: 8, fontSize: 14, lineHeight: 20 },
});

/*
 * Shows a heading, tags, a summary and a gallery for a restaurant that may come as a group, a
 * brand, a location or several of these. What the location says goes before what its brand says.
 * The summary is queried by location id, and bars hold its place while the answer is null.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useLocationSummary } from '@/domain/detailedLocation/detailedLocationQuery';
import { GalleryStrip } from '@/locations/gallery/GalleryStrip';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { fonts, spacing } from '@/ui/theme';
import { BaseText, InfoText } from '@/ui/typography';
import { TagsList } from './TagsList';
import type { Restaurant } from './useBrandActions';

/** A restaurant in its own words and pictures. It spans the screen. */
export function AboutBlock({ group, brand, location, ...view }: Restaurant & ViewProps) {
  // A brand without a chosen location is summed up by its first one. Only null brings the bars;
  // undefined or an empty text leaves the space out altogether.
  const summary = useLocationSummary(location?.id ?? brand?.locations[0]?.id);
  const tags = [...(location?.tags ?? []), ...(brand?.tags ?? [])];
  return (
    <View {...view}>
      <View style={styles.inset}>
        <BaseText accessibilityRole="header" style={styles.header}>
          About {brand?.name ?? group?.name}
        </BaseText>
        <TagsList tags={tags} />
      </View>
      <View style={styles.content}>
        {summary === null && (
          <Skeleton layout={bars} containerStyle={[styles.summary, styles.placeholder]} />
        )}
        {summary ? <InfoText style={styles.summary}>{summary}</InfoText> : null}
        <GalleryStrip gallery={brand?.gallery ?? []} location={location} style={styles.gallery} />
      </View>
    </View>
  );
}

const bars: Bone[] = [
  { width: '100%', height: 15 },
  { width: '100%', height: 15 },
  { width: '50%', height: 15 },
];

/**
 * The content stops at 400 points. The summary may shrink and hides what overflows, so a long text
 * is cut rather than spilling over the gallery.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: spacing.screenPadding },
  header: { marginBottom: 2, fontFamily: fonts.bold, fontSize: 18 },
  content: { maxHeight: 400 },
  summary: {
    flexShrink: 1,
    marginTop: 10,
    marginHorizontal: spacing.screenPadding,
    lineHeight: 20,
    overflow: 'hidden',
  },
  placeholder: { minHeight: 72, gap: 5 },
  gallery: { marginTop: 15, marginBottom: 10 },
});

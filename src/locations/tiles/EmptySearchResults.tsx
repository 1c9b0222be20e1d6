/*
 * Fills the place of an empty result list with a picture, a title and a hint, centred below each
 * other.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { LocationIllustration } from '@/illustrations/Location';
import { CardTitle, Label } from '@/ui/typography';

/**
 * The standard texts step in only for undefined, so an empty string is kept and leaves its line
 * blank. View props pass through, and a given style is laid over the standard one.
 */
type EmptySearchResultsProps = ViewProps & { title?: string; description?: string };

/** A search for restaurants that has found none. */
export const EmptySearchResults = ({
  title = "Oops, we can't find any restaurants",
  description = 'Try searching for a different restaurant or city.',
  style,
  ...view
}: EmptySearchResultsProps) => (
  <View {...view} style={[styles.results, style]}>
    <LocationIllustration width={200} height={150} />
    <CardTitle center style={styles.title}>
      {title}
    </CardTitle>
    <Label center style={styles.description}>
      {description}
    </Label>
  </View>
);

const styles = StyleSheet.create({
  results: { alignItems: 'center', paddingTop: 16 },
  title: { maxWidth: '80%', marginTop: 16, lineHeight: 30 },
  description: { maxWidth: '64%', marginTop: 10, lineHeight: 23 },
});

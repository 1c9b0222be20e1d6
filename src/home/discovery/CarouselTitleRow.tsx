import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';

/** A rail's title. Where there is more to view, the whole row can be pressed. */
export function CarouselTitleRow({ title, onViewAll }: { title: string; onViewAll?: () => void }) {
  const heading = (
    <SectionTitle accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </SectionTitle>
  );
  if (!onViewAll) return <View style={styles.row}>{heading}</View>;
  return (
    <Touchable accessibilityRole="button" onPress={onViewAll} style={styles.row}>
      {heading}
      <InfoText color="secondaryTextColor">View all</InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 48,
    paddingHorizontal: spacing.screenPadding,
  },
  title: { flex: 1 },
});

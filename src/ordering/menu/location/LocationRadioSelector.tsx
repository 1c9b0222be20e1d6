import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { TagsList } from '@/locations/tiles/TagsList';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';

type LocationRadioSelectorProps = { location: Location; onPress: () => void };

export function LocationRadioSelector({ location, onPress }: LocationRadioSelectorProps) {
  const { fontColor } = useTheme();
  const proximity = useLocationProximity(location);
  return (
    <Touchable
      testID="LocationRadioButton"
      accessibilityRole="button"
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Heading style={styles.name}>{location.name}</Heading>
        <TagsList tags={location.tags} />
        <InfoText opacity={0.6} style={styles.distance}>
          {proximity?.label}
        </InfoText>
      </View>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 24,
    paddingBottom: 22,
    paddingHorizontal: spacing.screenPadding,
  },
  texts: { flex: 1, marginRight: 50 },
  name: { marginBottom: 4 },
  distance: { marginTop: 4 },
});

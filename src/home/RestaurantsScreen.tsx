import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { proximityLabel, tagsList } from '@/domain/labels';
import { useLocationProximity, useSortedLocations } from '@/domain/position/proximityHooks';
import { getAllLocations } from '@/domain/storeHooks';
import { HeaderList } from '@/headers/HeaderList';
import { useNavigation } from '@/shell/useNavigation';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';

/** All restaurants, nearest first. */
export function RestaurantsScreen() {
  const locations = useSortedLocations(getAllLocations());
  return (
    <HeaderList
      screenId="home"
      showOpenTabs
      windowSize={7}
      data={locations}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <RestaurantRow location={item} />}
    />
  );
}

const RestaurantRow = memo(({ location }: { location: Location }) => {
  const { borderColor, tileColor } = useTheme();
  const navigation = useNavigation();
  const proximity = useLocationProximity(location);
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() =>
        navigation.push('GroupDetail', {
          groupId: location.groupId,
          brandId: location.brandSlug,
          locationId: location.id,
        })
      }
      style={[styles.row, { borderColor, backgroundColor: tileColor }]}
    >
      <Image source={pictureOf(location)} style={styles.picture} />
      <View style={styles.text}>
        <Heading numberOfLines={1}>{location.name}</Heading>
        <InfoText mt={6} numberOfLines={1} color="secondaryTextColor">
          {tagsList(location.tags)}
        </InfoText>
        <InfoText mt={6} numberOfLines={1} color="secondaryTextColor">
          {proximityLabel(proximity)}
        </InfoText>
      </View>
    </Touchable>
  );
});

/** Only brands have pictures: each branch shows another one of them. */
function pictureOf(location: Location) {
  const brand = location.getBrand();
  const branch = brand?.locations.findIndex(({ id }) => id === location.id) ?? 0;
  const pictures = [brand?.thumbnail, ...(brand?.gallery ?? []).map(({ thumbnail }) => thumbnail)];
  return pictures[branch % pictures.length] ?? brand?.header;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.screenPadding,
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
  },
  picture: { width: 72, height: 72, borderRadius: 12 },
  text: { flex: 1, marginLeft: 14 },
});

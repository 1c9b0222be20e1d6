import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { BrandList } from '@/locations/tiles/BrandList';
import { ExpandingLocationsList } from '@/locations/tiles/ExpandingLocationsList';
import { useNavigation } from '@/shell/useNavigation';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { BalanceContainer, BalanceText, Heading } from '@/ui/typography';

/** A restaurant group among the results of a search. */
export function SearchTile({ group }: { group: BrandGroup }) {
  const { borderColor, tileColor } = useTheme();
  const navigation = useNavigation();
  const open = (brand?: Brand) => {
    Keyboard.dismiss();
    navigation.push('GroupDetail', { groupId: group.id, brandId: brand?.slug });
  };
  return (
    <View style={[styles.tile, { borderColor, backgroundColor: tileColor }]}>
      <Touchable
        accessibilityRole="button"
        onPress={() => open()}
        style={[styles.name, { borderColor }]}
      >
        <Heading style={styles.groupName}>{group.name}</Heading>
        <BalanceContainer>
          <BalanceText>{group.conditionalBalance.format()}</BalanceText>
        </BalanceContainer>
      </Touchable>
      {isVynGroup(group) ? (
        <GroupLocations locations={group.brands[0]?.locations ?? []} />
      ) : (
        <BrandList hideBorder brands={group.brands} onPress={open} />
      )}
    </View>
  );
}

const STEP = 20;

function GroupLocations({ locations }: { locations: Location[] }) {
  const navigation = useNavigation();
  const [count, setCount] = useState(STEP);
  return (
    <View style={styles.locations}>
      <ExpandingLocationsList
        locations={locations.slice(0, count)}
        totalLocationLength={locations.length}
        incrementCount={STEP}
        setLocationCount={setCount}
        itemSeparator={<Seperator mt={15} />}
        onLocationPress={(location) =>
          navigation.navigate('GroupDetail', {
            groupId: location.groupId,
            brandId: location.brandSlug,
            locationId: location.id,
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 80,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  groupName: { maxWidth: '60%' },
  locations: { padding: 16 },
});

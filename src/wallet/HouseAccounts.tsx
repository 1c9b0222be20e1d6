import { FlatList, StyleSheet, View } from 'react-native';
import { getBrandsTimestamp, getProjectAccounts } from '@/domain/storeHooks';
import { MissingCatalog } from '@/locations/MissingCatalog';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { spacing, useTheme } from '@/ui/theme';
import { HouseAccountTile } from './tiles/HouseAccountTile';
import { WalletScreenHeader } from './WalletScreenHeader';

/** The member's balances at single restaurant groups. */
export function HouseAccounts({ navigation, route }: ScreenProps<HomeRoutes, 'HouseAccounts'>) {
  const { tileColor } = useTheme();
  const hasCatalog = getBrandsTimestamp() > 0;
  const groups = getProjectAccounts({
    includeZeroBalance: route.params?.includeZeroBalance ?? false,
  });
  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <WalletScreenHeader title="House Accounts" goBack={navigation.goBack} />
      <FlatList
        data={groups}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <HouseAccountTile
            group={item}
            onPress={({ id }) => navigation.push('GroupDetail', { groupId: id })}
            onBrandPress={({ slug }, { id }) =>
              navigation.push('GroupDetail', { groupId: id, brandId: slug })
            }
          />
        )}
        ListEmptyComponent={hasCatalog ? null : MissingCatalog}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: spacing.small, padding: spacing.screenPadding, paddingBottom: 120 },
});

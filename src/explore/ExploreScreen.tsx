import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Brand } from '@/domain/entities';
import { getBrandGroup, getExploreBrands } from '@/domain/storeHooks';
import { BrandTile } from '@/gifting/send/BrandTile';
import { HeaderList } from '@/headers/HeaderList';
import { useNavigation } from '@/shell/useNavigation';
import { Button } from '@/ui/buttons/Button';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { BlockIntro, BlockTitle, Label } from '@/ui/typography';

/** In the map's place, for members without it: the brands at which they could open a house account. */
export function ExploreScreen() {
  const { backgroundColor } = useTheme();
  return (
    <HeaderList
      screenId="WalletScreen"
      data={getExploreBrands()}
      keyExtractor={({ slug }) => slug}
      renderItem={({ item }) => <ExploreScreenTile brand={item} />}
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      windowSize={3}
      ListEmptyComponent={<NoNewAccounts />}
      ListHeaderComponent={
        <View style={[styles.intro, { backgroundColor }]}>
          <BlockTitle accessibilityRole="header">Explore new House Accounts</BlockTitle>
          <BlockIntro>Start an account to prepay and earn bonus credit:</BlockIntro>
        </View>
      }
    />
  );
}

/** Not every country has house accounts to offer, but each has restaurants. */
function NoNewAccounts() {
  const { openModal } = useModal();
  return (
    <View style={styles.empty}>
      <Label center color="secondaryTextColor">
        No new accounts here yet
      </Label>
      <Button rounded label="Explore the map" onPress={() => openModal('Map')} />
    </View>
  );
}

export const ExploreScreenTile = memo(function ExploreScreenTile({ brand }: { brand?: Brand }) {
  const navigation = useNavigation();
  const hasOffers = getBrandGroup(brand?.groupId)?.offersAvailable ?? false;
  if (!brand) return null;
  return (
    <BrandTile
      brand={brand}
      showBalance={hasOffers}
      showBonus={!hasOffers}
      onPress={() =>
        navigation.navigate('GroupDetail', { groupId: brand.groupId, brandId: brand.slug })
      }
      style={styles.tile}
    />
  );
});

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 24, padding: 40 },
  intro: { paddingTop: 20, paddingHorizontal: spacing.screenPadding },
  tile: { marginHorizontal: spacing.screenPadding, marginBottom: 20 },
});

import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { filterEntitiesByActiveVisibilityMask } from '@/domain/catalog/visibilityMask';
import type { BrandGroup } from '@/domain/entities';
import { locationsLabel, universalLocationsLabel } from '@/domain/labels';
import { useIsWalletKnown } from '@/domain/storeHooks';
import { BrandButton } from '@/locations/tiles/BrandButton';
import { spacing, useTheme } from '@/ui/theme';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { BalanceContainer, BalanceText, Heading, InfoText } from '@/ui/typography';

/** What the member has before they buy. */
export function CashBalanceRow({ balance }: { balance: number }) {
  const { separatorColor } = useTheme();
  const isKnown = useIsWalletKnown();
  return (
    <View style={[styles.row, { borderColor: separatorColor }]}>
      <View style={styles.texts}>
        <Heading>Savora Wallet</Heading>
        <InfoText color="secondaryTextColor">{`Use at ${universalLocationsLabel()}+ locations`}</InfoText>
      </View>
      {isKnown && (
        <BalanceContainer>
          <BalanceText small>{formatCurrency(balance)}</BalanceText>
        </BalanceContainer>
      )}
    </View>
  );
}

/** Where a house account can be spent. */
export function GroupBrands({ group: { brands, locationsLength } }: { group: BrandGroup }) {
  if (brands.length > 1)
    return (
      <BrandCarousel
        brands={filterEntitiesByActiveVisibilityMask(brands, { appliedMask: ['hideCarousels'] })}
        style={styles.strip}
      />
    );
  return (
    <BrandButton
      brand={brands[0]}
      description={locationsLabel(locationsLength)}
      style={styles.brand}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: spacing.screenPadding,
    marginBottom: 6,
    paddingVertical: spacing.screenPadding,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: 6 },
  strip: { marginTop: spacing.screenPadding, marginBottom: 0 },
  brand: { paddingTop: spacing.screenPadding, paddingHorizontal: spacing.screenPadding },
});

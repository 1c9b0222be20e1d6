import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounce } from '@/core/hooks/useDebounce';
import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { Brand } from '@/domain/entities';
import { universalLocationsLabel } from '@/domain/labels';
import { useGiftSearch } from '@/domain/search/useGiftSearch';
import { getAllBrandGroups, getBrandGroup, useSettings } from '@/domain/storeHooks';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { Spinner } from '@/ui/feedback/Spinner';
import { RecyclingList } from '@/ui/layout/RecyclingList';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';
import { BrandTile } from './BrandTile';
import { GiftSearchField } from './GiftSearchField';
import type { GiftCreateParams } from './giftPages';
import { brandsToGift } from './groupRules';
import { OtherBrandsExtension } from './OtherBrandsExtension';
import { PassGiftingCard } from './PassGiftingCard';

type PurchaseGiftPageProps = Pick<PagerPageProps<{ GiftCreate: GiftCreateParams }>, 'goToPage'> & {
  showGiftTypeSelector?: boolean;
};

/** The member chooses the restaurant that they buy a gift for. */
export function PurchaseGiftPage({
  goToPage,
  showGiftTypeSelector = false,
}: PurchaseGiftPageProps) {
  const { fontColor } = useTheme();
  const { country } = useSettings();
  const isSearchable = getAllBrandGroups().filter(sellsCredit).length > 1;
  const { query, loading, results, searchQuery } = useGiftSearch();
  const brands = useMemo(() => brandsToGift(results), [results]);

  const choose = useDebounce(
    (gift: GiftCreateParams) =>
      requestAnimationFrame(() =>
        goToPage('GiftCreate', { ...gift, initialGiftType: 'purchase', showGiftTypeSelector }),
      ),
    350,
  );

  const head = (
    <>
      {query === '' && country === 'US' && (
        <CashGift onPress={() => choose({ selectedHouseAccount: 'cash' })} />
      )}
      <SectionTitle accessibilityRole="header" mv={spacing.screenPadding}>
        Gift an individual House Account
      </SectionTitle>
    </>
  );

  return (
    <View style={styles.fill}>
      {isSearchable && <GiftSearchField onSearch={searchQuery} />}
      {loading ? (
        <View style={styles.waiting}>
          <Spinner type="Bounce" size={50} color={fontColor} />
        </View>
      ) : brands.length === 0 && (query !== '' || country !== 'US') ? (
        <EmptySearchResults {...(query === '' && nothingOnSale)} />
      ) : (
        <RecyclingList
          data={brands}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <BrandRow brand={item} onChoose={choose} />}
          ListHeaderComponent={head}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        />
      )}
    </View>
  );
}

const nothingOnSale = {
  title: 'No gifts on sale right now',
  description: 'Please look again later.',
};

const CashGift = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.cash}>
    <SectionTitle accessibilityRole="header">One Pass, hundreds of venues</SectionTitle>
    <InfoText color="secondaryTextColor" style={styles.explanation}>
      {`Share a Savora Gift that can be redeemed at ${universalLocationsLabel()}+ locations through the Savora app!`}
    </InfoText>
    <PassGiftingCard onPress={onPress} />
  </View>
);

type BrandRowProps = { brand: Brand; onChoose: (gift: GiftCreateParams) => void };

function BrandRow({ brand, onChoose }: BrandRowProps) {
  const group = getBrandGroup(brand.groupId);
  return (
    <BrandTile
      brand={brand}
      onPress={() => onChoose({ brand, group, selectedHouseAccount: group?.accountTypes[0] })}
      style={styles.row}
    >
      {group && group.brands.length > 1 && <OtherBrandsExtension brand={brand} />}
    </BrandTile>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { alignItems: 'center', paddingTop: 60 },
  list: { paddingHorizontal: spacing.screenPadding, paddingBottom: 140 },
  cash: { marginTop: spacing.screenPadding, marginBottom: spacing.small },
  explanation: { marginTop: 6, marginBottom: spacing.screenPadding, lineHeight: 20 },
  row: { marginBottom: spacing.screenPadding },
});

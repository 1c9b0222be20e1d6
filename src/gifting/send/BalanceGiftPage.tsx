import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useDebounce } from '@/core/hooks/useDebounce';
import { useGiftSearch } from '@/domain/search/useGiftSearch';
import { getCashBalance, getWalletGroups, useSettings } from '@/domain/storeHooks';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { SparklesIcon } from '@/ui/icons';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { ActionTile } from '@/ui/tiles/ActionTile';
import { UniversalTile } from '@/ui/tiles/UniversalTile';
import { SectionTitle } from '@/ui/typography';
import { GiftSearchField } from './GiftSearchField';
import { GroupTile } from './GroupTile';
import type { GiftCreateParams, GiftPages } from './giftPages';

/** The member chooses the balance that they give from. */
export function BalanceGiftPage({ goToPage }: PagerPageProps<GiftPages>) {
  const { tileAccent } = useTheme();
  const { country } = useSettings();
  const { log } = useTracking();
  const hasCash = getCashBalance() > 0;
  const isSearchable = getWalletGroups().length > 1;
  const { query, loading, results, searchQuery } = useGiftSearch();
  const groups = useMemo(() => results.filter(({ balance }) => balance > 0), [results]);

  const choose = useDebounce((source: string, account: GiftCreateParams) => {
    log('choose_gift_source', { gift_source: source });
    requestAnimationFrame(() =>
      goToPage('GiftCreate', { ...account, initialGiftType: 'existing' }),
    );
  }, 350);

  function purchase() {
    if (country !== 'US') goToPage('PurchaseGift');
    else goToPage('GiftCreate', { selectedHouseAccount: 'cash', initialGiftType: 'purchase' });
  }

  return (
    <View style={styles.fill}>
      {isSearchable && <GiftSearchField onSearch={searchQuery} />}
      <FlatList
        data={groups}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: group }) => (
          <GroupTile
            group={group}
            disableBrandButtons
            includeOffers={false}
            showCreditNotification={false}
            onPress={() =>
              choose(group.name, { group, selectedHouseAccount: group.accountTypes[0] })
            }
          />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            {groups.length === 0 && query !== '' && !loading && <EmptySearchResults />}
            <SectionTitle accessibilityRole="header">Gift from your existing balances</SectionTitle>
            {hasCash && query === '' && (
              <UniversalTile
                onPress={() => choose('Savora Cash', { selectedHouseAccount: 'cash' })}
              />
            )}
          </View>
        }
        ListFooterComponent={
          <ActionTile
            type="tile"
            icon={<SparklesIcon />}
            iconTint={tileAccent}
            title="Purchase a new gift to send"
            description="Get a bonus to keep or include"
            onPress={purchase}
          />
        }
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { gap: spacing.screenPadding, padding: spacing.screenPadding, paddingBottom: 60 },
  head: { gap: spacing.screenPadding },
});

import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useNetInfo } from '@/domain/networkMonitor';
import { useQuickSearch } from '@/domain/search/useQuickSearch';
import { useSelector } from '@/domain/selectors';
import { Header } from '@/headers/Header';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { useActiveOrders } from '@/payment/history/activeOrdersQuery';
import { useHistory } from '@/payment/history/useHistory';
import { useTabDetails } from '@/payment/openTab/tabDetailsLauncher';
import type { HomeRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useRefreshByUser } from '@/shell/useRefreshByUser';
import { Target } from '@/store/target';
import { LoadState } from '@/ui/feedback/LoadState';
import { FilterButtons } from '@/ui/fields/FilterButtons';
import { FormTextField } from '@/ui/fields/FormTextField';
import { NetworkIcon, SearchIcon } from '@/ui/icons/things';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Notification } from '@/ui/tiles/Notification';
import { ActiveOrderList } from './ActiveOrderList';
import { HistoryList } from './HistoryList';
import {
  type HistoryFilter,
  historyFilters,
  pastRecords,
  showsActiveItems,
} from './historyFilters';

const SEARCHED = ['title', 'locationLabel', 'gift.recipient'];

export function HistoryScreen() {
  const navigation = useNavigation();
  const route = useRoute<RouteProp<HomeRoutes, 'History'>>();
  const { tileColor, borderColor, fontColor } = useTheme();
  const { log } = useTracking();
  const { history, updateHistoryInBackground } = useHistory();
  const { allActiveItems, inProgressOpenTabs, update } = useActiveOrders();
  const { openTabDetails } = useTabDetails();
  const { query, results, searchQuery } = useQuickSearch(history, SEARCHED);
  const [filter, setFilter] = useState<HistoryFilter>('ALL');
  const [failure, setFailure] = useState<unknown>();

  const refresh = useCallback(async () => {
    setFailure(undefined);
    await Promise.allSettled([updateHistoryInBackground().catch(setFailure), update()]);
  }, [updateHistoryInBackground, update]);
  const { isRefetchingByUser, refetchByUser } = useRefreshByUser(refresh);
  useFocusEffect(
    useCallback(() => {
      refresh();
      log('visit_history_screen');
    }, [refresh, log]),
  );

  const records = query === '' ? history : results;
  const rows = useMemo(
    () => pastRecords(records, allActiveItems, filter),
    [records, allActiveItems, filter],
  );
  // Until the server has answered once, a regular mustn't read that they have never dined.
  const wasEverRead = useSelector(({ history }) => history.lastUpdatedAt > 0);
  const hasNothing = history.length === 0 && allActiveItems.length === 0;
  const placeholder = wasEverRead ? (
    hasNothing && <NoHistory />
  ) : (
    <LoadState query={{ error: failure, refetch: refresh }} />
  );

  return (
    <SafeAreaView statusColor={tileColor} showSeperator={false}>
      <View style={[styles.head, { backgroundColor: tileColor, borderBottomColor: borderColor }]}>
        <View style={styles.inset}>
          {route.params?.isSettingsMode ? (
            <ClosingHeader title="History" onPress={() => navigation.goBack()} />
          ) : (
            <Header title="History" subtitle="Review your activity" />
          )}
        </View>
        {history.length > 0 && (
          <FormTextField
            testID="History.SearchField"
            accessibilityLabel="Search box for your Savora history"
            placeholder="Search..."
            returnKeyType="search"
            autoCorrect={false}
            clearButtonMode="always"
            icon={SearchIcon}
            rounded
            value={query}
            onChangeValue={searchQuery}
            onEndEditing={() => log('search_in_history')}
            containerStyle={styles.inset}
            style={styles.search}
          />
        )}
        {Target.current !== 'tolvo' && (
          <FilterButtons
            filters={historyFilters}
            value={filter}
            filterStyle={styles.chip}
            onPress={(chosen) => {
              log('choose_history_filter', { filter_option_selected: chosen });
              setFilter(chosen);
            }}
          />
        )}
      </View>
      <OfflineBanner />
      <HistoryList
        // Another filter starts at the top.
        key={filter}
        data={rows}
        refreshControl={
          <RefreshControl
            refreshing={isRefetchingByUser}
            onRefresh={refetchByUser}
            tintColor={fontColor}
          />
        }
        ListHeaderComponent={
          showsActiveItems(filter, query) ? (
            <ActiveOrderList
              orders={allActiveItems}
              openTabs={inProgressOpenTabs}
              onOpenTab={openTabDetails}
              showPastTransactions={rows.length > 0}
            />
          ) : null
        }
        ListEmptyComponent={placeholder || null}
      />
    </SafeAreaView>
  );
}

function OfflineBanner() {
  const { isConnected, isInternetReachable } = useNetInfo();
  if (isConnected && isInternetReachable !== false) return null;
  return (
    <View style={styles.banner}>
      <Notification
        type="error"
        dismissable={false}
        icon={<NetworkIcon width={24} height={24} fill="white" />}
        title="No Internet Connection..."
        description="History services will be affected."
      />
    </View>
  );
}

const NoHistory = () => (
  <View style={styles.empty}>
    <EmptySearchResults
      title="You haven't dined anywhere yet."
      description={Target.select({
        tolvo: "You'll be able to see a history once you've checked out using tolvo!",
        default:
          "You'll be able to see a history of your redeemed and gifted credit here once you've used Savora a bit more!",
      })}
      style={styles.words}
    />
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 12, paddingTop: 12, paddingBottom: 14, borderBottomWidth: 1 },
  inset: { marginHorizontal: spacing.screenPadding },
  search: { height: 50 },
  // So all four fit most phones.
  chip: { minWidth: 54, marginRight: 8, paddingHorizontal: ResponsiveSize(15) },
  banner: { paddingVertical: 12 },
  empty: { alignItems: 'center', paddingTop: 40 },
  words: { alignSelf: 'stretch' },
});

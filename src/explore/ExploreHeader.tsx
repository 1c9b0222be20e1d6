import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useExpirationCredit } from '@/home/discovery/expiringCredit';
import type { ScreenProps, TabRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { useFeature } from '@/store/features';
import { useWallet } from '@/wallet/useWallet';
import type { Explore } from './controller/useExploreController';
import type { SheetIndex } from './exploreHandles';
import { FilterBar } from './filters/FilterBar';
import { EXPIRATION_TOAST_DAYS, ExpirationToast } from './header/ExpirationToast';
import { ExploreSearchHeader } from './header/ExploreSearchHeader';
import { GuideViewHeader } from './header/GuideViewHeader';
import { RatingFilterCoachmark } from './header/RatingFilterCoachmark';
import { StickyMapExploreHeader } from './header/StickyMapExploreHeader';
import { useAccessibility } from './header/useAccessibility';
import { useRatingCoachmark } from './header/useRatingCoachmark';
import { SearchThisAreaButton } from './map/SearchThisAreaButton';

type ExploreHeaderProps = ScreenProps<TabRoutes, 'Explore'> & {
  explore: Explore;
  sheetIndex: SheetIndex;
  guideName?: string;
  paySuccess: { fromPaySuccess: boolean; onFromPaySuccessConsumed(): void };
  onHeight(height: number): void;
  onBannerHeight(height: number): void;
};

/** All that stands over the top of the map: the search and its filters, or a guide's bar. */
export function ExploreHeader(props: ExploreHeaderProps) {
  const { route, navigation, explore, sheetIndex } = props;
  const { controller, searchConfig, mapRef } = explore;
  const { setSearchConfig } = controller;
  const { welcomeBackVariant, focusSearch } = route.params ?? {};
  const coachmark = useRatingCoachmark({ welcomeBackVariant, navigation });
  const { sort } = searchConfig;
  const filter = useCallback(
    // Another order of the same results leaves the map where it is.
    (config: SearchConfig) => setSearchConfig(config, { fit: config.sort === sort }),
    [setSearchConfig, sort],
  );
  const toast = useExpirationToast();

  const openSearch = () => {
    const clearSearch = controller.clearForNextSearch;
    navigation.navigate('ExploreSearch', { mapRef, searchConfig, setSearchConfig, clearSearch });
  };
  const startSearching = useEffectEvent(() => {
    navigation.setParams({ focusSearch: undefined });
    openSearch();
  });
  useEffect(() => {
    if (focusSearch) startSearching();
  }, [focusSearch]);

  if (searchConfig.guide)
    return (
      <GuideViewHeader
        guide={searchConfig.guide}
        title={props.guideName ?? ''}
        sheetIndex={sheetIndex}
        onClose={controller.clearSearch}
      />
    );

  return (
    <View
      onLayout={({ nativeEvent }) => props.onHeight(nativeEvent.layout.height)}
      style={styles.header}
    >
      <View
        onLayout={({ nativeEvent }) => props.onBannerHeight(nativeEvent.layout.height)}
        style={styles.banner}
      >
        <StickyMapExploreHeader placeholderStyle={styles.clear} />
      </View>
      <SearchRow explore={explore} openSearch={openSearch} />
      <Animated.View entering={FadeIn} style={styles.column}>
        <FilterBar
          {...props.paySuccess}
          searchConfig={searchConfig}
          latestSearch={controller.latestSearch}
          setSearchConfig={filter}
          onRatingChipLayout={coachmark.onRatingChipLayout}
        />
        {toast && <ExpirationToast {...toast} />}
      </Animated.View>
      <SearchThisAreaButton explore={explore} sheetIndex={sheetIndex} />
      {coachmark.showRatingCoachmark && coachmark.ratingChipRect && (
        <RatingFilterCoachmark
          chipRect={coachmark.ratingChipRect}
          title="Use filters to find the right spot."
          onDismiss={coachmark.onDismiss}
        />
      )}
    </View>
  );
}

/** So far from the screen's left edge the search field shows the menu's icon. */
const MENU_ZONE = 80;

function SearchRow({ explore, openSearch }: { explore: Explore; openSearch(): void }) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const { discovery } = useFeature();
  const { totalBalance } = useWallet();
  const hasScreenReader = useAccessibility();

  function onPress({ nativeEvent }: GestureResponderEvent) {
    // A key's press has no place on the screen.
    const isOnMenu = nativeEvent.pageX > 0 && nativeEvent.pageX <= MENU_ZONE;
    if (isOnMenu && !hasScreenReader) navigation.openDrawer();
    else openSearch();
  }

  function openWallet(balance: number) {
    if (discovery.active) navigation.navigate('Discovery', { screen: 'Wallet', initial: false });
    else navigation.navigate('Wallet');
    log('click_search_balance', { balance_state: balance > 0 ? 'positive' : 'zero_or_negative' });
  }

  return (
    <ExploreSearchHeader
      balance={totalBalance}
      onBalancePress={openWallet}
      searchQuery={explore.searchConfig.remoteQueryString}
      loading={explore.isBusy}
      onPress={onPress}
      onClearPress={explore.controller.clearSearch}
    />
  );
}

/** The toast's actions while it shows. Once closed it stays away until other credit is to expire. */
function useExpirationToast() {
  const openWallet = useOpenWallet();
  const { showExpiration } = useExpirationCredit(EXPIRATION_TOAST_DAYS);
  const [isShown, setShown] = useState(showExpiration);
  useEffect(() => setShown(showExpiration), [showExpiration]);
  if (!isShown) return undefined;
  return {
    onClose: () => setShown(false),
    onPress() {
      openWallet('ExpiringCredit');
      setShown(false);
    },
  };
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  banner: { marginBottom: 8, pointerEvents: 'box-none' },
  clear: { backgroundColor: 'transparent' },
  column: { gap: 8, pointerEvents: 'box-none' },
});

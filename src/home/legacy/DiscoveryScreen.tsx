/*
 * Puts the older home tab together and passes the rails from `useDiscovery` to the carousel list.
 * The notification and the header stand outside the scrolling container and stay in place, while
 * everything else moves with it. Feature switches decide on the wallet tile and on the header's
 * button. The screen holds the ref to the scroll view because its handler for the home tab moves
 * it.
 */
import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { Header } from '@/headers/Header';
import { BackupSearchButton, HistoryHeaderButton } from '@/headers/historyButtons';
import { useFeature } from '@/store/features';
import { spacing, useTheme } from '@/ui/theme';
import { useScreenFocusTracking } from '@/ui/tracking';
import { useNoCardDetection } from '@/wallet/notices/useNoCardDetection';
import { DiscoveryGlobalActions } from '../discovery/DiscoveryGlobalActions';
import { DiscoveryWalletTile } from '../discovery/DiscoveryWalletTile';
import { EXPANDED_CAROUSEL_OPEN } from '../discovery/expandedCarousels';
import { useHomeTabPress } from '../discovery/useHomeTabPress';
import { useDiscovery } from '../feed/homeFeed';
import { DiscoveryNewsFeed } from '../news/DiscoveryNewsFeed';
import { CarouselContainer } from './CarouselContainer';
import { DiscoveryCarouselList } from './DiscoveryCarouselList';

/** The older home tab: wallet, shortcuts and news above the rails as carousels. */
export function DiscoveryScreen() {
  const { backgroundColor, tileColor, borderColor } = useTheme();
  const { credit, gifting, offers } = useFeature();
  const { carousels, update } = useDiscovery();
  const scroll = useRef<ScrollView>(null);
  useNoCardDetection();
  useScreenFocusTracking('visit_explore_screen', {
    eventProperties: { explore_version: 'legacy' },
  });

  // The update runs even while a carousel is expanded, but the scrolling does not: the rails are
  // hidden then and keep their position. `get()` reads the flag at the moment of the press,
  // without subscribing the screen to it. `update` never rejects, so nothing has to wait for it or
  // catch.
  useHomeTabPress(() => {
    update();
    if (!EXPANDED_CAROUSEL_OPEN.get()) scroll.current?.scrollTo({ y: 0, animated: true });
  });

  // The history button needs both gifting and offers; with either one off, the search button takes
  // its place.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <StickyOrderNotification showOpenTabs />
      <Header
        title="Explore"
        rightContent={
          gifting.active && offers.active ? <HistoryHeaderButton /> : <BackupSearchButton />
        }
        style={[styles.header, { backgroundColor: tileColor, borderColor }]}
      />
      <CarouselContainer ref={scroll}>
        {credit.active && <DiscoveryWalletTile />}
        <DiscoveryGlobalActions />
        <DiscoveryNewsFeed />
        <DiscoveryCarouselList carousels={carousels} />
      </CarouselContainer>
    </View>
  );
}

/**
 * The colors depend on the theme and are added while rendering, since these styles are created
 * just once.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { paddingHorizontal: spacing.screenPadding, paddingVertical: 12, borderBottomWidth: 1 },
});

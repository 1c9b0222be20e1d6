import { type ReactNode, startTransition, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import { TrackingContextProvider } from '@/core/events/tracking';
import { useObserved } from '@/core/observable';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { useTabBarHeight } from '@/shell/tabBar';
import { useFeature } from '@/store/features';
import { Concealable } from '@/ui/Concealable';
import { useOpenModals } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';
import { useScreenFocusTracking } from '@/ui/tracking';
import { useIsInView } from '@/ui/useIsInView';
import { useNoCardDetection } from '@/wallet/notices/useNoCardDetection';
import { EXPANDED_CAROUSEL_OPEN } from './discovery/expandedCarousels';
import { useHomeTabPress } from './discovery/useHomeTabPress';
import { useDiscovery } from './feed/homeFeed';
import { HomeSections } from './HomeSections';
import { NewExploreHeader } from './NewExploreHeader';
import { type RailsInView, trackRailsInView } from './railsInView';

/** The home tab: search, news, and the feed's rails of restaurants. */
export function NewExploreScreen() {
  const { tileColor, borderColor, backgroundColor } = useTheme();
  const tabBarHeight = useTabBarHeight();
  const variant = useFeature().newExploreScreen.variant;
  const { carousels, update } = useDiscovery();
  const [shuffleSeed, setShuffleSeed] = useState(now);
  const [railsInView] = useState(trackRailsInView);
  const content = useRef<ScrollView>(null);

  useNoCardDetection();
  useScreenFocusTracking('visit_explore_screen', {
    eventProperties: { explore_version: 'new', popularity_score_variant: variant },
  });
  useHomeTabPress(() => {
    update();
    content.current?.scrollTo({ y: 0, animated: true });
    startTransition(() => setShuffleSeed((seed) => seed + 1));
  });

  return (
    <TrackingContextProvider params={{ popularity_score_variant: variant }}>
      <Coverable railsInView={railsInView}>
        <StickyOrderNotification showOpenTabs />
        <View style={[styles.header, { backgroundColor: tileColor, borderColor }]}>
          <NewExploreHeader />
        </View>
        <ScrollView
          ref={content}
          accessible={false}
          directionalLockEnabled
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => railsInView.setOffset(nativeEvent.contentOffset.y)}
          onLayout={({ nativeEvent }) =>
            railsInView.setViewport(nativeEvent.layout.height - tabBarHeight)
          }
          style={{ backgroundColor }}
          contentContainerStyle={{ paddingBottom: tabBarHeight + 32 }}
        >
          <HomeSections
            feed={carousels}
            shuffleSeed={shuffleSeed}
            popularityScoreVariant={variant}
            railsInView={railsInView}
          />
        </ScrollView>
      </Coverable>
    </TrackingContextProvider>
  );
}

/** No rail plays under a modal, another screen or "View all". The first two conceal it themselves. */
function Coverable({ railsInView, children }: { railsInView: RailsInView; children: ReactNode }) {
  const hasModal = useOpenModals().length > 0;
  const hasOverlay = useObserved(EXPANDED_CAROUSEL_OPEN);
  const isCovered = !useIsInView() || hasModal || hasOverlay;
  useEffect(() => railsInView.setCovered(isCovered), [railsInView, isCovered]);
  return (
    <Concealable hidden={hasOverlay} style={styles.screen}>
      {children}
    </Concealable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { borderBottomWidth: 1 },
});

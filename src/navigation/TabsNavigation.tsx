import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { ExploreScreen } from '@/explore/ExploreScreen';
import { ExploreSearchModal } from '@/explore/header/search/ExploreSearchModal';
import { MapExploreScreen } from '@/explore/MapExploreScreen';
import { GiftingScreen } from '@/gifting/tab/GiftingScreen';
import { PromotionsListener } from '@/membership/plan/welcome/PromotionsListener';
import { BookingAssistant } from '@/navigation/prompts/bookingAssistantListener';
import { WelcomeBackListener } from '@/navigation/prompts/welcomeBackTrigger';
import { RewardsScreen } from '@/rewards/RewardsScreen';
import { OverlayLayer } from '@/shell/overlayLayer';
import { PermissionsListener } from '@/shell/permissions/PermissionsListener';
import type { TabRoutes } from '@/shell/routes';
import { type Features, useFeature } from '@/store/features';
import { QuietBoundary } from '@/ui/feedback/QuietBoundary';
import { HistoryScreen } from '@/wallet/history/HistoryScreen';
import { droppedWhenHidden, pausedWhenHidden } from './hiddenScreens';
import { NavigatorTabBar } from './NavigatorTabBar';
import { tabOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';
import { opensOnMap, type TabName, tabNames } from './tabPlan';
import { useWhatsNew } from './useWhatsNew';
import { WalletStack } from './WalletStack';

const Tabs = createBottomTabNavigator<TabRoutes>();

/** The tabs, and beside them what opens prompts over them. */
export function TabsNavigation() {
  const features = useFeature();
  const names = tabNames(features);
  useWhatsNew();
  return (
    <OverlayLayer>
      <QuietBoundary name="A listener beside the tabs">
        <PermissionsListener />
      </QuietBoundary>
      {features.bookingAssistantModal.active && (
        <QuietBoundary name="A listener beside the tabs">
          <BookingAssistant />
        </QuietBoundary>
      )}
      <QuietBoundary name="A listener beside the tabs">
        <WelcomeBackListener />
      </QuietBoundary>
      <QuietBoundary name="A listener beside the tabs">
        <PromotionsListener />
      </QuietBoundary>
      <Tabs.Navigator
        initialRouteName={opensOnMap(features) ? 'Explore' : names[0]}
        backBehavior="history"
        screenOptions={tabOptions()}
        screenLayout={pausedWhenHidden}
        UNSTABLE_router={sharedRouter}
        tabBar={renderTabBar}
      >
        {names.map((name) => (
          <Tabs.Screen
            key={name}
            name={name}
            getComponent={() => screens[name](features)}
            {...(startAfresh.includes(name) && { layout: droppedWhenHidden })}
            {...(name === 'ExploreSearch' && { options: { tabBarStyle: { display: 'none' } } })}
          />
        ))}
      </Tabs.Navigator>
    </OverlayLayer>
  );
}

const renderTabBar = (bar: Parameters<typeof NavigatorTabBar>[0]) => <NavigatorTabBar {...bar} />;

const screens: Record<TabName, (features: Features) => ComponentType> = {
  Discovery: () => WalletStack,
  Wallet: () => WalletStack,
  Rewards: () => RewardsScreen,
  Gifting: () => GiftingScreen,
  History: () => HistoryScreen,
  Explore: ({ mapExplore }) => (mapExplore.active ? MapExploreScreen : ExploreScreen),
  ExploreSearch: () => ExploreSearchModal,
};

const startAfresh: TabName[] = ['Discovery', 'Wallet', 'ExploreSearch'];

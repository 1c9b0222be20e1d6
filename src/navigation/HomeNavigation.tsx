/*
 * Sets up the main stack of the app, with the tabs as its first route and the detail, ordering,
 * history and sales screens beside them. The tabs are one route of this stack, so a screen pushed
 * here covers the tab bar too. The whole stack sits in an overlay layer and is mounted by the
 * drawer as Home.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { GiftingFAQScreen } from '@/account/help/faq/GiftingFAQScreen';
import { ReportIssueScreen } from '@/account/help/ReportIssue';
import { DinePreferences } from '@/account/survey/DinePreferences';
import { ReferralsScreen } from '@/gifting/referrals/ReferralsScreen';
import { SubscriptionSettings } from '@/membership/plan/settings/SubscriptionSettings';
import { CashMarketingScreen } from '@/membership/prepaid/CashMarketingScreen';
import { PassMarketingScreen } from '@/membership/sales/PassMarketingScreen';
import { UniversalFAQs } from '@/membership/sales/UniversalFAQs';
import { OnlineOrderScreen } from '@/ordering/OnlineOrderScreen';
import { PendingOrderScreen } from '@/ordering/pay/pending/PendingOrderScreen';
import { GroupDetailScreen } from '@/restaurant/GroupDetailScreen';
import { OverlayLayer } from '@/shell/overlayLayer';
import type { HomeRoutes } from '@/shell/routes';
import { HouseAccounts } from '@/wallet/HouseAccounts';
import { HistoryScreen } from '@/wallet/history/HistoryScreen';
import { HistoryDetailScreen } from '@/wallet/history/receipt/HistoryDetailScreen';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';
import { TabsNavigation } from './TabsNavigation';

/**
 * Screens read their parameters through the same HomeRoutes map, as UniversalFAQs does, so a
 * renamed route has to change there, here and wherever it is navigated to.
 */
const Stack = createNativeStackNavigator<HomeRoutes>();

/**
 * Some names here also exist elsewhere: DinePreferences in the drawer and the account stack,
 * Referrals in the drawer, and ReportIssue in the help stack. Each is a route of its own with its
 * own history, so going back leads to a different place in each. A route's name needn't match its
 * component: UniversalSettings shows SubscriptionSettings.
 */
export const HomeNavigation = () => (
  <OverlayLayer>
    <Stack.Navigator
      initialRouteName="_Tabs"
      screenOptions={stackOptions}
      screenLayout={pausedWhenHidden}
      UNSTABLE_router={sharedRouter}
    >
      <Stack.Screen name="_Tabs" getComponent={() => TabsNavigation} />
      <Stack.Screen name="DinePreferences" getComponent={() => DinePreferences} />
      <Stack.Screen name="GroupDetail" getComponent={() => GroupDetailScreen} />
      <Stack.Screen name="OnlineOrder" getComponent={() => OnlineOrderScreen} />
      <Stack.Screen name="PendingOrder" getComponent={() => PendingOrderScreen} />
      <Stack.Screen name="ReportIssue" getComponent={() => ReportIssueScreen} />
      <Stack.Screen name="History" getComponent={() => HistoryScreen} />
      <Stack.Screen name="HistoryDetail" getComponent={() => HistoryDetailScreen} />
      <Stack.Screen name="PassMarketing" getComponent={() => PassMarketingScreen} />
      <Stack.Screen name="CashMarketing" getComponent={() => CashMarketingScreen} />
      <Stack.Screen name="UniversalSettings" getComponent={() => SubscriptionSettings} />
      <Stack.Screen name="Referrals" getComponent={() => ReferralsScreen} />
      <Stack.Screen name="UniversalFAQs" getComponent={() => UniversalFAQs} />
      <Stack.Screen name="GiftingFAQ" getComponent={() => GiftingFAQScreen} />
      <Stack.Screen name="HouseAccounts" getComponent={() => HouseAccounts} />
    </Stack.Navigator>
  </OverlayLayer>
);

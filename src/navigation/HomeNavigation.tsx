import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { OverlayLayer } from '@/shell/overlayLayer';
import type { HomeRoutes } from '@/shell/routes';
import { ComingScreen } from './ComingScreen';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';
import { TabsNavigation } from './TabsNavigation';

const Stack = createNativeStackNavigator<HomeRoutes>();

export const HomeNavigation = () => (
  <OverlayLayer>
    <Stack.Navigator
      initialRouteName="_Tabs"
      screenOptions={stackOptions}
      screenLayout={pausedWhenHidden}
      UNSTABLE_router={sharedRouter}
    >
      <Stack.Screen name="_Tabs" component={TabsNavigation} />
      <Stack.Screen name="DinePreferences" component={ComingScreen} />
      <Stack.Screen name="GroupDetail" component={ComingScreen} />
      <Stack.Screen name="OnlineOrder" component={ComingScreen} />
      <Stack.Screen name="PendingOrder" component={ComingScreen} />
      <Stack.Screen name="ReportIssue" component={ComingScreen} />
      <Stack.Screen name="History" component={ComingScreen} />
      <Stack.Screen name="HistoryDetail" component={ComingScreen} />
      <Stack.Screen name="PassMarketing" component={ComingScreen} />
      <Stack.Screen name="CashMarketing" component={ComingScreen} />
      <Stack.Screen name="UniversalSettings" component={ComingScreen} />
      <Stack.Screen name="Referrals" component={ComingScreen} />
      <Stack.Screen name="UniversalFAQs" component={ComingScreen} />
      <Stack.Screen name="GiftingFAQ" component={ComingScreen} />
      <Stack.Screen name="HouseAccounts" component={ComingScreen} />
    </Stack.Navigator>
  </OverlayLayer>
);

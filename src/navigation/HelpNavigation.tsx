/*
 * Sets up the small stack for support: the help centre, a feature suggestion and an issue report,
 * inside its own overlay layer.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HelpCenterScreen } from '@/account/help/HelpCenterScreen';
import { RecommendFeatureScreen } from '@/account/help/RecommendFeature';
import { ReportIssueScreen } from '@/account/help/ReportIssue';
import { OverlayLayer } from '@/shell/overlayLayer';
import type { HelpRoutes } from '@/shell/routes';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<HelpRoutes>();

/**
 * The drawer mounts this under HelpCenter with the dropped layout. The ReportIssue screen is also
 * a route of the home stack, so a change to it shows in both.
 */
export const HelpNavigation = () => (
  <OverlayLayer>
    <Stack.Navigator
      initialRouteName="Help"
      screenOptions={stackOptions}
      screenLayout={pausedWhenHidden}
      UNSTABLE_router={sharedRouter}
    >
      <Stack.Screen name="Help" getComponent={() => HelpCenterScreen} />
      <Stack.Screen name="RecommendFeature" getComponent={() => RecommendFeatureScreen} />
      <Stack.Screen name="ReportIssue" getComponent={() => ReportIssueScreen} />
    </Stack.Navigator>
  </OverlayLayer>
);

import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ReportIssueScreen } from '@/account/help/ReportIssue';
import { OverlayLayer } from '@/shell/overlayLayer';
import type { HelpRoutes } from '@/shell/routes';
import { ComingScreen } from './ComingScreen';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<HelpRoutes>();

export const HelpNavigation = () => (
  <OverlayLayer>
    <Stack.Navigator
      initialRouteName="Help"
      screenOptions={stackOptions}
      screenLayout={pausedWhenHidden}
      UNSTABLE_router={sharedRouter}
    >
      <Stack.Screen name="Help" getComponent={() => ComingScreen} />
      <Stack.Screen name="RecommendFeature" getComponent={() => ComingScreen} />
      <Stack.Screen name="ReportIssue" getComponent={() => ReportIssueScreen} />
    </Stack.Navigator>
  </OverlayLayer>
);

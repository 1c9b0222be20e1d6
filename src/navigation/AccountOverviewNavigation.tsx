import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { renderUserProfileHeader } from '@/account/profile/UserProfileHeader';
import type { AccountRoutes } from '@/shell/routes';
import { ComingScreen } from './ComingScreen';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<AccountRoutes>();

export const AccountOverviewNavigation = () => (
  <Stack.Navigator
    screenOptions={{
      ...stackOptions,
      headerShown: true,
      headerTransparent: false,
      header: renderUserProfileHeader,
    }}
    screenLayout={pausedWhenHidden}
    UNSTABLE_router={sharedRouter}
  >
    <Stack.Screen name="Overview" component={ComingScreen} options={{ title: '' }} />
    <Stack.Screen name="Profile" component={ComingScreen} options={{ headerShown: false }} />
    <Stack.Screen
      name="DietaryRestrictions"
      component={ComingScreen}
      options={{ title: 'Your Dietary Restrictions' }}
    />
    <Stack.Screen
      name="DinePreferences"
      component={ComingScreen}
      options={{ headerShown: false }}
    />
  </Stack.Navigator>
);

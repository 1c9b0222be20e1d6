import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { renderUserProfileHeader } from '@/account/profile/UserProfileHeader';
import { DinePreferences } from '@/account/survey/DinePreferences';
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
    <Stack.Screen name="Overview" getComponent={() => ComingScreen} options={{ title: '' }} />
    <Stack.Screen
      name="Profile"
      getComponent={() => ComingScreen}
      options={{ headerShown: false }}
    />
    <Stack.Screen
      name="DietaryRestrictions"
      getComponent={() => ComingScreen}
      options={{ title: 'Your Dietary Restrictions' }}
    />
    <Stack.Screen
      name="DinePreferences"
      getComponent={() => DinePreferences}
      options={{ headerShown: false }}
    />
  </Stack.Navigator>
);

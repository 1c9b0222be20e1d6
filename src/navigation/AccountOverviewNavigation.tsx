/*
 * Sets up the stack of account screens, with one shared header that single screens can switch off.
 * It sits in the drawer under the AccountOverview route.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AccountOverviewScreen } from '@/account/profile/AccountOverviewScreen';
import { DietaryRestrictionsScreen } from '@/account/profile/DietaryRestrictionsScreen';
import { renderUserProfileHeader } from '@/account/profile/UserProfileHeader';
import { UserProfileScreen } from '@/account/profile/UserProfileScreen';
import { DinePreferences } from '@/account/survey/DinePreferences';
import type { AccountRoutes } from '@/shell/routes';
import { pausedWhenHidden } from './hiddenScreens';
import { stackOptions } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Stack = createNativeStackNavigator<AccountRoutes>();

/**
 * The header settings come after the spread, so they win over the common stack options. Overview
 * and DietaryRestrictions keep the header, and ComingScreen lists the same two names to leave out
 * its own back arrow, so the two places must change together. With no initial route named, the
 * stack's default start is the screen declared first, Overview.
 */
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
    <Stack.Screen
      name="Overview"
      getComponent={() => AccountOverviewScreen}
      options={{ title: '' }}
    />
    <Stack.Screen
      name="Profile"
      getComponent={() => UserProfileScreen}
      options={{ headerShown: false }}
    />
    <Stack.Screen
      name="DietaryRestrictions"
      getComponent={() => DietaryRestrictionsScreen}
      options={{ title: 'Your Dietary Restrictions' }}
    />
    <Stack.Screen
      name="DinePreferences"
      getComponent={() => DinePreferences}
      options={{ headerShown: false }}
    />
  </Stack.Navigator>
);

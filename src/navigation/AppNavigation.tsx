/*
 * Decides whether the signed-in app is shown, and lays out its drawer. Without a user nothing is
 * rendered and the app state is reset; with one, the drawer mounts and hosts the home, account and
 * help stacks next to single screens. A route's options carry its menu entry, and its layout
 * decides how the screen is treated while hidden.
 */
import { createDrawerNavigator, type DrawerNavigationOptions } from '@react-navigation/drawer';
import type { ComponentType } from 'react';
import { useEffect } from 'react';
import { BehindDrawer, DrawerContainerStyles, DrawerContent } from '@/account/drawer/Drawer';
import type { DrawerEntry } from '@/account/drawer/useDrawerLinks';
import { DeleteAccountScreen } from '@/account/settings/DeleteAccount';
import { PolicyScreen } from '@/account/settings/PolicyScreen';
import { SettingsScreen } from '@/account/settings/SettingsScreen';
import { DinePreferences } from '@/account/survey/DinePreferences';
import { resetAppState } from '@/domain/heartbeat';
import { useUser } from '@/domain/member/useUser';
import { PartnerRecommendScreen } from '@/gifting/referrals/PartnerRecommendScreen';
import { ReferralsBadge } from '@/gifting/referrals/ReferralsBadge';
import { ReferralsScreen } from '@/gifting/referrals/ReferralsScreen';
import { useReferralDetails } from '@/gifting/referrals/referralDetails';
import { device } from '@/platform/system/device';
import type { DrawerRoutes } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { CardIcon } from '@/ui/icons/cards';
import type { IconProps } from '@/ui/icons/drawing';
import { GiftIcon } from '@/ui/icons/money';
import { BuoyIcon, CogIcon, DocumentIcon } from '@/ui/icons/things';
import { PaymentMethodsScreen } from '@/wallet/paymentMethods/PaymentMethodsScreen';
import { AccountOverviewNavigation } from './AccountOverviewNavigation';
import { HelpNavigation } from './HelpNavigation';
import { HomeNavigation } from './HomeNavigation';
import { droppedWhenHidden, pausedWhenHidden } from './hiddenScreens';
import { ExploreIcon, ShopIcon } from './icons';
import { drawerOptions, isConstrained } from './screenOptions';
import { sharedRouter } from './sharedRouter';

const Drawer = createDrawerNavigator<DrawerRoutes>();

/**
 * Both wrappers put BehindDrawer outside the hidden-screen handling. They are defined once at
 * module level, so the navigator gets the same function on every render.
 */
const paused: typeof pausedWhenHidden = (screen) => (
  <BehindDrawer>{pausedWhenHidden(screen)}</BehindDrawer>
);
const dropped: typeof droppedWhenHidden = (screen) => (
  <BehindDrawer>{droppedWhenHidden(screen)}</BehindDrawer>
);

/** How a route shows in the menu. */
export const getDrawerProps = (
  drawerLabel: string,
  drawerIcon: ComponentType<IconProps>,
  drawerBadge?: ComponentType,
) => {
  // The typed constant lets the compiler check the fields before the cast below hides their type.
  const entry: DrawerEntry = { drawerLabel, drawerIcon, drawerBadge };
  // The library types drawerIcon as a render function, while here it is a component, hence the
  // cast. Whatever reads these options has to treat them as a DrawerEntry again.
  return entry as DrawerNavigationOptions;
};

/** The signed-in app. Who isn't signed in is led back to the sign-in. */
export function AppNavigation() {
  // Only undefined counts as signed out.
  const isSignedIn = useUser() !== undefined;
  // Runs after the first render and then only when the signed-in state flips, not when details of
  // the user change. On a sign-out the drawer is already gone from the rendered tree when the
  // reset runs.
  useEffect(() => {
    if (!isSignedIn) resetAppState();
  }, [isSignedIn]);
  return isSignedIn && <SignedInApp />;
}

/**
 * Kept apart from AppNavigation so that its hooks run only while there is a user.
 */
function SignedInApp() {
  const { referrals } = useFeature();
  const { tagLine } = useReferralDetails();
  // A layout on a single screen replaces the navigator's screenLayout. So Home is paused even on a
  // constrained device, while AccountOverview, DinePreferences and HelpCenter are dropped on every
  // device; the others follow isConstrained(). AccountOverview, DinePreferences and DeleteAccount
  // are given no menu entry, so they are routes to navigate to. The Referrals route exists here
  // only while its feature is active, and its menu label is the current tag line.
  return (
    <Drawer.Navigator
      screenOptions={{ ...drawerOptions, drawerStyle: DrawerContainerStyles }}
      screenLayout={isConstrained() ? dropped : paused}
      backBehavior="history"
      detachInactiveScreens={device.platformName === 'android'}
      drawerContent={(drawer) => <DrawerContent {...drawer} />}
      UNSTABLE_router={sharedRouter}
    >
      <Drawer.Screen
        name="Home"
        getComponent={() => HomeNavigation}
        layout={paused}
        options={getDrawerProps('Home', ExploreIcon)}
      />
      <Drawer.Screen
        name="AccountOverview"
        getComponent={() => AccountOverviewNavigation}
        layout={dropped}
      />
      <Drawer.Screen name="DinePreferences" getComponent={() => DinePreferences} layout={dropped} />
      <Drawer.Screen name="DeleteAccount" getComponent={() => DeleteAccountScreen} />
      <Drawer.Screen
        name="PaymentMethods"
        getComponent={() => PaymentMethodsScreen}
        options={getDrawerProps('Payment Methods', CardIcon)}
      />
      <Drawer.Screen
        name="PartnerRecommend"
        getComponent={() => PartnerRecommendScreen}
        options={getDrawerProps('Recommend a Restaurant', ShopIcon)}
      />
      {referrals.active && (
        <Drawer.Screen
          name="Referrals"
          getComponent={() => ReferralsScreen}
          options={getDrawerProps(tagLine, GiftIcon, ReferralsBadge)}
        />
      )}
      <Drawer.Screen
        name="HelpCenter"
        getComponent={() => HelpNavigation}
        // Else a report that was opened from elsewhere would stay in the place of the help.
        layout={dropped}
        options={getDrawerProps('Support', BuoyIcon)}
      />
      <Drawer.Screen
        name="Settings"
        getComponent={() => SettingsScreen}
        options={getDrawerProps('Settings', CogIcon)}
      />
      <Drawer.Screen
        name="Policy"
        getComponent={() => PolicyScreen}
        options={getDrawerProps('Policies & Agreements', DocumentIcon)}
      />
    </Drawer.Navigator>
  );
}

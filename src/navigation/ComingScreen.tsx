/*
 * Renders a placeholder for any route, with texts looked up by the route's name. Its place in the
 * navigation tree decides which way out it offers: the drawer button at the root of a tab, nothing
 * where a header already has a back button, and an arrow elsewhere. On Settings it also offers to
 * log out.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLogOut } from '@/account/useLogOut';
import { DrawerButton } from '@/headers/Header';
import type { RouteName } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { ArrowBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { spacing } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';

/** Stands in a route whose screen is still to be built, and says what will be there. */
export function ComingScreen() {
  const { name } = useRoute();
  const navigation = useNavigation();
  // An unlisted route shows its own name as the title: Wallet becomes "Your Wallet", while a name
  // missing from the map appears unchanged.
  const [title, text] = coming[name as RouteName] ?? [name, ''];
  // At most one of the two buttons is shown. The tab check comes first, because an arrow at the
  // root of a tab would have nowhere to go.
  return (
    <SafeAreaView style={styles.screen}>
      {standsInTab(navigation) && <DrawerButton />}
      {!standsInTab(navigation) && !withHeader.includes(name) && (
        <ArrowBackButton onPress={() => navigation.goBack()} />
      )}
      <View style={styles.text}>
        <Title accessibilityRole="header">{title}</Title>
        <Label color="secondaryTextColor" style={styles.description}>
          {text}
        </Label>
        {name === 'Settings' && <LogOutButton />}
      </View>
    </SafeAreaView>
  );
}

/**
 * A component of its own, so that the log-out hook runs only on the one route that shows the
 * button.
 */
const LogOutButton = () => (
  <Button label="Log Out" onPress={useLogOut().onLogout} style={styles.logOut} />
);

/** These have a way back in the header above. */
const withHeader = ['Overview', 'DietaryRestrictions'];

/** The first screen of a tab: there is nothing to go back to. */
function standsInTab(navigation: ReturnType<typeof useNavigation>): boolean {
  // This is the state of the navigator that directly holds the screen, which may be a tab
  // navigator, a stack or the drawer.
  const { type, index } = navigation.getState();
  // The screen is itself a tab, with no stack between.
  if (type === 'tab') return true;
  // Otherwise it has to be a stack directly inside a tab, still at its first route: index 0 gives
  // true, and one pushed screen makes it 1 and gives false. Without a parent the comparison is
  // simply false.
  return index === 0 && navigation.getParent()?.getState().type === 'tab';
}

/**
 * Partial, so a route may be left out. The names come from several navigators, and a name used in
 * more than one of them gets the same texts in each.
 */
const coming: Partial<Record<RouteName, [title: string, text: string]>> = {
  DiscoveryIndex: ['Explore', 'Restaurants around you, picked for you.'],
  Wallet: ['Your Wallet', 'Your balances, credit back and cards in one place.'],
  PaymentMethods: [
    'Payment Methods',
    'Your saved cards: add one, remove one or choose the default.',
  ],
  ExpiringCredit: ['Credit Back', 'What you have earned, and when it expires.'],
  Gifting: ['Gifting', 'Send a gift to a friend, or redeem a gift code.'],
  HouseAccounts: ['House Accounts', 'Your balances at single restaurants.'],
  GiftingFAQ: ['Gifting Questions', 'Answers on gifts.'],
  Referrals: ['Refer a Friend', 'Invite friends, and you both earn.'],
  PartnerRecommend: ['Recommend a Restaurant', 'Tell us where you would like to pay.'],
  DinePreferences: ['Dining Preferences', 'Tell us what you like to eat.'],
  AccountOverview: ['Your Account', 'Your profile and preferences.'],
  Overview: ['Your Account', 'Your profile and preferences.'],
  Profile: ['Your Profile', 'Your name, e-mail address and picture.'],
  DietaryRestrictions: ['Your Dietary Restrictions', 'What you don’t eat.'],
  DeleteAccount: ['Delete Account', 'Close your account for good.'],
  Help: ['Support', 'Answers, and how to reach us.'],
  RecommendFeature: ['Suggest a Feature', 'Tell us what you miss.'],
  Settings: ['Settings', 'Theme, notifications and more.'],
  Policy: ['Policies & Agreements', 'Our terms and how we handle your data.'],
  Login: ['Sign In', 'Sign in with your phone number.'],
  Register: ['Create Account', 'Your name, to begin with.'],
  PasswordCreate: ['Create a Password', 'Choose a password for your account.'],
  SNAVerification: ['Verification', 'We check your phone number for you.'],
  OPTVerification: ['Verification', 'Enter the code that we sent to you.'],
  EmailConfirmation: ['Confirm Your E-mail', 'Open the link that we sent to you.'],
  PasswordConfirmation: ['Your Password', 'Enter your password to go on.'],
};

/**
 * The bottom padding of 120 lifts the centred text 60 above the true middle.
 */
const styles = StyleSheet.create({
  screen: { padding: spacing.screenPadding },
  text: { flex: 1, justifyContent: 'center', alignItems: 'center', paddingBottom: 120 },
  logOut: { marginTop: 32, minWidth: 200 },
  description: { marginTop: 12, maxWidth: 300, textAlign: 'center', lineHeight: 22 },
});

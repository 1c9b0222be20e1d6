import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { colors, hexWithOpacity } from '@/core/colors';
import { useDebounce } from '@/core/hooks/useDebounce';
import { wrapTextInParentheses } from '@/core/text';
import { useUser } from '@/domain/member/useUser';
import { useCashRates } from '@/domain/wallet/creditBack';
import { screenReader } from '@/platform/display/screenReader';
import { device } from '@/platform/system/device';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { Concealable } from '@/ui/Concealable';
import { useBranding } from '@/ui/enterprises/appConfig';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons/AppLogo';
import { ChevronLeftIcon, ChevronRightIcon, LogoutIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import { useLogOut } from '../useLogOut';
import type { DrawerLink } from './drawerLinks';
import { SubscriptionStatus } from './SubscriptionStatus';
import { useDrawerLinks, useLogChoice } from './useDrawerLinks';

/** The member's menu. */
export function DrawerContent({ navigation, state, descriptors }: DrawerContentComponentProps) {
  const { tileColor, fontColor, insets } = useTheme();
  const { logoutSideNav } = useFeature();
  const logChoice = useLogChoice();

  const isOpen = useDrawerStatus() === 'open';
  useBackPress(() => {
    if (isOpen) navigation.closeDrawer();
    return isOpen;
  });
  const panel = useRef<View>(null);
  useEffect(() => (isOpen ? screenReader.enter(panel.current) : undefined), [isOpen]);

  function goToScreen(route: string, params?: object, title = route) {
    navigation.navigate(route, params);
    logChoice(title);
  }
  const links = useDrawerLinks({ state, descriptors, goToScreen });
  const openAccount = () =>
    goToScreen('AccountOverview', Target.current === 'vyn' ? { screen: 'Profile' } : undefined);

  const { onLogout } = useLogOut();
  const askToLogOut = useDebounce(() => {
    logChoice('Log Out');
    onLogout();
  }, 1000);

  return (
    <Concealable
      ref={panel}
      tabIndex={-1}
      hidden={!isOpen}
      style={[styles.panel, { backgroundColor: tileColor }]}
    >
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, { paddingTop: insets.top }]}
      >
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close Savora Settings drawer"
          onPress={() => goToScreen('Home')}
          style={[styles.row, styles.header]}
        >
          <AppLogo width={100} height={64} contentPosition="left" />
          <BackButton>
            <ChevronLeftIcon fill={fontColor} width={24} height={18} />
          </BackButton>
        </Touchable>
        <Rule />
        <AccountRow onPress={openAccount} />
        <Rule />
        <MembershipTile goToScreen={goToScreen} />
        <View style={styles.links}>
          {links.map((link) => (
            <LinkRow key={link.label} {...link} />
          ))}
          {logoutSideNav.active && (
            <LinkRow label="Log Out" icon={LogoutIcon} onPress={askToLogOut} />
          )}
        </View>
        <Version />
      </ScrollView>
    </Concealable>
  );
}

export function BackButton({ style, ...view }: ViewProps) {
  const { tileAccent } = useTheme();
  return <View {...view} style={[styles.back, { backgroundColor: tileAccent }, style]} />;
}

function Rule() {
  const { type, borderColor } = useTheme();
  const color = type === 'light' ? borderColor : hexWithOpacity(colors.white, 0.1);
  return <View style={[styles.rule, { backgroundColor: color }]} />;
}

function AccountRow({ onPress }: { onPress: () => void }) {
  const { fontColor } = useTheme();
  const user = useUser();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Open User Settings"
      onPress={onPress}
      style={[styles.row, styles.tile]}
    >
      {user?.avatar && <Image source={user.avatar} style={styles.avatar} />}
      <View style={styles.fill}>
        <Heading numberOfLines={1}>{user && `${user.firstName} ${user.lastName}`}</Heading>
        <InfoText numberOfLines={1} mt={6} opacity={0.6}>
          {user?.email}
        </InfoText>
      </View>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

function MembershipTile({ goToScreen }: { goToScreen: (route: string) => void }) {
  const { backgroundColor, fontColor } = useTheme();
  const { membership, membershipUpsell } = useFeature();
  const isPaid = useCashRates().currentPlan?.isPaid;
  if (!membership.active || !(isPaid || membershipUpsell.active)) return null;
  return (
    <>
      <Touchable
        accessibilityRole="button"
        onPress={() => goToScreen(isPaid ? 'UniversalSettings' : 'PassMarketing')}
        style={[styles.row, styles.tile, { backgroundColor }]}
      >
        <SubscriptionStatus />
        <ChevronRightIcon fill={fontColor} />
      </Touchable>
      <Rule />
    </>
  );
}

function LinkRow({ label, icon: Icon, onPress }: DrawerLink) {
  const { type, accentColor } = useTheme();
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={[styles.row, styles.link]}>
      <View style={styles.icon}>{Icon && <Icon width={20} fill={accentColor} />}</View>
      <Heading style={[styles.label, type === 'light' && styles.lighter]}>{label}</Heading>
    </Touchable>
  );
}

const version = `${device.version} ${wrapTextInParentheses(device.build)}`;

function Version() {
  const { appName } = useBranding();
  return (
    <InfoText
      center
      opacity={0.5}
      accessibilityLabel={`${appName} app version number ${version}`}
      style={styles.version}
    >
      {version}
    </InfoText>
  );
}

/** Keeps the keyboard and screen readers out of a screen while the menu lies over it. */
export const BehindDrawer = ({ children }: { children?: ReactNode }) => (
  <Concealable hidden={useDrawerStatus() === 'open'} style={styles.fill}>
    {children}
  </Concealable>
);

export const DrawerContainerStyles = {
  width: SCREEN_WIDTH - 40,
  borderTopRightRadius: 26,
  borderBottomRightRadius: 26,
  backgroundColor: 'transparent',
} as const;

const isTall = SCREEN_HEIGHT > 700;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // It has the focus for a moment, and shows no ring.
  panel: {
    flex: 1,
    borderTopRightRadius: 25,
    borderBottomRightRadius: 25,
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  content: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    outlineOffset: -4,
  },
  header: { height: 100, justifyContent: 'space-between' },
  back: { width: 48, height: 48, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  rule: { height: 1 },
  tile: { paddingVertical: isTall ? 20 : 15 },
  avatar: { width: 56, height: 56, borderRadius: 8 },
  links: { flexGrow: 1, paddingVertical: 12 },
  link: { minHeight: 48, paddingVertical: isTall ? 8 : 10 },
  icon: { width: 24, height: 18, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1, fontSize: ResponsiveSize(17), lineHeight: 19 },
  lighter: { fontFamily: fonts.medium },
  // The font would join a digit and its parentheses into one sign.
  version: {
    marginBottom: isTall ? 40 : 20,
    fontVariant: ['no-common-ligatures', 'no-contextual'],
  },
});

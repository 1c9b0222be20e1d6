import type {
  DrawerContentComponentProps,
  DrawerNavigationOptions,
} from '@react-navigation/drawer';
import { useDrawerStatus } from '@react-navigation/drawer';
import { type ComponentType, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useUser } from '@/domain/member/useUser';
import { screenReader } from '@/platform/display/screenReader';
import { useFeature } from '@/store/features';
import { Concealable } from '@/ui/Concealable';
import { AppLogo } from '@/ui/icons/AppLogo';
import { ChevronLeftIcon, ChevronRightIcon, LogoutIcon } from '@/ui/icons/arrows';
import type { IconProps } from '@/ui/icons/drawing';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import { useLogOut } from '../useLogOut';

/** How a drawer route shows in the menu. Without a label it isn't listed. */
export type DrawerEntry = {
  drawerLabel: string;
  drawerIcon: ComponentType<IconProps>;
  drawerBadge?: ComponentType;
};

/** The member's menu. */
export function DrawerContent({ navigation, state, descriptors }: DrawerContentComponentProps) {
  const theme = useTheme();
  const user = useUser();
  const { logoutSideNav } = useFeature();
  const logOut = useLogOut().onLogout;
  const isOpen = useDrawerStatus() === 'open';
  useBackPress(() => {
    if (isOpen) navigation.closeDrawer();
    return isOpen;
  });
  const panel = useRef<View>(null);
  useEffect(() => (isOpen ? screenReader.enter(panel.current) : undefined), [isOpen]);

  const entries = state.routes.flatMap(({ key, name }) => {
    const entry = descriptors[key]?.options as DrawerNavigationOptions & Partial<DrawerEntry>;
    return entry.drawerLabel && name !== 'Home' ? [{ name, ...(entry as DrawerEntry) }] : [];
  });

  return (
    <Concealable
      ref={panel}
      tabIndex={-1}
      hidden={!isOpen}
      style={[styles.panel, { backgroundColor: theme.tileColor }]}
    >
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, { paddingTop: theme.insets.top + 16 }]}
      >
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close Savora Settings drawer"
          onPress={() => navigation.navigate('Home')}
          style={styles.row}
        >
          <AppLogo width={100} height={48} contentPosition="left" />
          <View style={[styles.back, { backgroundColor: theme.tileAccent }]}>
            <ChevronLeftIcon fill={theme.fontColor} width={24} height={18} />
          </View>
        </Touchable>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Open User Settings"
          onPress={() => navigation.navigate('AccountOverview')}
          style={[styles.row, styles.account, { borderColor: theme.borderColor }]}
        >
          <View style={styles.member}>
            <Heading numberOfLines={1}>{`${user?.firstName} ${user?.lastName}`}</Heading>
            <InfoText numberOfLines={1} mt={6} color="secondaryTextColor">
              {user?.email}
            </InfoText>
          </View>
          <ChevronRightIcon fill={theme.fontColor} />
        </Touchable>
        {entries.map(({ name, drawerLabel, drawerIcon: Icon }) => (
          <Touchable
            key={name}
            accessibilityRole="button"
            onPress={() => navigation.navigate(name)}
            style={styles.link}
          >
            <View style={styles.icon}>
              <Icon width={20} fill={theme.accentColor} />
            </View>
            <Heading>{drawerLabel}</Heading>
          </Touchable>
        ))}
        {logoutSideNav.active && (
          <Touchable accessibilityRole="button" onPress={logOut} style={styles.link}>
            <View style={styles.icon}>
              <LogoutIcon width={20} fill={theme.accentColor} />
            </View>
            <Heading>Log Out</Heading>
          </Touchable>
        )}
      </ScrollView>
    </Concealable>
  );
}

/** Keeps the keyboard and screen readers out of a screen while the menu lies over it. */
export const BehindDrawer = ({ children }: { children?: ReactNode }) => (
  <Concealable hidden={useDrawerStatus() === 'open'} style={styles.screen}>
    {children}
  </Concealable>
);

export const DrawerContainerStyles = {
  width: SCREEN_WIDTH - 40,
  borderTopRightRadius: 26,
  borderBottomRightRadius: 26,
  backgroundColor: 'transparent',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // It has the focus for a moment, and shows no ring.
  panel: {
    flex: 1,
    borderTopRightRadius: 25,
    borderBottomRightRadius: 25,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  content: { paddingHorizontal: spacing.screenPadding, paddingBottom: 40 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  back: {
    width: 48,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  account: { marginVertical: 16, paddingVertical: 20, borderTopWidth: 1, borderBottomWidth: 1 },
  member: { flex: 1, marginRight: 12 },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  icon: { width: 24, marginRight: 14, alignItems: 'center' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import { recordEvent } from '@/core/events/record';
import { useLoading } from '@/core/hooks/useLoading';
import { resetPassword } from '@/domain/member/currentUser';
import { useUser } from '@/domain/member/useUser';
import { useSettings } from '@/domain/settingsHooks';
import { location } from '@/platform/position/location';
import { push } from '@/platform/services/push';
import { enableNotifications } from '@/shell/permissions/enableNotifications';
import { useNotificationAuthorised } from '@/shell/push/notificationPermission';
import { setPushOptInSource } from '@/shell/push/sessionFlags';
import type { DrawerRoutes, ScreenProps } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { useAlert } from '@/ui/alert/useAlert';
import { useBranding } from '@/ui/enterprises/appConfig';
import { Toggle } from '@/ui/fields/Toggle';
import { LogoutIcon } from '@/ui/icons/arrows';
import { ListItem } from '@/ui/layout/ListItem';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, Label, SectionTitle } from '@/ui/typography';
import { CardScreen } from '../CardScreen';
import { useLogOut } from '../useLogOut';
import { ErrorGeneratorComponent } from './ErrorGeneratorComponent';
import { ThemeChoice } from './ThemeChoice';

export function SettingsScreen({ navigation }: ScreenProps<DrawerRoutes, 'Settings'>) {
  const { restrictedThemes } = useBranding();
  const { notifications } = useFeature();
  const { debugMapArea, setDebugMapArea, reloadCache } = useSettings();
  const { alert } = useAlert();
  const { openModal } = useModal();
  const passwordReset = usePasswordReset();
  const [isCrashRequested, setCrashRequested] = useState(false);

  const deleteAccount = () =>
    alert(
      `Are you sure you want to delete your ${Target.select({ tolvo: 'tolvo', default: 'Savora' })} Account?`,
      'Deleting your account deletes all personal info and account data\n\nAny remaining balances associated with your account will be sent to your email',
      {
        status: 'error',
        actions: [
          {
            text: 'Continue to deletion',
            style: 'normal',
            onPress({ closeModal }) {
              navigation.navigate('DeleteAccount');
              closeModal();
            },
          },
          { text: 'Cancel' },
        ],
      },
    );

  return (
    <CardScreen title="Settings">
      {restrictedThemes.length !== 1 && <ThemeChoice />}
      <SectionTitle accessibilityRole="header" style={styles.section}>
        Account
      </SectionTitle>
      {notifications.active && <NotificationSwitch />}
      {Boolean(config.ENABLE_NETWORK_CONFIG) && [
        <SwitchRow
          key="map"
          title="Debug Map Area"
          value={debugMapArea}
          onChange={setDebugMapArea}
        />,
        <ListItem
          key="network"
          title="Network Config"
          onPress={() => navigation.navigate('NetworkConfig')}
        />,
        <ListItem key="push" title="Test Notifications" onPress={showTestNotification} />,
        <ListItem key="news" title="What's New" onPress={() => openModal('WhatsNew', {})} />,
      ]}
      <ListItem title="Password Reset" {...passwordReset} />
      <ListItem title="Reload Cache" onPress={reloadCache} />
      {isCrashRequested && <ErrorGeneratorComponent />}
      {config.ENV_NAME !== 'production' && (
        <ListItem title="Test Error Capture" onPress={() => setCrashRequested(true)} />
      )}
      <ListItem title="Delete Account" onPress={deleteAccount} separator />
      <LogOutRow />
    </CardScreen>
  );
}

function usePasswordReset() {
  const user = useUser();
  const { alert, withError } = useAlert();
  const [loading, whileLoading] = useLoading();

  async function onPress() {
    if (!user) return;
    recordEvent('reset_password');
    try {
      await whileLoading(() => resetPassword(user.email));
      alert('Password Reset', 'Please check your email for your reset instructions', {
        status: 'success',
      });
    } catch (failure) {
      withError(failure);
    }
  }
  return { onPress, loading };
}

async function showTestNotification() {
  await push.requestPermission();
  const channel = await push.createChannel('default', 'Default Channel');
  const notification = {
    title: 'Test Notification Title',
    body: 'Test Notification Body',
    data: {},
  };
  // It fails when the member has refused.
  await push.show(notification, channel).catch(() => {});
}

function NotificationSwitch() {
  const isAuthorised = useNotificationAuthorised();
  function change(isWanted: boolean) {
    // Only the system's settings can take the permission away.
    if (!isWanted) return location.openSettings();
    setPushOptInSource('settings');
    return enableNotifications();
  }
  return <SwitchRow title="Enable Notifications" value={isAuthorised} onChange={change} />;
}

type SwitchRowProps = { title: string; value?: boolean; onChange: (value: boolean) => void };

function SwitchRow({ title, ...toggle }: SwitchRowProps) {
  const { tileColor, offWhite } = useTheme();
  return (
    <View style={styles.row}>
      <Label style={styles.title}>{title}</Label>
      <Toggle
        {...toggle}
        accessibilityLabel={title}
        width={48}
        height={28}
        inactiveBackgroundColor={tileColor}
        handleColor={offWhite}
        inactiveHandleColor={offWhite}
      />
    </View>
  );
}

function LogOutRow() {
  const { accentColor } = useTheme();
  const { onLogout } = useLogOut();
  return (
    <Touchable accessibilityRole="button" onPress={onLogout} style={[styles.row, styles.centred]}>
      <LogoutIcon width={20} fill={accentColor} />
      <Heading>Log Out</Heading>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 22, paddingHorizontal: spacing.screenPadding, paddingBottom: 18 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 66,
    paddingHorizontal: spacing.screenPadding,
  },
  title: { flex: 1 },
  centred: { justifyContent: 'center', outlineOffset: -4, borderRadius: 16 },
});

import { StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import { store } from '@/store/store';
import { AlertBody } from '@/ui/alert/alertCard';
import type { AlertAction } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { useTheme } from '@/ui/theme';
import {
  areNotificationRequestsBlocked,
  areNotificationsAuthorized,
} from '../push/notificationPermission';
import { setPushOptInSource } from '../push/sessionFlags';
import { enableNotifications } from './enableNotifications';
import { NotificationPicture } from './NotificationPicture';

const DAY = 86_400_000;

const title = 'Unlock Bigger Insider Bonuses';
const reason = 'Enable notifications for more bonuses & insider exclusives.';

const enable = () => {
  setPushOptInSource('push_opt_in_modal');
  return enableNotifications();
};

/** New members get to know the app first. */
async function isWorthAsking(): Promise<boolean> {
  const { user, settings } = store.getState();
  const isNew = now() - (user.createdAt ?? 0) < DAY;
  if (isNew || settings.notificationsSettings?.enabled) return false;
  return !(await areNotificationsAuthorized());
}

/** Asks the member to allow notifications, in the settings when the system won't ask any more. */
export function useNotificationAlert() {
  const { fromConfig, closeAllAlerts } = useAlert();
  const { accentColor, accentTextColor } = useTheme();

  const allow = (text: string): AlertAction => ({
    text,
    style: 'normal',
    color: accentColor,
    textColor: accentTextColor,
    onPress({ closeModal }) {
      closeModal();
      enable();
    },
  });
  const decline: AlertAction = { text: 'Not now' };

  return {
    async showNotificationAlertIfNeeded(force = false): Promise<void> {
      if (!force && !(await isWorthAsking())) return;
      if (await areNotificationRequestsBlocked())
        fromConfig({
          title,
          body: <Instructions />,
          actions: [decline, allow('Open settings to enable')],
        });
      else
        fromConfig({
          title,
          body: reason,
          icon: (
            <NotificationPicture
              onPressIn={() => {
                enable();
                closeAllAlerts();
              }}
            />
          ),
          actions: [allow('Yes, allow notifications'), decline],
        });
    },
  };
}

const steps = [
  '1. Go to Settings > Savora',
  '2. Tap Notifications',
  '3. Turn on Allow Notifications',
];

const Instructions = () => (
  <View style={styles.instructions}>
    <AlertBody>{reason}</AlertBody>
    {steps.map((step) => (
      <AlertBody key={step} style={styles.step}>
        {step}
      </AlertBody>
    ))}
  </View>
);

const styles = StyleSheet.create({
  instructions: { width: '100%' },
  // In line with the buttons.
  step: { marginBottom: 0, paddingHorizontal: '10%', textAlign: 'left' },
});

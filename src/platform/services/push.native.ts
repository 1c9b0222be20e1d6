import {
  getAPNSToken,
  getMessaging,
  getToken,
  onMessage,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { applicationId } from 'expo-application';
import { openSettings } from 'expo-linking';
import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  type NotificationRequest,
  type NotificationResponse,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { Linking, Platform } from 'react-native';
import type { PhoneNotification, Push, PushPermission } from './push.types';

/** How a notification came that the app didn't show itself. */
const pushOf = ({ trigger }: NotificationRequest) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;

/** Marketing pushes reach an iPhone without Firebase, so the app's handler never gets them. */
function cameThroughFirebase(request: NotificationRequest) {
  const pushed = pushOf(request);
  return Boolean(pushed?.remoteMessage ?? pushed?.payload?.['gcm.message_id']);
}

function toNotification(request: NotificationRequest): PhoneNotification {
  const { title, subtitle, body, data } = request.content;
  const { remoteMessage, payload } = pushOf(request) ?? {};
  return {
    title: title ?? undefined,
    subtitle: subtitle ?? undefined,
    body: body ?? undefined,
    data: remoteMessage?.data ?? payload ?? data ?? {},
  };
}

function toPermission({ granted, ios }: NotificationPermissionsStatus): PushPermission {
  if (!ios) return granted ? 'granted' : 'denied';
  const { AUTHORIZED, NOT_DETERMINED } = IosAuthorizationStatus;
  if (ios.status === AUTHORIZED) return 'granted';
  return ios.status === NOT_DETERMINED ? 'undetermined' : 'denied';
}

export const push: Push = {
  permission: async () => toPermission(await getPermissionsAsync()),
  requestPermission: async () => toPermission(await requestPermissionsAsync()),
  async openSettings() {
    // Android 7 has no page for one app's notifications.
    if (Platform.OS !== 'android' || Platform.Version < 26) return openSettings();
    await Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
      { key: 'android.provider.extra.APP_PACKAGE', value: applicationId ?? '' },
    ]);
  },
  async createChannel(id, name) {
    const importance = AndroidImportance.DEFAULT;
    return (await setNotificationChannelAsync(id, { name, importance }))?.id ?? id;
  },
  onMessage(handler) {
    // While the app is at the front, the system leaves a pushed message to the handler.
    setNotificationHandler({
      async handleNotification({ request }) {
        const shows = !cameThroughFirebase(request);
        return {
          shouldShowBanner: shows,
          shouldShowList: shows,
          shouldPlaySound: shows,
          shouldSetBadge: shows,
        };
      },
    });
    const receive = ({ notification, data }: RemoteMessage) => handler({ notification, data });
    onMessage(getMessaging(), receive);
    // In the background the system shows what has a notification of its own, and hands it over as well.
    setBackgroundMessageHandler(getMessaging(), async (message) => {
      if (!message.notification) await receive(message);
    });
  },
  async show({ id, ios, ...content }, channelId) {
    await scheduleNotificationAsync({
      identifier: id,
      content: { ...content, ...(Platform.OS === 'ios' && ios) },
      trigger: { channelId },
    });
  },
  onPress(handler) {
    const report = ({ notification }: NotificationResponse) => {
      // A reload of the app would find the press again.
      clearLastNotificationResponse();
      const { request } = notification;
      handler({
        notification: toNotification(request),
        shownBy: pushOf(request) ? 'system' : 'app',
      });
    };
    const launch = getLastNotificationResponse();
    if (launch) report(launch);
    addNotificationResponseReceivedListener(report);
  },
  async getTokens() {
    const messaging = getMessaging();
    const token = await getToken(messaging);
    const apnsToken = Platform.OS === 'ios' ? await getAPNSToken(messaging) : null;
    return { token, apnsToken: apnsToken ?? undefined };
  },
};

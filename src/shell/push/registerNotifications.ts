import { SavoraAPI } from '@/core/api/SavoraAPI';
import { openOutsideLink } from '@/core/links';
import { sessionGuard } from '@/core/session';
import { reloadUser } from '@/domain/member/currentUser';
import { push } from '@/platform/services/push';
import type { NotificationPress, PushMessage, PushTokens } from '@/platform/services/push.types';
import { telemetry } from '@/platform/services/telemetry';
import { device } from '@/platform/system/device';
import { store } from '@/store/store';
import { areNotificationsAuthorized } from './notificationPermission';
import { toNotification } from './toNotification';

type TokenRegistration = PushTokens & { os: 'ios' | 'google' };

let isHandling = false;

/** Has the app show and answer push messages, and hands over where they reach this phone. */
export async function registerNotifications(
  onTokens: (registration: TokenRegistration) => unknown,
): Promise<void> {
  try {
    if (!(await areNotificationsAuthorized())) return;
    const channel = await push.createChannel('default', 'Default Channel');
    // Handlers stay for as long as the app runs: a second one would show each message again.
    if (!isHandling) {
      isHandling = true;
      push.onMessage((message) => onMessageReceived(message, channel));
      push.onPress(handleLocalNotification);
    }
    const tokens = await push.getTokens();
    await onTokens({ os: device.platformName === 'ios' ? 'ios' : 'google', ...tokens });
  } catch {
    // The next change of the permissions tries again.
  }
}

async function onMessageReceived(message: PushMessage, channel: string) {
  const notification = toNotification(message);
  if (notification) await push.show(notification, channel).catch(() => {});
}

async function handleLocalNotification({ notification, shownBy }: NotificationPress) {
  const { title, body, data } = notification;
  if (typeof data.click_action === 'string') openOutsideLink(data.click_action).catch(() => {});
  if (shownBy === 'system') return;
  await SavoraAPI()
    .patch('/api/v5/current_user/queued_push_notifications', {
      id: data.notification_id,
      title,
      body,
      opened: true,
    })
    .catch(() => {});
}

export const registerNotificationToken = () => registerNotifications(registerToken);

/** Tells the marketing service and the backend where to send the member's messages. */
async function registerToken({ os, token, apnsToken }: TokenRegistration): Promise<void> {
  const isCurrent = sessionGuard();
  const { user } = store.getState();
  const ownToken = os === 'ios' ? apnsToken : token;
  if (ownToken) telemetry.marketing.registerPushToken(ownToken);
  if (!user.token || user.deviceTokens?.includes(token)) return;

  await SavoraAPI().post('/api/v2/device_tokens.json', {
    device_token: {
      device_type: 'user',
      token,
      platform: os,
      device_unique_id: device.uniqueId || 'Unknown Device',
      device_name: device.name || 'Unkown Device',
    },
  });
  if (isCurrent()) await reloadUser(true);
}

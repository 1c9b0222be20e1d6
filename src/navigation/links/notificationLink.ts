import { defaultMMKVInstance } from '@/core/keyValueStores';
import { push } from '@/platform/services/push';
import { appState } from '@/platform/system/appState';
import {
  areNotificationsAuthorized,
  requestNotificationAccess,
} from '@/shell/push/notificationPermission';
import { setPushOptInSource } from '@/shell/push/sessionFlags';
import type { LinkedApp } from './linkedApp';
import { inSession } from './linkWaits';

/** Kept while the member is in the system settings, where the app may end. */
const PENDING = 'pending_notification_opt_in';

/** Asks for notifications, in the system settings when the system won't ask any more. */
export async function optInToNotifications(app: LinkedApp): Promise<void> {
  if (await areNotificationsAuthorized()) return thank(app);
  setPushOptInSource('deeplink');
  const answer = await inSession(requestNotificationAccess());
  if (answer === 'approved') thank(app);
  if (answer !== 'unable') return;

  defaultMMKVInstance.set(PENDING, true);
  await push.openSettings();
  const stop = appState.subscribe((status) => {
    if (status !== 'active') return;
    stop();
    finishOptIn(app);
  });
}

/** Thanks a member who has allowed notifications in the settings, at the latest at the next start. */
export async function finishOptIn(app: LinkedApp): Promise<void> {
  if (!defaultMMKVInstance.getBoolean(PENDING)) return;
  defaultMMKVInstance.delete(PENDING);
  if (await areNotificationsAuthorized()) thank(app);
}

function thank({ features, openModal }: LinkedApp) {
  if (features.notificationIncentive.active) openModal('NotificationOptIn');
}

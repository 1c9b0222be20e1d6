import { location } from '@/platform/position/location';
import { requestNotificationAccess } from '../push/notificationPermission';

/** Asks for notifications, in the system settings when the system won't ask any more. */
export async function enableNotifications(): Promise<void> {
  if ((await requestNotificationAccess()) === 'unable') await location.openSettings();
}

import { SavoraAPI } from '@/core/api/SavoraAPI';
import { setLocationEnabled, setNotificationsEnabled } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { registerNotificationToken } from '../push/registerNotifications';
import { consumePushOptInSource } from '../push/sessionFlags';

/** Brings the settings in step with the phone, and the backend with them. */
export function sharePermissions(isAuthorised: boolean | undefined, locationEnabled: boolean) {
  const { notificationsSettings, locationSettings } = store.getState().settings;
  if (isAuthorised !== undefined && isAuthorised !== (notificationsSettings?.enabled ?? false)) {
    reportOptOut(!isAuthorised);
    store.dispatch(setNotificationsEnabled(isAuthorised));
  }
  if (locationEnabled !== (locationSettings?.enabled ?? false))
    store.dispatch(setLocationEnabled(locationEnabled));
  if (isAuthorised) registerNotificationToken();
}

function reportOptOut(isOptedOut: boolean) {
  const source = isOptedOut ? undefined : consumePushOptInSource();
  SavoraAPI()
    .patch('/api/v5/current_user', {
      user: { has_opted_out_push_notifications: isOptedOut },
      ...(source && { push_opt_in_source: source }),
    })
    .catch(() => {});
}

import { useEffect, useRef } from 'react';
import { afterInteractions, wait } from '@/core/async';
import { now } from '@/core/clock';
import { useStoredString } from '@/core/keyValueStores';
import { sessionGuard } from '@/core/session';
import { useUser } from '@/domain/member/useUser';
import { useLocationPermission } from '@/domain/position/locationPermission';
import { useFeature } from '@/store/features';
import { useAlert } from '@/ui/alert/useAlert';
import { useModal } from '@/ui/modals/useModal';
import {
  areNotificationsAuthorized,
  useNotificationAuthorised,
} from '../push/notificationPermission';
import { LOCATION_ALERT_CONFIG } from './locationAlerts';
import { useNotificationAlert } from './notificationAlert';
import { choosePrompt, isPromptDue } from './permissionPrompt';
import { PermissionsStorageKeys, permissionsStorage } from './permissionsStorage';
import { sharePermissions } from './sharePermissions';

const { PROMPT_LAST_SHOWN_AT } = PermissionsStorageKeys;

/** Asks for the permissions that the app lacks, and tells the backend what the member allows. */
export function PermissionsListener() {
  const isAuthorised = useNotificationAuthorised();
  const { locationEnabled, checkLocationPermission } = useLocationPermission();
  usePermissionPrompt(checkLocationPermission);

  const isFirstDrawing = useRef(true);
  useEffect(() => {
    // Nothing is known at first.
    if (isFirstDrawing.current) {
      isFirstDrawing.current = false;
      return;
    }
    // Both are heard of at nearly the same time: only what holds in the end is told.
    let isLatest = true;
    afterInteractions(() => {
      if (isLatest) sharePermissions(isAuthorised, locationEnabled);
    });
    return () => {
      isLatest = false;
    };
  }, [isAuthorised, locationEnabled]);

  return null;
}

function usePermissionPrompt(checkLocationPermission: () => Promise<boolean>) {
  const [lastShownAt] = useStoredString(permissionsStorage, PROMPT_LAST_SHOWN_AT);
  // A sign-out forgets the last time too, and then there is nobody to ask.
  const isSignedIn = useUser() !== undefined;
  const usesNotifications = useFeature().notifications.active;
  const { forceOpenModal, isOpen } = useModal();
  const { fromConfig } = useAlert();
  const { showNotificationAlertIfNeeded } = useNotificationAlert();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another time starts it anew.
  useEffect(() => {
    if (!isSignedIn || !isPromptDue(lastShownAt, now())) return;
    permissionsStorage.set(PROMPT_LAST_SHOWN_AT, new Date(now()).toISOString());
    const isCurrent = sessionGuard();

    async function ask() {
      const hasLocation = await checkLocationPermission();
      const hasNotifications = usesNotifications && (await areNotificationsAuthorized());
      // A link that has opened the app may have had something to say: one alert replaces another. And
      // who can't use the app here has other worries.
      while (isOpen('Alert') || isOpen('NoConnectionOverlay')) await wait(250);
      if (!isCurrent()) return;
      const prompt = choosePrompt({ hasLocation, usesNotifications, hasNotifications });
      if (prompt === 'both')
        forceOpenModal('NotificationAndLocationAlert', { isFirstView: !lastShownAt });
      else if (prompt === 'location') fromConfig(LOCATION_ALERT_CONFIG);
      else if (prompt === 'notifications') showNotificationAlertIfNeeded();
    }
    ask();
  }, [lastShownAt]);
}

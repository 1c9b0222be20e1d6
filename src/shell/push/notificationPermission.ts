import { useEffect, useState } from 'react';
import { useAppStateStore } from '@/core/appState';
import { askPermission } from '@/domain/askPermission';
import { push } from '@/platform/services/push';
import { device } from '@/platform/system/device';
import { PermissionsStorageKeys, permissionsStorage } from '../permissions/permissionsStorage';

const { REQUESTED_NOTIFICATIONS_AT } = PermissionsStorageKeys;

/** Android let every app notify before this version. */
const mayAlways = () => device.platformName === 'android' && device.apiLevel < 33;

export const areNotificationsAuthorized = async (): Promise<boolean> =>
  mayAlways() || (await push.permission()) === 'granted';

/** Whether the system would ask the member nothing more. Android doesn't tell: one answer counts. */
export const areNotificationRequestsBlocked = async (): Promise<boolean> =>
  device.platformName === 'ios'
    ? (await push.permission()) !== 'undetermined'
    : permissionsStorage.getString(REQUESTED_NOTIFICATIONS_AT) !== undefined;

export const requestNotificationAccess = () =>
  askPermission({
    ask: async () => mayAlways() || (await push.requestPermission()) === 'granted',
    unseen: 800,
    key: REQUESTED_NOTIFICATIONS_AT,
  });

/** Checked whenever the app comes to the front. Nothing until the first check has ended. */
export function useNotificationAuthorised(): boolean | undefined {
  const [isAuthorised, setAuthorised] = useState<boolean>();
  const { status = 'active', timestamp } = useAppStateStore();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each report of the state starts a check.
  useEffect(() => {
    if (status === 'active') areNotificationsAuthorized().then(setAuthorised);
  }, [status, timestamp]);
  return isAuthorised;
}

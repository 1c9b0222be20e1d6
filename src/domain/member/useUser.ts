import { useMemo } from 'react';
import eventLogger from '@/core/events/EventLogger';
import { recordEvent } from '@/core/events/record';
import { encryptedMMKVInstance } from '@/core/keyValueStores';
import { clearClientCache } from '@/core/queryCache';
import type { User } from '@/store/records/user';
import { stopHeartbeat } from '../heartbeat';
import { userSelector, useSelector } from '../selectors';
import { clearUserData } from './clearUserData';
import { recordSignOut } from './recordAuthorization';

/** The next member finds nothing of this one, once the promise has resolved. */
export async function forgetMember(): Promise<void> {
  stopHeartbeat();
  const wipe = clearUserData();
  clearClientCache();
  eventLogger.clearSession();
  encryptedMMKVInstance.clearAll();
  recordSignOut();
  await wipe;
}

/** The caller leads to the sign-in screens. */
function logout(): void {
  recordEvent('logout');
  forgetMember();
}

/** The signed-in member; nothing while nobody is. */
export function useUser(): (User & { logout: () => void }) | undefined {
  const user = useSelector(userSelector);
  return useMemo(() => (user.token ? { ...(user as User), logout } : undefined), [user]);
}

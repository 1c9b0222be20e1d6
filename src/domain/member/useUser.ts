import { useMemo } from 'react';
import eventLogger from '@/core/events/EventLogger';
import { recordEvent } from '@/core/events/record';
import { encryptedMMKVInstance } from '@/core/keyValueStores';
import { clearClientCache } from '@/core/queryCache';
import { telemetry } from '@/platform/services/telemetry';
import type { User } from '@/store/records/user';
import { stopHeartbeat } from '../heartbeat';
import { userSelector, useSelector } from '../selectors';
import { clearUserData } from './clearUserData';

/** Forgets the member. The caller leads to the sign-in screens. */
function logout(): void {
  recordEvent('logout');
  stopHeartbeat();
  clearUserData();
  clearClientCache();
  eventLogger.clearSession();
  encryptedMMKVInstance.clearAll();
  telemetry.marketing.wipeData();
}

/** The signed-in member; nothing while nobody is. */
export function useUser(): (User & { logout: () => void }) | undefined {
  const user = useSelector(userSelector);
  return useMemo(() => (user.token ? { ...(user as User), logout } : undefined), [user]);
}

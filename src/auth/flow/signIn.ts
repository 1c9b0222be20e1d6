import { readTwice } from '@/core/api/readTwice';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { wait } from '@/core/async';
import { setVPNDetectedFlag } from '@/core/regionBlocking';
import { sessionGuard, startSession } from '@/core/session';
import { finishPendingReset, startHeartbeat } from '@/domain/heartbeat';
import { getCurrentUser } from '@/domain/member/currentUser';
import { forgetMember } from '@/domain/member/useUser';
import type { User } from '@/store/records/user';
import { setCountry } from '@/store/settingsSlice';
import { store } from '@/store/store';
import { setUser } from '@/store/userSlice';
import { AuthTokenCache } from './AuthTokenCache';
import { deleteLegacyToken } from './legacyToken';

/** How long a step of the sign-in may take. Some phones would wait for an answer for ever. */
export const PATIENCE = 60_000;
/** Every tab can show that the restaurants are still to come. */
export const CATALOG_PATIENCE = 15_000;

/** Signs in, and waits a moment for what the first screens show. */
export async function enter(token: string) {
  if (!(await signIn(token))) return;
  setVPNDetectedFlag(false);
  await Promise.race([startHeartbeat({ forceStale: true }), wait(CATALOG_PATIENCE)]);
}

/**
 * Stores the member of a token, on a phone that knows nothing of anybody else. Not when another member
 * has signed in meanwhile.
 */
export async function signIn(token: string): Promise<User | undefined> {
  await finishPendingReset();
  const isCurrent = sessionGuard();
  // The code is used up by now: a failure would send the member back to the start.
  const user = await SavoraAPI().withTimeout(
    readTwice(() => getCurrentUser(token)),
    PATIENCE,
  );
  if (!isCurrent()) return undefined;
  const former = store.getState().user;
  if (former.id !== undefined && former.id !== user.id) await forgetFormerMember();
  startSession();
  store.dispatch(setUser(user));
  if (user.country) store.dispatch(setCountry(user.country));
  // Else whoever an older version had signed in would come back once this member has logged out.
  deleteLegacyToken();
  return user;
}

/** The tokens of the sign-in under way belong to the new member. */
async function forgetFormerMember() {
  const { phone, email } = AuthTokenCache;
  await forgetMember();
  Object.assign(AuthTokenCache, { phone, email });
  AuthTokenCache.save();
}

import { legacyStorage } from '@/platform/storage/legacyStorage';
import type { User } from '@/store/records/user';
import { reduxStorage, resetState } from '@/store/reduxStorage';
import { signIn } from './signIn';

const ROOT = 'persist:root';

/** Signs in whoever was signed in under the app's older storage layout. */
export async function migrateLegacyUser(): Promise<User | undefined> {
  const token = await getLegacyToken();
  if (!token) return undefined;
  const user = await signIn(token);
  if (user) deleteLegacyToken();
  return user;
}

async function getLegacyToken(): Promise<string | undefined> {
  const places = [() => legacyStorage.getItem(ROOT), () => reduxStorage.getItem(ROOT)];
  for (const read of places) {
    const token = tokenIn(await read().catch(() => undefined));
    if (token) return token;
  }
  return undefined;
}

/** The whole state as JSON text, in which each slice is JSON text again. */
function tokenIn(state: string | null | undefined): string | undefined {
  try {
    return JSON.parse(JSON.parse(state ?? '{}').user).token || undefined;
  } catch {
    return undefined;
  }
}

const deleteLegacyToken = () =>
  Promise.allSettled([legacyStorage.removeMany([ROOT, 'Savora:user']), resetState()]);

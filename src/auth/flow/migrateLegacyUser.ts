import type { User } from '@/store/records/user';
import { getLegacyToken } from './legacyToken';
import { signIn } from './signIn';

/** Signs in whoever was signed in under the app's older storage layout. */
export async function migrateLegacyUser(): Promise<User | undefined> {
  const token = await getLegacyToken();
  return token ? signIn(token) : undefined;
}

import { isRefusal, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { sessionGuard } from '@/core/session';
import { requiredListOf } from '@/core/wire';
import type { Address, User } from '@/store/records/user';
import { store } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import type { ProfileChanges } from './profile';
import { type AddressRecord, transformAddress, transformUser, type UserRecord } from './userRecord';

/** The member of a token, by default the one who is signed in. */
export async function getCurrentUser(token?: string, includeDevices = false): Promise<User> {
  const sentToken = token || store.getState().user.token;
  const { data } = await SavoraAPI().get<{ user: UserRecord }>(
    `/api/v5/current_user?include_devices=${includeDevices}`,
    { headers: token ? { Authorization: `Bearer ${token}` } : {} },
  );
  const user = transformUser(data.user);
  // During a sign-in, which brings its own token, the stored member is nobody yet, or another one.
  const isStored = SavoraAPI().isAuthorized() && (!token || store.getState().user.id === user.id);
  const addresses = isStored ? await getUserAddresses() : [];
  const stored = isStored ? store.getState().user : undefined;
  return {
    ...user,
    // A member without a token counts as signed out.
    token: user.token || (sentToken ?? ''),
    addresses,
    paymentMethods: stored?.paymentMethods ?? [],
    wereCardsRead: stored?.wereCardsRead,
  };
}

export async function fetchUserAddresses(): Promise<Address[]> {
  const { data } = await SavoraAPI().get<{ user_addresses: AddressRecord[] }>(
    '/api/v5/current_user/user_addresses',
  );
  return requiredListOf(data.user_addresses, transformAddress);
}

/** Without an answer, those that are stored. */
export const getUserAddresses = () =>
  fetchUserAddresses().catch(() => store.getState().user.addresses ?? []);

/** Brings the stored member up to date. Without an answer they stay as they are. */
export async function reloadUser(includeDevices = false): Promise<User | undefined> {
  const isCurrent = sessionGuard();
  const before = store.getState().user;
  try {
    const user = await getCurrentUser(undefined, includeDevices);
    if (!isCurrent()) return undefined;
    // What the member has saved meanwhile is newer than this answer.
    store.dispatch(updateUser({ ...user, ...changesSince(before) }));
    return user;
  } catch {
    return undefined;
  }
}

function changesSince(before: Record<string, unknown>): Partial<User> {
  const fields = Object.entries(store.getState().user);
  return Object.fromEntries(fields.filter(([name, value]) => value !== before[name]));
}

/**
 * Asks for a link to set a new password. A refusal passes for a success: nobody learns here whether an
 * address has an account.
 */
export async function resetPassword(email: string): Promise<void> {
  try {
    await SavoraAPI().post('/api/v1/users/forgot_password.json', { user: { email } });
  } catch (failure) {
    if (!isRefusal(failure)) throw failure;
  }
}

/** Changes the member's record and gives it as it is then. */
export async function patchUser(body: { user: ProfileChanges }): Promise<User> {
  try {
    const { data } = await SavoraAPI().patch<{ user: UserRecord }>('/api/v5/current_user', body);
    return transformUser(data.user);
  } catch (failure) {
    throw SavoraError.fromUnknown(failure);
  }
}

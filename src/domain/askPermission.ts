import { now } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';

/** "unable" when the system asked nothing: the member can only answer in its settings. */
export type PermissionAnswer = 'approved' | 'denied' | 'unable';

type Request = {
  ask: () => Promise<boolean>;
  /** Nobody answers a dialog in so few milliseconds: the system didn't show one. */
  unseen: number;
  /** Keeps when the member answered. */
  key: string;
};

export async function askPermission({ ask, unseen, key }: Request): Promise<PermissionAnswer> {
  const askedAt = now();
  const isAllowed = await ask();
  if (now() - askedAt <= unseen) return 'unable';
  defaultMMKVInstance.set(key, new Date(now()).toISOString());
  return isAllowed ? 'approved' : 'denied';
}

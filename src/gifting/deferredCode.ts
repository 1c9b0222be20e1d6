import { defaultMMKVInstance } from '@/core/keyValueStores';

const KEY = 'DEFERRED_GIFT_CODE';

/**
 * The code of a link that came before the sign-in. It is kept until it has been claimed, or until the member
 * has read why it can't be.
 */
export const deferredCode = {
  get: () => defaultMMKVInstance.getString(KEY) || undefined,
  keep: (code: string) => void defaultMMKVInstance.set(KEY, code),
  forget: () => defaultMMKVInstance.delete(KEY),

  /** The code may have been kept as the link wrote it, and claimed in capitals. */
  settle(code: string) {
    if (deferredCode.get()?.toUpperCase() === code.toUpperCase()) deferredCode.forget();
  },
};

import { now } from '@/core/clock';
import { encryptedMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import {
  choice,
  either,
  number,
  optional,
  readSaved,
  record,
  type TypeOf,
  text,
} from '@/core/shapes';

const LIFETIME = 900_000;

const token = optional(either(text, choice(null)));
const phone = record({ token, value: optional(text), cc: optional(text) });
const email = record({ token, value: optional(text) });
const savedTokens = record({
  lastSavedAt: number,
  phone: optional(phone),
  email: optional(email),
});

/** The verification tokens of a sign-in under way. A quarter of an hour it can be taken up again. */
export const AuthTokenCache = {
  key: 'AUTH_TOKEN_CACHE',
  phone: undefined as TypeOf<typeof phone> | undefined,
  email: undefined as TypeOf<typeof email> | undefined,

  save() {
    const { email, phone } = AuthTokenCache;
    const saved = JSON.stringify({ lastSavedAt: now(), email, phone });
    encryptedMMKVInstance.set(AuthTokenCache.key, saved);
  },

  restore() {
    const saved = readSaved(encryptedMMKVInstance.getString(AuthTokenCache.key), savedTokens);
    if (!saved || now() - saved.lastSavedAt >= LIFETIME) return;
    AuthTokenCache.email = saved.email ?? {};
    AuthTokenCache.phone = saved.phone ?? {};
  },
};

AuthTokenCache.restore();

// The next person on this phone must not see whose address was typed before.
memberWipe.on(() => {
  AuthTokenCache.phone = undefined;
  AuthTokenCache.email = undefined;
  encryptedMMKVInstance.delete(AuthTokenCache.key);
});

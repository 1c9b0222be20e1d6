import type { Cookies } from './cookies.types';

/** Pages inside the app belong to other sites, whose cookies a browser lets nobody else clear. */
export const cookies: Cookies = { clearAll: async () => {} };

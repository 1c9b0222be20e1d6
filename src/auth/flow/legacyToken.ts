import { legacyStorage } from '@/platform/storage/legacyStorage';
import { reduxStorage, resetState } from '@/store/persistence/reduxStorage';

const ROOT = 'persist:root';

/** Of the member who was signed in under the app's older storage layout. */
export async function getLegacyToken(): Promise<string | undefined> {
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

export const deleteLegacyToken = () =>
  Promise.allSettled([legacyStorage.removeMany([ROOT, 'Savora:user']), resetState()]);

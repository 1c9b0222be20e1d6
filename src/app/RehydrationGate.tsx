import { type ReactNode, useEffect, useState } from 'react';
import { persistor, store } from '@/store/store';
import { useFontsReady } from '@/ui/theme/fonts';
import { loadLaterCode } from './laterCode';

/** Draws nothing until the saved state is back and text has its own type. */
export function RehydrationGate({ children }: { children: ReactNode }) {
  const [isRestored, setIsRestored] = useState(false);
  const hasFonts = useFontsReady();
  useEffect(() => {
    restore().then(() => setIsRestored(true));
  }, []);
  return isRestored && hasFonts ? children : null;
}

/** A member's first screen, and what a link opens over it, stand in the later code. */
async function restore() {
  // When it fails, the screen that needs it asks again.
  const loaded = loadLaterCode().catch(() => {});
  await persistor.restored;
  if (store.getState().user.token) await loaded;
}

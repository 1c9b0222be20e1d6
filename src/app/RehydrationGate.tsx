import { type ReactNode, useSyncExternalStore } from 'react';
import { persistor } from '@/store/store';
import { useFontsReady } from '@/ui/theme/fonts';

/** Draws nothing until the saved state is back and text has its own type. */
export function RehydrationGate({ children }: { children: ReactNode }) {
  const isRestored = useSyncExternalStore(persistor.subscribe, persistor.isRestored);
  const hasFonts = useFontsReady();
  return isRestored && hasFonts ? children : null;
}

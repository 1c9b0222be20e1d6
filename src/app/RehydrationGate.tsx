import { type ReactNode, useEffect, useState } from 'react';
import { hasSavedMember } from '@/store/persistence/reduxStorage';
import { persistor } from '@/store/store';
import { useFontsReady } from '@/ui/theme/fonts';
import { prepareLaterCode } from './laterCode';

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
  const prepared = hasSavedMember() && prepareLaterCode();
  await persistor.restored;
  await prepared;
}

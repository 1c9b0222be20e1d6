import { useEffect } from 'react';
import { useAppStateStore } from '@/core/appState';
import { inTurn } from '@/core/async';
import { brightness } from '@/platform/display/brightness';

const ignore = () => undefined;

// Out of turn, a change could take the full brightness for the member's own, and keep it.
const takeTurn = inTurn();

/**
 * Full brightness while a code is shown, so that the register can read it. An iPhone would keep it in
 * other apps too, and takes no change from an app that has gone to the background.
 */
export function useDeviceBrightness(active = true): void {
  const { status = 'active' } = useAppStateStore();
  const isShown = active && status === 'active';
  useEffect(() => {
    if (!isShown) return;
    let before: number | undefined;
    takeTurn(async () => {
      before = await brightness.get().catch(ignore);
      await brightness.set(1);
    }).catch(ignore);
    return () => {
      takeTurn(() => brightness.restore(before)).catch(ignore);
    };
  }, [isShown]);
}

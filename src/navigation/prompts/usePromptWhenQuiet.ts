import { type DependencyList, useEffect } from 'react';
import { useOpenModals } from '@/ui/modals/useModal';

/**
 * Opens a prompt once no modal has been open for so many milliseconds. The wait starts over with
 * each change, and whenever a modal opens or closes. At its start `choose` tells what will open.
 */
export function usePromptWhenQuiet(
  delay: number,
  choose: () => (() => void) | false | undefined,
  changes: DependencyList,
) {
  const openModals = useOpenModals();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these start the wait over.
  useEffect(() => {
    const open = openModals.length === 0 && choose();
    if (!open) return;
    const timer = setTimeout(open, delay);
    return () => clearTimeout(timer);
  }, [openModals, ...changes]);
}

import { type EffectCallback, useEffect } from 'react';

/**
 * The `focusHook` for a page's list or scroll view. The sheet is dragged together with one of them
 * only, which must be that of the page on top, while the pages below stay mounted.
 */
export const sheetFocus = (isActive: boolean) => useClaim.bind(null, isActive);

function useClaim(isActive: boolean, claim: EffectCallback) {
  useEffect(() => (isActive ? claim() : undefined), [isActive, claim]);
}

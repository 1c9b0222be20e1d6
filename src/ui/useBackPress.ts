import { NavigationContext } from '@react-navigation/native';
import { createContext, useContext, useEffect, useLayoutEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { onBackPress } from '@/platform/system/backPress';
import { useModal } from './modals/useModal';

/** The key of the modal that a view stands in. A screen has none. */
export const ModalKeyContext = createContext<string | undefined>(undefined);

/**
 * Answers the phone's own "back" and the Escape key while neither a modal nor another screen covers the
 * caller. True uses it up.
 */
export function useBackPress(listener: () => boolean) {
  const answer = useAnswerOnTop(listener);
  useEffect(() => onBackPress(() => answer.current()), [answer]);
}

/** The same for a frame: the content inside is asked first. */
export function useBackPressAround(listener: () => boolean) {
  const answer = useAnswerOnTop(listener);
  // Listeners are asked latest first, and a layout effect comes before all effects of the content.
  useLayoutEffect(() => onBackPress(() => answer.current()), [answer]);
}

function useAnswerOnTop(listener: () => boolean) {
  const { getOpenModals } = useModal();
  const ownKey = useContext(ModalKeyContext);
  const screen = useContext(NavigationContext);
  return useLatest(() => {
    const isOnTop = getOpenModals().at(-1)?.key === ownKey && (screen?.isFocused() ?? true);
    return isOnTop && listener();
  });
}

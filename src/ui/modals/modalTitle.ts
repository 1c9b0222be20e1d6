import { createContext, useContext, useEffect } from 'react';
import { screenReader } from '@/platform/display/screenReader';

export const ANNOUNCEMENT_DELAY = 290;

export const ModalTitleContext = createContext((_title: string) => {});

/** Names the surrounding modal for screen readers, and says nothing. A page without a title leaves the last name. */
export function useSilentModalTitle(title?: string) {
  const nameModal = useContext(ModalTitleContext);
  useEffect(() => {
    if (title) nameModal(title);
  }, [nameModal, title]);
}

/** The same for a modal without a title bar, which would tell that it has opened. Phones read out the text. */
export function useModalTitle(title: string, text = title) {
  useSilentModalTitle(title);
  useEffect(() => {
    const timer = setTimeout(() => screenReader.readOut(text), ANNOUNCEMENT_DELAY);
    return () => clearTimeout(timer);
  }, [text]);
}

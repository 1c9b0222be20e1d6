/*
 * Passes a modal's title up through context, clearing it on unmount; without a provider the
 * default function ignores it.
 */
import { createContext, useContext, useEffect } from 'react';

export const ModalTitleContext = createContext((_title?: string) => {});

/** Names the surrounding modal for screen readers. */
export function useModalTitle(title?: string) {
  const nameModal = useContext(ModalTitleContext);
  useEffect(() => {
    nameModal(title);
    return () => nameModal(undefined);
  }, [nameModal, title]);
}

import { createContext, useContext, useEffect } from 'react';

export const ModalTitleContext = createContext((_title: string) => {});

/** Names the surrounding modal for screen readers. A page without a title leaves the last name. */
export function useModalTitle(title?: string) {
  const nameModal = useContext(ModalTitleContext);
  useEffect(() => {
    if (title) nameModal(title);
  }, [nameModal, title]);
}

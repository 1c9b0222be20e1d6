import { createContext, useContext } from 'react';
import type { ModalRegistry } from '.';
import type { ModalEntry, ModalManager } from './modalManager';

export const ModalContext = createContext<ModalManager>({
  config: {} as ModalRegistry,
  isOpen: () => false,
  getOpenModals: () => [],
  openModal: () => {},
  forceOpenModal: () => undefined,
  closeModal: () => {},
  closeAllModals: async () => {},
});

export const CurrentModalsContext = createContext<ModalEntry[]>([]);

/** Opens and closes modals by name. The value never changes, so it draws nothing anew. */
export const useModal = () => useContext(ModalContext);

/** The open modals. Draws the caller anew whenever one opens or closes. */
export const useOpenModals = () => useContext(CurrentModalsContext);

/** For code outside views. Empty until the manager is mounted. */
export const MODAL_PROVIDER_REF: { current: ModalManager | null } = { current: null };

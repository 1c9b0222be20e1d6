import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { Keyboard } from 'react-native';
import { appReset } from '@/core/session';
import { createModalManager, type ModalEntry, type ModalManager } from './modalManager';
import type { ModalRef, ModalRegistry } from './modals';

const ModalContext = createContext<ModalManager>({
  config: {} as ModalRegistry,
  isOpen: () => false,
  getOpenModals: () => [],
  openModal: () => {},
  forceOpenModal: () => undefined as unknown as ModalEntry,
  closeModal: () => {},
  closeAllModals: async () => {},
});

const CurrentModalsContext = createContext<ModalEntry[]>([]);

type Attachment = {
  attach(id: string, handle: ModalRef | null): void;
  remove(id: string): void;
};

export const AttachmentContext = createContext<Attachment>({ attach() {}, remove() {} });

/** For code outside views. Empty until the manager is mounted. */
export const MODAL_PROVIDER_REF: { current: ModalManager | null } = { current: null };

appReset.on(() => MODAL_PROVIDER_REF.current?.closeAllModals());

/** Opens and closes modals by name. The value never changes, so it draws nothing anew. */
export const useModal = () => useContext(ModalContext);

/** The open modals. Draws the caller anew whenever one opens or closes. */
export const useOpenModals = () => useContext(CurrentModalsContext);

type ModalProviderProps = {
  config: ModalRegistry;
  onMount?: (manager: ModalManager) => void;
  children?: ReactNode;
};

/** Keeps the open modals. `ModalLayer`, the last of its children, draws them. */
export function ModalProvider({ config, onMount, children }: ModalProviderProps) {
  const [list] = useState(() => createModalManager(config, Keyboard.dismiss));
  const { manager } = list;
  const entries = useSyncExternalStore(list.subscribe, manager.getOpenModals);

  // Before the effects of the screens below, which may already open something.
  useLayoutEffect(() => {
    MODAL_PROVIDER_REF.current = manager;
  }, [manager]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, whatever the caller hands in later.
  useEffect(() => onMount?.(manager), []);

  return (
    <CurrentModalsContext.Provider value={entries}>
      <ModalContext.Provider value={manager}>
        <AttachmentContext.Provider value={list}>{children}</AttachmentContext.Provider>
      </ModalContext.Provider>
    </CurrentModalsContext.Provider>
  );
}

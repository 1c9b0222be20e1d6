import {
  type ReactNode,
  Suspense,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { TrackingContextProvider } from '@/core/events/tracking';
import { appReset } from '@/core/session';
import { screenReader } from '@/platform/display/screenReader';
import { Concealable } from '../Concealable';
import { ConfettiProvider } from '../feedback/confetti';
import { ToastProvider } from '../feedback/toast';
import { PortalHost } from '../portal';
import { ModalKeyContext, useBackPressAround } from '../useBackPress';
import type { ModalRegistry } from '.';
import { ModalErrorBoundary } from './Modal';
import { createModalManager, type ModalEntry, type ModalManager } from './modalManager';
import { ModalTitleContext } from './modalTitle';
import { CurrentModalsContext, MODAL_PROVIDER_REF, ModalContext } from './useModal';

appReset.on(() => MODAL_PROVIDER_REF.current?.closeAllModals());

type ModalProviderProps = {
  /** Every modal by its name. */
  config: ModalRegistry;
  onMount?: (manager: ModalManager) => void;
  /** The screens. */
  children?: ReactNode;
};

/** Keeps the open modals and draws them over the screens; toasts and confetti go over all. */
export function ModalProvider({ config, onMount, children }: ModalProviderProps) {
  const [{ manager, subscribe }] = useState(() => createModalManager(config, Keyboard.dismiss));
  const entries = useSyncExternalStore(subscribe, manager.getOpenModals);
  const { width, height } = useSafeAreaFrame();

  // Before the effects of the screens, which may already open something.
  useLayoutEffect(() => {
    MODAL_PROVIDER_REF.current = manager;
  }, [manager]);

  // When the crash pages take the app's place, nobody is left waiting for an alert.
  useEffect(
    () => () => {
      if (MODAL_PROVIDER_REF.current === manager) MODAL_PROVIDER_REF.current = null;
      for (const { controls } of manager.getOpenModals()) controls.onClose();
    },
    [manager],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, whatever the caller hands in later.
  useEffect(() => onMount?.(manager), []);

  return (
    <CurrentModalsContext value={entries}>
      <ModalContext value={manager}>
        <Concealable hidden={entries.length > 0} style={styles.screens}>
          {children}
        </Concealable>
        <PortalHost name="ModalPortalHost" />
        <View style={[styles.layer, { width, height }]}>
          {entries.map((entry, index) => (
            <ModalKeyContext key={entry.key} value={entry.key}>
              <BackStop />
              <OpenModal entry={entry} isCovered={index < entries.length - 1} />
            </ModalKeyContext>
          ))}
        </View>
        <ToastProvider />
        <ConfettiProvider />
      </ModalContext>
    </CurrentModalsContext>
  );
}

/** Asked last of its modal: a "back" that the modal leaves unused doesn't move the screens under it. */
function BackStop() {
  useBackPressAround(() => true);
  return null;
}

function OpenModal({ entry, isCovered }: { entry: ModalEntry; isCovered: boolean }) {
  const { Component, controls, props, type } = entry;
  const [title, setTitle] = useState<string>();
  const region = useRef<View>(null);
  useLayoutEffect(() => screenReader.enter(region.current), []);

  return (
    <Concealable
      ref={region}
      tabIndex={-1}
      hidden={isCovered}
      style={styles.modal}
      {...(title && { role: 'dialog', 'aria-modal': true, 'aria-label': title })}
    >
      <TrackingContextProvider screenName={type}>
        <ModalTitleContext value={setTitle}>
          <Suspense fallback={null}>
            <ModalErrorBoundary closeModal={controls.onClose} onError={entry.close}>
              <Component {...props} {...controls} />
            </ModalErrorBoundary>
          </Suspense>
        </ModalTitleContext>
      </TrackingContextProvider>
    </Concealable>
  );
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  layer: { position: 'absolute', top: 0, left: 0, pointerEvents: 'box-none' },
  modal: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'box-none',
    // A browser's own ring has no style, and shows at any width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

import type { ComponentType } from 'react';
import { debounce, wait } from '@/core/async';
import { logIssue, recordNavigationEvent } from '@/core/events/record';
import type { News } from '@/core/whenRead';
import { emitter } from '@/platform/emitter';
import type { ModalControls, ModalName, ModalParams, ModalRef, ModalRegistry } from '.';
import { randomId } from './randomId';

/** One open modal. */
export type ModalEntry = News & {
  /** Resolves when it has gone: its sheet takes a while to slide away. */
  closed: Promise<void>;
  /** The caller's, or a random one. */
  id: string;
  /** Tells this modal from one that is still closing and has the same id. */
  key: string;
  /** The name it was opened by. */
  type: ModalName;
  /** The parameters as the caller gave them. */
  props: Record<string, unknown>;
  Component: ComponentType<ModalControls>;
  controls: ModalControls;
  close(): void;
  /** Absent until the modal's sheet is mounted, and for good when it has none. */
  ref?: ModalRef;
};

type Parameters<Name extends ModalName> = ModalParams[Name] & { id?: string };

/** A name, and its parameters; these can be left out when none is required. */
type Opening<Name extends ModalName> = object extends ModalParams[Name]
  ? [name: Name, params?: Parameters<Name>]
  : [name: Name, params: Parameters<Name>];

export type ModalManager = {
  config: ModalRegistry;
  isOpen(name: ModalName): boolean;
  /** In the order of their opening: the last one is on top. */
  getOpenModals(): ModalEntry[];
  /** Drops a call within a second of the last one that opened something, whatever its name. */
  openModal<Name extends ModalName>(...opening: Opening<Name>): void;
  /** Opens in any case, in place of an open modal of the same name. */
  forceOpenModal<Name extends ModalName>(...opening: Opening<Name>): ModalEntry | undefined;
  /** The callback runs at once, before the modal has left the screen. */
  closeModal(id: string, callback?: () => void): void;
  /** Closes all, or all of one name. Resolves a tenth of a second later. */
  closeAllModals(name?: ModalName): Promise<void>;
};

/** The list of open modals. It changes at once, so that calls in a row see each other's changes. */
export function createModalManager(config: ModalRegistry, dismissKeyboard: () => void) {
  let entries: ModalEntry[] = [];
  const changes = emitter();

  const write = (next: ModalEntry[]) => {
    entries = next;
    changes.emit();
  };
  const leavings = new Map<string, () => void>();
  /** By key, to be told whether it is the member who closes it. What first closes a modal counts. */
  const closers = new Map<string, (isByMember: boolean) => void>();

  function remove(key: string) {
    write(entries.filter((entry) => entry.key !== key));
    closers.get(key)?.(true);
    leavings.get(key)?.();
    closers.delete(key);
    leavings.delete(key);
  }

  function attach(key: string, ref: ModalRef | null) {
    const entry = entries.find((open) => open.key === key);
    if (!ref || !entry || entry.ref) return;
    ref.open();
    write(entries.map((open) => (open === entry ? { ...entry, ref } : open)));
  }

  function close(entry: ModalEntry | undefined, isByMember: boolean, callback?: () => void) {
    if (entry) closers.get(entry.key)?.(isByMember);
    if (entry?.ref) entry.ref.close();
    else if (entry) remove(entry.key);
    dismissKeyboard();
    // A press handler passes its event along.
    if (typeof callback === 'function') callback();
  }

  const closeAllModals: ModalManager['closeAllModals'] = (name) => {
    for (const entry of entries) {
      if (name && entry.type !== name) continue;
      try {
        entry.close();
      } catch {
        // One modal that can't close doesn't keep the others open.
      }
    }
    return wait(100);
  };

  const forceOpenModal: ModalManager['forceOpenModal'] = (...[type, params]) => {
    if (!Object.hasOwn(config, type)) {
      logIssue(`No modal is registered as ${type}`);
      return undefined;
    }
    closeAllModals(type);
    dismissKeyboard();
    const key = randomId();
    const latest = () => entries.find((entry) => entry.key === key);
    const closed = new Promise<void>((resolve) => leavings.set(key, resolve));
    const closing = new Promise<boolean>((resolve) => closers.set(key, resolve));
    const entry: ModalEntry = {
      id: params?.id || key,
      key,
      type,
      props: { ...params },
      Component: config[type] as ComponentType<ModalControls>,
      controls: {
        modalRef: (ref) => attach(key, ref),
        onClose: () => remove(key),
        closeModal: (callback) => close(latest(), true, callback),
      },
      close: () => close(latest(), false),
      closed,
      closing,
      isOnTop: () => entries.at(-1)?.key === key,
    };
    write([...entries, entry]);
    recordNavigationEvent('modal', { id: entry.id, type, action: 'open' });
    return entry;
  };

  const manager: ModalManager = {
    config,
    isOpen: (name) => entries.some((entry) => entry.type === name),
    getOpenModals: () => entries,
    openModal: debounce(forceOpenModal, 1000) as ModalManager['openModal'],
    forceOpenModal,
    closeModal: (id, callback) =>
      close(
        entries.findLast((entry) => entry.id === id),
        false,
        callback,
      ),
    closeAllModals,
  };

  return { manager, subscribe: changes.subscribe };
}

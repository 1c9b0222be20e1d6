import type { ComponentType } from 'react';

/**
 * The parameters of every modal, by its name. Each subject declares its own:
 *
 *     declare module '@/ui/modals' {
 *       interface ModalParams { Pay: { locationId?: number } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging.
export interface ModalParams {}

export type ModalName = keyof ModalParams;

/** The handle of a modal's sheet. */
export type ModalRef = { open(): void; close(): void };

/** What the modal manager hands to every modal, besides its parameters. */
export type ModalControls = {
  /** Takes the sheet's handle. The first one opens the modal. */
  modalRef: (handle: ModalRef | null) => void;
  /** Removes the modal at once. The sheet calls it when its closing animation has ended. */
  onClose: () => void;
  /** Asks the modal to close. The callback runs at once. */
  closeModal: (callback?: () => void) => void;
};

export type ModalProps<Name extends ModalName> = ModalParams[Name] & ModalControls;

/** Every declared name with its component, but for the optional ones: src/app fills it. */
export type ModalRegistry = { [Name in keyof ModalParams]: ComponentType<ModalProps<Name>> };

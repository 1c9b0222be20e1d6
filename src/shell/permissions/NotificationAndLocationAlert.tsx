import type { ModalProps } from '@/ui/modals';

declare module '@/ui/modals' {
  interface ModalParams {
    /** `isFirstView`: the member has never been asked on this device. */
    NotificationAndLocationAlert: { isFirstView: boolean };
  }
}

export const NotificationAndLocationAlert = (_: ModalProps<'NotificationAndLocationAlert'>) => null;

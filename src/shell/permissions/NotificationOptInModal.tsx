import { ModalSheet } from '@/ui/ModalSheet';
import type { ModalProps } from '@/ui/modals';

declare module '@/ui/modals' {
  interface ModalParams {
    NotificationOptIn: object;
  }
}

export const NotificationOptInModal = (modal: ModalProps<'NotificationOptIn'>) => (
  <ModalSheet {...modal} />
);

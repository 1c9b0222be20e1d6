import { AlertModal } from '@/ui/alert/AlertModal';
import type { ModalProps } from '@/ui/modals';

declare module '@/ui/modals' {
  interface ModalParams {
    OrderNotificationAlert: object;
  }
}

export const OrderNotificationAlert = (modal: ModalProps<'OrderNotificationAlert'>) => (
  <AlertModal {...modal} title="Track this order?" />
);

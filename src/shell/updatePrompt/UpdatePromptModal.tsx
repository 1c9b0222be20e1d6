import { Modal } from '@/ui/Modal';
import type { ModalProps } from '@/ui/modals';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Called when the member puts the update off. */
    UpdatePrompt: { onDismiss?: () => void };
  }
}

export const UpdatePromptModal = ({ onDismiss, ...modal }: ModalProps<'UpdatePrompt'>) => (
  <Modal {...modal} testID="UpdatePromptModal" disableDismissGestures />
);

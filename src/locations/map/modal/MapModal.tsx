import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { MapModalPage, type MapPageParams } from './MapModalPage';

export type MapModalParams = MapPageParams & { title?: string };

declare module '@/ui/modals' {
  interface ModalParams {
    Map: MapModalParams;
  }
}

export const MapModal = ({
  title = 'Around You',
  modalRef,
  onClose,
  ...page
}: ModalProps<'Map'>) => (
  <Modal modalRef={modalRef} onClose={onClose}>
    <ModalHeader title={title} closeModal={page.closeModal} />
    <MapModalPage {...page} />
  </Modal>
);

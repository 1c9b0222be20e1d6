import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { AddressListPage } from './AddressListPage';
import type { AddressPages, AddressSelectorParams } from './addressPages';
import { EditAddressPage } from './EditAddressPage';

declare module '@/ui/modals' {
  interface ModalParams {
    AddressSelector: AddressSelectorParams;
  }
}

type Shared = AddressSelectorParams & { closeModal: () => void };

const config: PagerConfig<AddressPages, Shared> = {
  AddressList: { title: 'Delivery Location', component: AddressListPage },
  EditAddress: { title: 'Delivery Location', component: EditAddressPage },
};

/** Where an order goes: the member chooses, adds, edits or deletes an address. */
export function AddressSelectorModal({
  pickupLocation,
  onSelect,
  ...modal
}: ModalProps<'AddressSelector'>) {
  const closeModal = () => modal.closeModal();
  return (
    <Modal {...modal}>
      <Pager
        config={config}
        header={Header}
        closePager={closeModal}
        pageProps={{ pickupLocation, onSelect, closeModal }}
      />
    </Modal>
  );
}

const Header = ({ title, pages, onBack, closeModal }: PagerHeaderProps & Shared) => (
  <ModalHeader
    title={title}
    showBackButton
    onBack={pages.length > 1 ? onBack : closeModal}
    closeModal={closeModal}
  />
);

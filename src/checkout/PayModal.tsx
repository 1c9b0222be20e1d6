import { Suspense, useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import { forgetFailedLocationConfigs } from '@/payment/bill/locationConfigQuery';
import type { AlertAction } from '@/ui/alert/alertConfig';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalErrorBoundary, ModalLoadingContent } from '@/ui/modals/Modal';
import { useModal } from '@/ui/modals/useModal';
import { PayModalPager } from './PayModalPager';

/** Where every payment of a bill begins. */
export function PayModal(props: ModalProps<'Pay'>) {
  const { modalRef, onClose, closeModal } = props;
  const { closeAllModals, forceOpenModal } = useModal();
  const { log } = useTracking();
  // Once, and before the pages first read a location's configuration.
  useState(forgetFailedLocationConfigs);

  const retry: AlertAction = {
    text: 'Retry',
    style: 'normal',
    async onPress() {
      await closeAllModals();
      forceOpenModal('Pay');
    },
  };
  const waiting = <ModalLoadingContent headerLabel="Payment" closeModal={closeModal} />;

  return (
    <Modal
      testID="PaymentModal"
      modalRef={modalRef}
      closeModal={closeModal}
      onClose={() => {
        log('click_payment_back_button');
        onClose();
      }}
    >
      <ModalErrorBoundary
        closeModal={closeModal}
        actions={[retry, { text: 'Cancel', style: 'cancel' }]}
        fallback={waiting}
      >
        <Suspense fallback={waiting}>
          <PayModalPager {...props} />
        </Suspense>
      </ModalErrorBoundary>
    </Modal>
  );
}

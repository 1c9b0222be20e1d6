import { useModal } from '@/ui/modals/useModal';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import { formatTabCode } from './openTabService';
import { createTicketFromTab } from './transformTab';

export function useTabDetails() {
  const { forceOpenModal, isOpen } = useModal();
  return {
    /** Also right after another modal has opened: "Pay" gives way to it. */
    openTabDetails(tab: OpenTabTransaction) {
      if (isOpen('TabDetail')) return;
      forceOpenModal('TabDetail', {
        ticket: createTicketFromTab(tab),
        paymentNumber: formatTabCode(tab.code),
        tipAmount: tab.tip,
        status: tab.status,
        transactionId: tab.id,
        locationId: tab.locationId,
      });
    },
  };
}

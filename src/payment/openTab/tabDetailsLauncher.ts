import { useModal } from '@/ui/modals/useModal';
import type { OpenTabTransaction } from '../history/openTabTransaction';
import { formatTabCode } from './openTabService';
import { createTicketFromTab } from './transformTab';

export function useTabDetails() {
  const { openModal } = useModal();
  return {
    openTabDetails: (tab: OpenTabTransaction) =>
      openModal('TabDetail', {
        ticket: createTicketFromTab(tab),
        paymentNumber: formatTabCode(tab.code),
        tipAmount: tab.tip,
        status: tab.status,
        transactionId: tab.id,
        locationId: tab.locationId,
      }),
  };
}

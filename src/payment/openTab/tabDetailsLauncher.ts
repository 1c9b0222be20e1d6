import { useModal } from '@/ui/modals/useModal';
import type { OpenTabTransaction } from '../history/orderHistory';
import { formatTabCode } from './openTabService';

export function useTabDetails() {
  const { openModal } = useModal();
  return {
    openTabDetails: ({ id, code, tip, status, locationId }: OpenTabTransaction) =>
      openModal('TabDetail', {
        paymentNumber: formatTabCode(code),
        tipAmount: tip,
        status,
        transactionId: id,
        locationId,
      }),
  };
}

import { useModal } from '@/ui/useModal';
import { formatTabCode } from './openTabService';
import type { OpenTabTransaction } from './orderHistory';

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

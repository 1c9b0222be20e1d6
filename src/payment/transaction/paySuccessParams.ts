import type { ModalParams } from '@/ui/modals';
import type { PaymentResponse } from './paymentResponse';

/** What "PaySuccess" is opened with for a paid bill. After a restart nobody knows of an issue. */
export const paySuccessParams = (
  { transaction, transactionId, closedAt, posClosed, creditBackEarned }: PaymentResponse,
  issueEncountered?: boolean,
): ModalParams['PaySuccess'] => ({
  type: 'checkout',
  transactionId: transactionId ?? transaction.id,
  closedAt,
  posClosed,
  response: transaction,
  hasPrepaidBonusIncluded: transaction.hasPrepaidBonusIncluded,
  totalSavings: transaction.totalSavings,
  creditBackEarned,
  issueEncountered,
});

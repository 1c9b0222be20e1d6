import { useEffect } from 'react';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { TopUpCreditView } from './TopUpCreditView';

/** The page of the "Pay" modal for a bill that the balance doesn't cover. */
export function TopUpCredit(page: PayPageProps) {
  const { transaction, isActive, closeModal } = page;
  const { ticket, balanceAmountNeeded, balanceAmountAvailable } = transaction;

  const hasLostTicket = isActive && !ticket;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the modal is closed once.
  useEffect(() => {
    if (hasLostTicket) closeModal();
  }, [hasLostTicket]);

  // The view keeps the amounts that it first gets.
  if (!ticket) return null;
  return (
    <TopUpCreditView
      isActive={isActive}
      loading={transaction.loading}
      group={transaction.group}
      billTotal={ticket.billRemaining}
      billDifference={balanceAmountNeeded.subtract(balanceAmountAvailable)}
      paymentMethod={transaction.paymentMethod}
      updatePaymentMethod={transaction.setPaymentMethod}
      goBack={page.goBack}
      goToPage={page.goToPage}
      onOverspend={page.goToNext}
      onTopup={page.replaceWithNext}
    />
  );
}

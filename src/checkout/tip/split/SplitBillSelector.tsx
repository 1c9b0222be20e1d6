import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { PortionPicker } from './PortionPicker';
import { useSplitting } from './useSplitting';

/** The new flow's: it leaves the tip alone. */
export function SplitBillSelector({ transaction }: { transaction: CheckoutTransaction }) {
  const { changePortion } = useSplitting(transaction);
  return <PortionPicker transaction={transaction} onChange={changePortion} disablesLargeShares />;
}

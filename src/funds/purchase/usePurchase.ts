import { useState } from 'react';
import { sessionGuard } from '@/core/session';
import type { CreditOption } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { useMoneyLock } from '../runner/useMoneyLock';
import { type Purchase, purchaseByCard, refreshWallet } from './purchaseByCard';

/** A page's chosen card, and its one purchase: of credit, or of a plan at its price. */
export function usePurchase(
  option: CreditOption | undefined,
  firstCard?: PaymentMethod,
  planPrice?: number,
) {
  const [paymentMethod, setPaymentMethod] = useState(firstCard);
  const lock = useMoneyLock([option?.payAmount, option?.creditAmount, planPrice].join());

  /** With `refreshes` it ends only when the new balance or plan is in the store. */
  const purchase = <Result>(steps: Purchase<Result> & { refreshes?: boolean }) =>
    lock.hold(async (page) => {
      const isCurrent = sessionGuard();
      const result = await purchaseByCard(
        { card: paymentMethod, ...steps },
        setPaymentMethod,
        page,
      );
      if (result !== undefined && steps.refreshes) await refreshWallet();
      return isCurrent() ? result : undefined;
    });

  return { paymentMethod, setPaymentMethod, purchase, lock };
}

import { useSelector } from '@/domain/selectors';
import { PurchaseRestorer } from '@/funds/purchase/PurchaseRestorer';
import { TabErrorAlertListener } from '@/payment/openTab/TabErrorAlertListener';
import { TabStatusTransitionListener } from '@/payment/openTab/TabStatusTransitionListener';
import { CheckoutSessionRestorer } from '@/payment/transaction/restore/CheckoutSessionRestorer';

/** Only a member has payments and tabs, so the start needn't run this code before the sign-in. */
export function PaymentListeners() {
  const isSignedIn = useSelector(({ user }) => Boolean(user.token));
  if (!isSignedIn) return null;
  return (
    <>
      <CheckoutSessionRestorer />
      <PurchaseRestorer />
      <TabErrorAlertListener />
      <TabStatusTransitionListener />
    </>
  );
}

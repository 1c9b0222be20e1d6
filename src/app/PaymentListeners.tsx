import { useEffect } from 'react';
import { useAppStateStore } from '@/core/appState';
import { useNetInfo } from '@/domain/networkMonitor';
import { useSelector } from '@/domain/selectors';
import { attemptLeft } from '@/funds/runner/attempts';
import { TabErrorAlertListener } from '@/payment/openTab/TabErrorAlertListener';
import { TabStatusTransitionListener } from '@/payment/openTab/TabStatusTransitionListener';
import { CheckoutSessionRestorer } from '@/payment/transaction/restore/CheckoutSessionRestorer';
import { Target } from '@/store/target';
import { useModal } from '@/ui/modals/useModal';
import { tellUntoldLater } from './laterCode';

/**
 * Only a member has payments and tabs, so the start needn't run this code before the sign-in. The
 * retired edition only says farewell.
 */
export function PaymentListeners() {
  const isSignedIn = useSelector(({ user }) => Boolean(user.token));
  if (!isSignedIn || Target.current === 'tolvo') return null;
  return (
    <>
      <CheckoutSessionRestorer />
      <UntoldSuccesses />
      <TabErrorAlertListener />
      <TabStatusTransitionListener />
    </>
  );
}

function UntoldSuccesses() {
  const modals = useModal();
  const { status = 'active' } = useAppStateStore();
  const { isInternetReachable } = useNetInfo();
  useEffect(() => {
    if (status === 'active' && isInternetReachable !== false) tellUntoldLater(modals);
  }, [status, isInternetReachable, modals]);
  useEffect(() => attemptLeft.subscribe(() => tellUntoldLater(modals)), [modals]);
  return null;
}

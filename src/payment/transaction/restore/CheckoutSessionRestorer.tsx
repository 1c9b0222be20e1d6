import { useEffect } from 'react';
import { useFeature } from '@/store/features';
import { restoreCheckout } from './restoreCheckout';

/** Takes up a payment that was still running when the app last stopped. */
export function CheckoutSessionRestorer() {
  const { asyncPayments } = useFeature();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at the app's start.
  useEffect(() => {
    if (asyncPayments.active) restoreCheckout();
  }, []);
  return null;
}

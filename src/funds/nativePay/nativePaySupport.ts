import { useEffect, useState } from 'react';
import { now } from '@/core/clock';
import { config } from '@/core/config';
import { useObserved } from '@/core/observable';
import { payments } from '@/platform/services/payments';
import { device } from '@/platform/system/device';
import type { PaymentMethod } from '@/store/records/user';
import { STRIPE_LOADED } from '../cards/stripe';

const maker = device.platformName === 'ios' ? 'Apple' : 'Google';

export const NATIVE_PAY_NAME = `${maker} Pay`;

/** The phone's wallet among the member's cards. It is turned into a saved card before it pays. */
export const nativePayEntry = (isDefault = false): PaymentMethod => ({
  id: -1,
  type: 'Native',
  label: NATIVE_PAY_NAME,
  name: NATIVE_PAY_NAME,
  expiry: '',
  icon: maker,
  isDefault,
  createdAt: now(),
});

export const isTestEnvironment = () => config.GOOGLE_PAY_TEST_ENV !== undefined;

let known = false;
// All share one question: on Android a second one leaves the first without an answer.
let question: Promise<boolean> | undefined;

/** The SDK's answer holds while the app runs. */
export async function checkIsNativePaySupported(): Promise<boolean> {
  if (!STRIPE_LOADED.get()) return false;
  try {
    question ??= payments.isWalletSupported(isTestEnvironment());
    known = await question;
  } catch {
    question = undefined;
  }
  return known;
}

export function useIsNativePaySupported(): boolean {
  const [isSupported, setSupported] = useState(known);
  const isLoaded = useObserved(STRIPE_LOADED);
  useEffect(() => {
    if (isLoaded) checkIsNativePaySupported().then(setSupported);
  }, [isLoaded]);
  return isSupported;
}

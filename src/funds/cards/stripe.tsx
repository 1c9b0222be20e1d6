import type { ReactNode } from 'react';
import { config } from '@/core/config';
import { recordEvent } from '@/core/events/record';
import { observable } from '@/core/observable';
import { useSettings } from '@/domain/storeHooks';
import { payments } from '@/platform/services/payments';
import { store } from '@/store/store';
import { installedEdition } from '@/store/target';

const accounts: Record<string, string> = { AUS: 'AUS', CAN: 'CAN', NZL: 'NZL' };

/** Each country's cards are charged through an account of their own. */
export function getStripeKey(country = store.getState().user.country): string {
  return config[`${accounts[country ?? ''] ?? 'USA'}_STRIPE_PUBLISHABLE_KEY`] ?? '';
}

const settings = (country?: string) => ({
  publishableKey: getStripeKey(country),
  urlScheme: installedEdition().production.scheme,
  merchantIdentifier: installedEdition().merchantId,
});

/** Whether the SDK has been set up. */
export const STRIPE_LOADED = observable(false);

export async function configureStripe(): Promise<void> {
  try {
    await payments.initialise(settings(store.getState().settings.country));
    STRIPE_LOADED.set(true);
    recordEvent('STRIPE-LOADED');
  } catch (error) {
    recordEvent('STRIPE-FAILED-INIT', { msg: String(error) });
  }
}

export function StripeProvider({ children }: { children?: ReactNode }) {
  const { country } = useSettings();
  return <payments.Provider {...settings(country)}>{children}</payments.Provider>;
}

import { renderHook } from '@/core/hooks/renderHook';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { selectLocation } from '@/domain/selectors';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { searchTickets } from '@/payment/bill/ticketSearch';
import type { CheckoutConfig } from '@/payment/transaction/checkoutConfig';
import { useTransaction } from '@/payment/transaction/useTransaction';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { finish } from '../inProcess';
import { inApp, run, signInAs } from '../memberInProcess';

export const LUCIA = 10_001;
/** $50.00 are open at Osteria Lucia. */
export const BILL = 1_000_101;

/** Ana, with some things of her own, on a phone that remembers no payment. */
export async function signInToPay(backend: BackendControl, own: object = {}) {
  permanentMMKVInstance.clearAll();
  await backend.change({ members: { ana: own } });
  await signInAs(backend, 'ana');
  await finish(fetchAllCreditCards());
}

export async function openCheckout(locationId: number, own: CheckoutConfig = {}) {
  await run(() => prefetchLocationRedemptionConfig(locationId));
  const groupSlug = selectLocation(store.getState(), locationId)?.getGroup()?.slug;
  const config = { locationId, groupSlug, paymentMethodId: 1010, ...own };
  return renderHook(useTransaction, config, inApp);
}

export async function findBill(location_id: number, ticket_id: number) {
  const { signal } = new AbortController();
  return (await searchTickets({ location_id, ticket_id }, { isAsync: false, signal }))[0];
}

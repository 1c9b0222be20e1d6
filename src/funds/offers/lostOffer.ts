import { isUnanswered } from '@/core/api/errors';
import type { Offer } from '@/store/records/wallet';
import { store } from '@/store/store';
import { refreshWallet } from '../purchase/purchaseByCard';

/** Codes whose claim got no answer. */
const unclear = new Set<string>();

/**
 * The offer of a claim whose answer was lost on its way, also when the server refuses the next try
 * because the first one has worked.
 */
export async function findClaimedOffer(code: string, failure: unknown): Promise<Offer | undefined> {
  const key = code.toLowerCase();
  if (isUnanswered(failure)) unclear.add(key);
  if (!unclear.has(key)) return undefined;
  await refreshWallet();
  const { offers } = store.getState().wallet;
  const offer = offers.find((one) => one.claimId && one.code.toLowerCase() === key);
  if (offer) unclear.delete(key);
  return offer;
}

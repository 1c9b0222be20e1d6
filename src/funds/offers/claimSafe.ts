import { SavoraError } from '@/core/api/errors';
import { requestClaimOffer } from '@/domain/wallet/claimOffer';
import type { Offer } from '@/store/records/wallet';
import { findClaimedOffer } from './lostOffer';
import { refreshRewards } from './rewardsQuery';

/** Claims an offer for a caller that shows the result itself. Never fails. */
export async function claimSafe(code: string): Promise<[null, Offer] | [SavoraError, null]> {
  try {
    return [null, await requestClaimOffer(code)];
  } catch (failure) {
    const lost = await findClaimedOffer(code, failure);
    return lost ? [null, lost] : [SavoraError.fromUnknown(failure), null];
  } finally {
    // After a refusal too: it mostly means that our list is out of date.
    refreshRewards();
  }
}

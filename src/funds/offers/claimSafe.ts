import { SavoraError } from '@/core/api/errors';
import { memberWipe } from '@/core/session';
import { requestClaimOffer } from '@/domain/wallet/claimOffer';
import type { Offer } from '@/store/records/wallet';
import { findClaimedOffer } from './lostOffer';
import { refreshRewards } from './rewardsQuery';

type Claimed = [null, Offer] | [SavoraError, null];

/** A second claim beside the first would be told that the offer is claimed already. */
const underWay = new Map<string, Promise<Claimed>>();
memberWipe.on(() => underWay.clear());

/** Claims an offer for a caller that shows the result itself. Never fails. */
export function claimSafe(code: string): Promise<Claimed> {
  const key = code.toLowerCase();
  const running = underWay.get(key);
  if (running) return running;
  const claim = sendClaim(code).finally(() => {
    if (underWay.get(key) === claim) underWay.delete(key);
  });
  underWay.set(key, claim);
  return claim;
}

async function sendClaim(code: string): Promise<Claimed> {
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

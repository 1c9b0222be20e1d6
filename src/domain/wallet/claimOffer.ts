import { noConnectionError, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import { entryOf, recordOf } from '@/core/wire';
import type { Offer } from '@/store/records/wallet';
import { transformOffer } from './transformOffer';
import type { ClaimOfferReply } from './walletRecords';

/** Claims an offer for the member. Fails with words for them. */
export async function requestClaimOffer(id: number | string): Promise<Offer> {
  try {
    const path = '/api/v5/offers/claim_offer';
    const { data } = await SavoraAPI().post<ClaimOfferReply>(path, undefined, { params: { id } });
    // An empty or broken reply tells no outcome: the offer may well be claimed.
    if (recordOf(data)?.status === undefined) throw noConnectionError();
    validateClaimOfferResponse(data);
    const offer = entryOf(data.offer, transformOffer);
    if (!offer) throw new SavoraError('Unknown Error Occurred');
    return offer;
  } catch (failure) {
    throw SavoraError.fromUnknown(failure);
  }
}

type Verdict = Pick<ClaimOfferReply, 'status' | 'error' | 'claimed' | 'used'>;

/** Throws when the reply is a refusal, which can come with the HTTP status 200. */
export function validateClaimOfferResponse({ status, error, claimed, used }: Verdict): void {
  const contact = `Please contact ${config.SUPPORT_EMAIL} if you feel this is an error`;
  if (status !== 200) throw new SavoraError(`${contact}.`, "This offer can't be claimed");
  if (!error) return;
  throw new SavoraError(
    `This offer ${reasonOf(claimed, used)}. ${contact}`,
    `Offer already ${used ? 'used' : 'claimed'}`,
  );
}

function reasonOf(claimed: Verdict['claimed'], used: Verdict['used']): string {
  if (claimed && used) return 'has already been claimed and used';
  if (claimed) return 'has already been claimed';
  return used ? 'has already been used' : 'cannot be claimed';
}

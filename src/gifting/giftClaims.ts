import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { recordEvent } from '@/core/events/record';
import { entryOf } from '@/core/wire';
import { validateClaimOfferResponse } from '@/domain/wallet/claimOffer';
import { transformOffer } from '@/domain/wallet/transformOffer';
import type { ClaimOfferReply } from '@/domain/wallet/walletRecords';
import { findClaimedOffer } from '@/funds/offers/lostOffer';
import type { Offer } from '@/store/records/wallet';
import { claimSurely, findClaimedGift } from './lostClaim';
import { type ClaimedGiftRecord, type RedeemedGift, transformApiGift } from './redeemedGift';

/** POST /api/v5/claim_gift. Each kind of gift looks for the code under a name of its own. */
export type ClaimGiftBody = {
  code: string;
  redemption_code: string;
  savora_cash_gift: { code: string };
};

/** POST /api/v6/universal_claim */
export type UniversalClaimReply = {
  offer?: ClaimOfferReply | null;
  gift?: ClaimedGiftRecord | null;
};

export type UniversalClaimResult =
  { type: 'offer'; data: Offer } | { type: 'gift'; data: RedeemedGift };

function readGift(record: ClaimedGiftRecord | null | undefined, code: string) {
  const gift = entryOf(record, (claimed) => transformApiGift(claimed, code));
  if (gift?.groupName)
    recordEvent('claim_gift_success', { project: gift.groupName, amount: gift.amount.value });
  return gift;
}

/** The member waits for two tries, and can't leave the onboarding meanwhile. */
const options = { limit: 20_000 };

/** Nobody knows what has become of a claim whose reply can't be read. */
const unreadable = (message: string) => new SavoraError(message, undefined, 'server_error');

export async function redeemGift(code: string): Promise<RedeemedGift> {
  async function claim() {
    const body: ClaimGiftBody = { code, redemption_code: code, savora_cash_gift: { code } };
    const path = '/api/v5/claim_gift';
    const { data } = await SavoraAPI().post<ClaimedGiftRecord | null>(path, body, options);
    const gift = readGift(data, code);
    if (!gift) throw unreadable('We could not find a gift with this code');
    return gift;
  }
  try {
    return await claimSurely(code, claim, (failure) => findClaimedGift(code, failure));
  } catch (failure) {
    recordEvent('claim_gift_invalid_redemption');
    throw SavoraError.fromUnknown(failure, 'Sorry, something went wrong try another time.');
  }
}

/** Claims a code of which the member needn't know whether it is a gift's or an offer's. */
export async function universalClaim(code: string): Promise<UniversalClaimResult> {
  async function claim(): Promise<UniversalClaimResult> {
    const path = '/api/v6/universal_claim';
    const { data } = await SavoraAPI().post<UniversalClaimReply | null>(path, { code }, options);
    if (data?.offer) validateClaimOfferResponse(data.offer);
    const offer = entryOf(data?.offer?.offer, transformOffer);
    if (offer) return { type: 'offer', data: offer };
    const gift = readGift(data?.gift, code);
    if (gift) return { type: 'gift', data: gift };
    throw unreadable('Invalid response: neither offer nor gift was returned from the server');
  }
  async function findLost(failure: unknown): Promise<UniversalClaimResult | undefined> {
    const offer = await findClaimedOffer(code, failure);
    if (offer) return { type: 'offer', data: offer };
    const gift = await findClaimedGift(code, failure);
    return gift && { type: 'gift', data: gift };
  }
  return claimSurely(code, claim, findLost).catch((failure) => {
    throw SavoraError.fromUnknown(failure);
  });
}

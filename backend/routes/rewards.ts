import type { Hono } from 'hono';
import type { ClaimOfferReply } from '@/domain/wallet/walletRecords';
import type { RewardsReply } from '@/funds/offers/rewardsQuery';
import type { Member } from '../data/members';
import { createOffers } from '../data/offers';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

const DAY = 86_400_000;

/** By its code or id. Nothing: there is no such offer for this member. */
export function claimOffer(
  backend: Backend,
  member: Member,
  asked = '',
): ClaimOfferReply | undefined {
  const time = backend.now();
  const known = [...member.offers, createOffers(backend.restaurants, time).byCode];
  const offer = known.find(({ id, code }) => [code, String(id)].includes(asked.toUpperCase()));
  if (!offer) return undefined;

  const earlier = offer.claim_details;
  const claim_details = earlier ?? {
    balance: offer.amount,
    offer_claim_id: offer.id + 10_000,
    status: 'active',
    expires_at: new Date(time + 14 * DAY).toISOString(),
    notify_count: 1,
    valid_from: new Date(time).toISOString(),
  };
  const claimed = { ...offer, claim_details };
  member.offers[known.indexOf(offer)] = claimed;
  const used = earlier?.status === 'used';
  return { status: 200, error: Boolean(earlier), claimed: true, used, offer: claimed };
}

/** Offers to claim, challenges and credit back. */
export function addRewardRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/rewards',
    forMember(backend, (c, { challenges, offers, creditBack, flags, user }) =>
      c.json({
        active_rewards: challenges.filter(({ completed_at }) => !completed_at),
        completed_rewards: challenges.filter(({ completed_at }) => completed_at),
        available_offers: offers.filter((offer) => !offer.claim_details),
        balance: creditBack.balance,
        credit_back_claim_id: offers.find(({ type }) => type === 'earned_bonus')?.claim_details
          ?.offer_claim_id,
        pn_offer_eligible: flags.enable_notification_incentive ? !user.device_tokens?.length : null,
      } satisfies RewardsReply),
    ),
  );

  app.post(
    '/api/v5/offers/claim_offer',
    forMember(backend, (c, member) => {
      const reply = claimOffer(backend, member, c.req.query('id'));
      return reply
        ? c.json(reply)
        : refuse(c, 404, ['Offer not found', 'This offer has ended.', 'offer_not_found']);
    }),
  );

  app.get(
    '/api/v5/current_user/credit_back',
    forMember(backend, (c, { creditBack }) => c.json(creditBack)),
  );
}

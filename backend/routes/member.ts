import type { Hono } from 'hono';
import type {
  ClaimOfferReply,
  HeartbeatResponse,
  OfferRecord,
} from '@/domain/wallet/walletRecords';
import type { RewardsReply } from '@/funds/offers/rewardsQuery';
import { toFeatures } from '../data/members';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

const DAY = 86_400_000;

/** What belongs to the signed-in member. */
export function addMemberRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/heartbeat',
    forMember(backend, (c, { wallet, flags, offers }) =>
      c.json({
        ...wallet,
        app_settings: backend.state.settings,
        features: toFeatures(flags),
        active_offers: offers.filter((offer) => offer.claim_details),
      } satisfies HeartbeatResponse),
    ),
  );

  app.post(
    '/api/v5/current_user/events',
    forMember(backend, (c) => c.json({})),
  );

  app.get(
    '/api/v5/current_user',
    forMember(backend, (c, { user: { device_tokens, ...user } }) =>
      c.json({
        user: c.req.query('include_devices') === 'true' ? { ...user, device_tokens } : user,
      }),
    ),
  );

  app.get(
    '/api/v5/current_user/home',
    forMember(backend, (c) => c.json(backend.state.home)),
  );

  app.get(
    '/api/v5/current_user/rewards',
    forMember(backend, (c, { challenges, offers, creditBack }) =>
      c.json({
        active_rewards: challenges,
        available_offers: offers.filter((offer) => !offer.claim_details),
        balance: creditBack.balance,
      } satisfies RewardsReply),
    ),
  );

  app.post(
    '/api/v5/offers/claim_offer',
    forMember(backend, (c, { offers }) => {
      const asked = c.req.query('id')?.toUpperCase();
      const index = offers.findIndex(({ id, code }) => [code, String(id)].includes(asked ?? ''));
      const offer = offers[index];
      if (!offer)
        return refuse(c, 404, ['Offer not found', 'This offer has ended.', 'offer_not_found']);
      const reply: ClaimOfferReply = {
        status: 200,
        error: Boolean(offer.claim_details),
        claimed: true,
        used: offer.claim_details?.status === 'used',
        offer: offer.claim_details ? offer : claim(offer, backend.now()),
      };
      offers[index] = reply.offer ?? offer;
      return c.json(reply);
    }),
  );
}

const claim = (offer: OfferRecord, time: number): OfferRecord => ({
  ...offer,
  claim_details: {
    balance: offer.amount,
    offer_claim_id: offer.id + 10_000,
    status: 'active',
    expires_at: new Date(time + 14 * DAY).toISOString(),
    notify_count: 1,
    valid_from: new Date(time).toISOString(),
  },
});

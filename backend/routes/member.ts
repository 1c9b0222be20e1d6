import type { Hono } from 'hono';
import type { HeartbeatResponse } from '@/domain/wallet/walletRecords';
import { toFeatures } from '../data/members';
import type { Backend } from '../state';
import { forMember } from './replies';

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
    '/api/v5/newsfeed_tiles',
    forMember(backend, (c) => c.json(backend.state.newsTiles)),
  );
}

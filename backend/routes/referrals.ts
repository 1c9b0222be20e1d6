import type { Hono } from 'hono';
import type { ReferralsReply } from '@/gifting/referrals/referralsQuery';
import type { RestaurantReferral } from '@/gifting/referrals/restaurantReferral';
import { cents, dollars } from '../books/ledger';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** The friends whom the member has invited, and the restaurants that they recommend. */
export function addReferralRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/referrals',
    forMember(backend, (c, { referrals, user }) => {
      const pending = referrals.filter(({ status }) => status !== 'completed');
      const completed = referrals.filter(({ status }) => status === 'completed');
      const bonuses = completed.map(({ bonus_earned }) => cents(bonus_earned?.replace('$', '')));
      return c.json({
        referral_url: `https://savora.example/join/${user.referral_code}`,
        earned: dollars(bonuses.reduce((sum, bonus) => sum + bonus, 0)),
        pending_count: pending.length,
        completed_count: completed.length,
        pending_referrals: pending,
        completed_referrals: completed,
      } satisfies ReferralsReply);
    }),
  );

  app.post(
    '/api/v5/current_user/remind_user',
    forMember(backend, (c, { referrals }) => {
      const friend = referrals.find(({ id }) => String(id) === c.req.query('referral_id'));
      if (!friend) return refuse(c, 404, ['Not found', 'There is no such referral.', 'not_found']);
      friend.last_reminded_at = new Date(backend.now()).toISOString();
      return c.json({});
    }),
  );

  // Nobody follows it up: the list of requests shows what was sent.
  app.post(
    '/api/v5/brands/refer',
    forMember(backend, async (c) => {
      const { restaurant_name } = await c.req.json<RestaurantReferral>();
      if (restaurant_name?.trim()) return c.json({});
      return refuse(c, 422, ['Uh Oh', 'Please tell us the restaurant’s name.', 'param_name']);
    }),
  );
}

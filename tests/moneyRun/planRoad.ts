import { levels, planAt } from '../../backend/data/plans';
import type { Road } from './road';

/** Joining the plan, or moving it to another level. Both levels are charged at once. */
export const planRoad: Road = {
  sends: ['/api/v5/current_user/subscription', '/api/v5/current_user/subscriptions'],
  asks: /heartbeat$/,
  tells: /heartbeat$/,
  noun: 'purchase',

  plan(random, backend, { wallet }) {
    // Often straight on from the errand before, whose attempt may still be unsettled.
    if (random.chance(0.4) && wallet.subscription?.subscription_level_id === levels.yearly.id)
      wallet.subscription = planAt(levels.free, backend.now());
    const own = wallet.subscription?.subscription_level_id;
    const { id } = own === levels.plus.id ? levels.yearly : levels.plus;
    return {
      showsItself: true,
      name: own === levels.free.id ? 'joining the plan' : 'another level',
      open: async (app) => (await import('./planPage')).openPlanPage(app, id, random),
    };
  },
};

import type { Hono } from 'hono';
import type { CashOffersReply } from '@/domain/cashCache';
import { levelsOnSale } from '../data/plans';
import type { Backend } from '../state';

/** What is on sale: plans and prepaid credit. */
export function addCashRoutes(app: Hono, backend: Backend) {
  app.get('/api/v5/subscription_levels', (c) => c.json(levelsOnSale));

  app.get('/api/v5/savora_cash/offers', (c) => {
    const { visibility = 'default', ids, code } = c.req.query();
    const asked = ids?.split(',').map(Number);
    const offers = backend.state.cashOffers.filter((offer) => {
      if (asked) return asked.includes(offer.gco_id);
      return code ? offer.code === code : offer.visibility === visibility;
    });
    return c.json({ offers } satisfies CashOffersReply);
  });
}

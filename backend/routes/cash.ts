import type { Hono } from 'hono';
import type { CashOffersReply } from '@/domain/wallet/cashCache';
import type { PurchasePageReply } from '@/funds/cash/purchasePage';
import { levelsOnSale } from '../data/plans';
import type { Backend } from '../state';
import { refuse } from './replies';

/** What is on sale: plans and prepaid credit. */
export function addCashRoutes(app: Hono, backend: Backend) {
  app.get('/api/v5/subscription_levels', (c) => c.json(levelsOnSale));

  app.get('/api/v5/savora_cash/promotions', (c) => c.json(backend.state.cashPromotions));

  app.get('/api/v5/savora_cash/offers', (c) => {
    const { visibility = 'default', ids, code } = c.req.query();
    const asked = ids?.split(',').map(Number);
    const offers = backend.state.cashOffers.filter((offer) => {
      if (asked) return asked.includes(offer.gco_id);
      return code ? offer.code === code : offer.visibility === visibility;
    });
    return c.json({ offers } satisfies CashOffersReply);
  });

  app.get('/api/v5/gcos/:slug/', (c) => {
    const { brands, groups } = backend.restaurants;
    const slug = c.req.param('slug');
    const brand = brands.find((one) => one.slug === slug);
    const group = groups.find(
      ({ id, group_slug }) => group_slug === slug || id === brand?.group_id,
    );
    if (!group)
      return refuse(c, 404, ['Not found', 'This restaurant is no longer with us.', 'not_found']);
    const { ids, code } = c.req.query();
    const asked = ids?.split(',').map(Number);
    const gcos = (group.gcos ?? []).filter(({ gco_id, display }) => {
      if (ids) return asked?.includes(gco_id);
      return code ? code === 'FEAST' && !display : display && !group.sold_out;
    });
    return c.json({
      account: group.group_slug,
      brand_slug: brand?.slug,
      gcos,
    } satisfies PurchasePageReply);
  });
}

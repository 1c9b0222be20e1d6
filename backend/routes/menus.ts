import type { Context, Hono } from 'hono';
import type { LocationMenusReply, MenuHighlightsReply } from '@/restaurant/menu/locationMenu';
import { placeOf } from '../books/register';
import { highlightsAt, menusAt, searchMenus } from '../data/menus/locationMenus';
import type { Backend } from '../state';
import { forMember } from './replies';

/** The menus to read at a restaurant's page. Those to order from are in `orderMenus.ts`. */
export function addMenuRoutes(app: Hono, backend: Backend) {
  const placeIn = (c: Context) => placeOf(backend, c.req.param('id'));

  app.get(
    '/api/v6/app/locations/:id/menus',
    forMember(backend, (c) => c.json({ menus: menusAt(placeIn(c)) } satisfies LocationMenusReply)),
  );

  app.get(
    '/api/v6/app/locations/:id/menus/search',
    forMember(backend, (c) => {
      const menus = searchMenus(menusAt(placeIn(c)), c.req.query('query') ?? '');
      return c.json({ menus } satisfies LocationMenusReply);
    }),
  );

  app.get(
    '/api/v6/app/locations/:id/menus/highlights',
    forMember(backend, (c) =>
      c.json({ items: highlightsAt(placeIn(c)) } satisfies MenuHighlightsReply),
    ),
  );
}

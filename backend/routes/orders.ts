import type { Hono } from 'hono';
import type { Backend } from '../state';
import { forMember } from './replies';

/** What the member has ordered, opened and earned. */
export function addOrderRoutes(app: Hono, backend: Backend) {
  app.get(
    '/api/v5/current_user/credit_back',
    forMember(backend, (c, { creditBack }) => c.json(creditBack)),
  );

  app.get(
    '/api/v5/newsfeed_tiles',
    forMember(backend, (c) => c.json(backend.state.newsTiles)),
  );
}

import type { Hono } from 'hono';
import type { Backend } from '../state';
import { forMember } from './replies';

/** Where the member's push messages go, and what becomes of them. */
export function addPushRoutes(app: Hono, backend: Backend) {
  app.post(
    '/api/v2/device_tokens.json',
    forMember(backend, async (c, { user }) => {
      const { device_token } = await c.req.json<{ device_token: { token: string } }>();
      user.device_tokens = [...new Set([...(user.device_tokens ?? []), device_token.token])];
      return c.json({});
    }),
  );

  app.patch(
    '/api/v5/current_user/queued_push_notifications',
    forMember(backend, (c) => c.json({})),
  );
}

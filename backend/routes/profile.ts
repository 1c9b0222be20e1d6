import type { Hono } from 'hono';
import type { ProfileChanges } from '@/domain/member/profile';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** "gluten_free" is "Gluten free". */
const nameOf = (slug: string) => slug.charAt(0).toUpperCase() + slug.slice(1).replaceAll('_', ' ');

/** What members change of their own record. */
export function addProfileRoutes(app: Hono, backend: Backend) {
  app.patch(
    '/api/v5/current_user',
    forMember(backend, async (c, { user }) => {
      const { user: changes } = await c.req.json<{ user: ProfileChanges }>();
      const { country, birthday, dietary_restrictions: slugs, ...others } = changes;
      if (slugs) user.dietary_restrictions = slugs.map((slug) => ({ name: nameOf(slug), slug }));
      if (country) user.location = { country };
      // A birthday stays as it was first told.
      user.birthday ||= birthday || null;
      return c.json({ user: Object.assign(user, others) });
    }),
  );

  app.get(
    '/api/v5/current_user/confirm_email/:token{.+}',
    forMember(backend, (c, { user }) => {
      if (c.req.param('token') !== user.token?.replace('token', 'confirm'))
        return refuse(c, 422, ['Expired', 'This link has expired.', 'expired_token']);
      user.email_verified_at = new Date(backend.now()).toISOString();
      return c.json({});
    }),
  );

  app.post(
    '/api/v5/current_user/resend_confirmation_token',
    forMember(backend, (c) => c.json({})),
  );

  app.post(
    '/api/v3/current_user/profile_picture.json',
    forMember(backend, async (c, { user }) => {
      const { profile_picture_url } = await c.req.json<{ profile_picture_url: string }>();
      const [, path] = profile_picture_url.split('/image/upload/');
      if (path) user.profile_picture = { path };
      return c.json({});
    }),
  );

  // The answer is the same for every address: it tells nobody who has an account.
  app.post('/api/v1/users/forgot_password.json', (c) => c.json({}));
}

import type { Hono } from 'hono';
import type { EnterprisesReply } from '@/ui/enterprises/enterpriseRecord';
import type { Backend } from '../state';

/** What the app asks about itself, before anybody has signed in too. */
export function addAppRoutes(app: Hono, backend: Backend) {
  app.get('/health', (c) => c.body(null, 204));

  app.get('/api/v5/enterprises', (c) =>
    c.json({ enterprises: backend.state.enterprises } satisfies EnterprisesReply),
  );

  app.get('/api/v4/app_settings', (c) => {
    const { cache_invalid_before: _, ...settings } = backend.state.settings;
    return c.json(settings);
  });

  app.get('/api/v6/app/app_loading_screens', (c) =>
    c.json({ app_loading_screens: backend.state.loadingScreens }),
  );

  // Kept with all other requests: see the control's list of events.
  app.post('/api/v5/events', (c) => c.json({}));
}

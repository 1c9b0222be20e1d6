import type { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { ResyReply } from '@/restaurant/reservations/providers/ResyProvider';
import { servedAt } from '../data/menus/locationMenus';
import { freeTimes } from '../data/reservations';
import type { Backend } from '../state';
import { found } from './replies';

const titles: Record<string, string> = {
  resy: 'Resy',
  tock: 'Tock',
  tablz: 'Tablz',
  opentable: 'OpenTable',
  sevenrooms: 'SevenRooms',
  checkout: 'The booking partner',
  counter: 'The chef’s counter',
  priority: 'Priority tables',
  restaurant: 'The restaurant’s own site',
};

/** A page that stands in for somebody else's. */
const page = (title: string, content: unknown) => html`<!doctype html>
  <html lang="en">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${raw(look)}</style>
    <main>
      <small>${title} · a local stand-in</small>
      ${content}
    </main>
  </html>`;

/** In place of the outside booking services, small pages that show what the app has told them. */
export function addOutsideServiceRoutes(app: Hono, backend: Backend) {
  const placeOf = (id: string | undefined) => found(backend.restaurants.places.get(Number(id)));

  app.get('/outside/resy/4/find', (c) => {
    if (!c.req.header('Authorization')?.startsWith('api_key=')) return c.json({}, 401);
    const { venue_id, day, party_size } = c.req.query();
    const times = freeTimes(placeOf(venue_id), `${day}T19:00`, Number(party_size), backend.now());
    const slots = times.map((time) => ({
      date: { start: time.toFormat('yyyy-MM-dd HH:mm:ss') },
      config: { type: 'Dining Room', token: `table/${venue_id}/${time.toFormat('HHmm')}` },
    }));
    return c.json({ results: { venues: [{ slots }] } } satisfies ResyReply);
  });

  app.get('/outside/menu/', (c) => {
    const { venueId, menu } = c.req.query();
    const place = placeOf(venueId);
    const listed = servedAt(place).filter(({ title }) => !menu || title === menu);
    const menus = listed.map(
      ({ title, categories = [] }) => html`<h2>${title}</h2>
        ${categories.map(
          ({ title, items = [] }) => html`<h3>${title}</h3>
            ${items.map(({ title, price }) => html`<p>${title} <small>${price}</small></p>`)}`,
        )}`,
    );
    return c.html(page('The restaurant’s own site', html`<h1>${place.record.name}</h1>${menus}`));
  });

  app.get('/outside/:service/*', (c) => {
    const service = c.req.param('service');
    const { venueId, rid, covers, datetime, token } = c.req.query();
    const facts = [
      covers && `Party of ${covers}`,
      datetime && `On ${datetime.slice(0, 10)}`,
      ...(token ? guestOf(token) : []),
    ];
    return c.html(
      page(
        found(titles[service]),
        html`<h1>A table at ${placeOf(venueId ?? rid).record.name}</h1>
          ${facts.map((fact) => fact && html`<p>${fact}</p>`)}
          ${service === 'sevenrooms' ? raw(signInWidget) : ''}
          <button onclick="window.close(); parent.postMessage('window.close', '*')">Finish booking</button>`,
      ),
    );
  });
}

const guestOf = (token: string): unknown[] =>
  Object.values(JSON.parse(Buffer.from(token.replaceAll('~', '='), 'base64').toString()));

const look = `
  body { margin: 0; font: 16px/1.4 system-ui, sans-serif; color: #242e36; background: #faf7f2 }
  main { max-width: 420px; margin: auto; padding: 32px 20px }
  small { color: #64636a }
  h1 { margin: 6px 0 20px; font-size: 24px; line-height: 1.2 }
  p { margin: 6px 0 }
  button { display: block; width: 100%; margin-top: 14px; padding: 14px; font: inherit;
    border: 0; border-radius: 10px; color: white; background: #242e36 }
  #dining-widget-app button { color: inherit; background: #e9e3d9 }
`;

/** Tables, then a sign-in screen, then the guest's form. "Back" goes one step. */
const signInWidget = `
  <div id="dining-widget-app"></div>
  <script>
    const back = (step) => '<button aria-label="Back" onclick="show(' + step + ')">‹</button>';
    const steps = [
      '<button onclick="show(1)">7:00 PM</button>',
      back(0) + '<button>Sign in</button><button onclick="show(2)">Continue as guest</button>',
      back(1) + '<p>Your details, as a guest</p>',
    ];
    const show = (step) => (document.getElementById('dining-widget-app').innerHTML = steps[step]);
    show(0);
  </script>
`;

import { gzipSync } from 'node:zlib';
import type { Hono } from 'hono';
import type { CatalogReply, CheckoutHelpReply } from '@/domain/catalog/catalogRecords';
import type { Restaurants } from '../data/city';
import { createGuides, detailsOf } from '../data/details';
import { openNow } from '../data/hours';
import type { Backend } from '../state';
import { refuse } from './replies';

type Text = { plain: string; zipped?: Buffer };

// The catalog's text is made once for each set of countries: for a large city that takes a while.
const texts = new WeakMap<Restaurants, Map<string, Text>>();

function catalogText(restaurants: Restaurants, countries: string[]): Text {
  const made = texts.get(restaurants) ?? new Map<string, Text>();
  texts.set(restaurants, made);
  const key = [...new Set(countries)].sort().join();
  const text = made.get(key) ?? {
    plain: JSON.stringify(
      partOf(restaurants, ({ address }) => countries.includes(address.country_code ?? '')),
    ),
  };
  made.set(key, text);
  return text;
}

/** The app always asks for the US too, but Australia and New Zealand each have a network of their own. */
function networkOf(countries: string[]): string[] {
  const apart = countries.filter((country) => country === 'AUS' || country === 'NZL');
  return apart.length > 0 ? apart : countries;
}

function partOf(
  { tags, groups, brands, locations }: Restaurants,
  isAsked: (location: CatalogReply['locations'][number]) => boolean,
): CatalogReply {
  const asked = locations.filter(isAsked);
  const slugs = new Set(asked.map((location) => location.brand_slug));
  return {
    tags,
    groups: groups.filter((group) => group.brand_slugs.some((slug) => slugs.has(slug))),
    brands: brands.filter(({ slug }) => slugs.has(slug)),
    locations: asked,
  };
}

export function addCatalogRoutes(app: Hono, { restaurants, now }: Backend) {
  const guides = createGuides(restaurants);

  app.get('/api/v6/app/locations', (c) => {
    const ids = c.req.query('ids')?.split(',').map(Number);
    if (ids) return c.json(partOf(restaurants, ({ id }) => ids.includes(id)));
    const text = catalogText(restaurants, networkOf(c.req.queries('cc') ?? ['US']));
    c.header('Content-Type', 'application/json');
    if (!c.req.header('Accept-Encoding')?.includes('gzip')) return c.body(text.plain);
    text.zipped ??= gzipSync(text.plain, { level: 3 });
    c.header('Content-Encoding', 'gzip');
    return c.body(new Uint8Array(text.zipped));
  });

  app.get('/api/v6/app/locations/:id', (c) => {
    const place = restaurants.places.get(Number(c.req.param('id')));
    return place
      ? c.json(detailsOf(place, now(), new URL(c.req.url).origin))
      : refuse(c, 404, ['Not found', 'This restaurant is no longer with us.', 'not_found']);
  });

  app.get('/api/v5/locations/open-now', (c) => c.json(openNow(restaurants.places.values(), now())));

  app.get('/api/v6/app/marketing_guides', (c) => {
    const place = restaurants.places.get(Number(c.req.query('location_id')));
    const listed = guides.filter(({ brands }) => !place || brands.includes(place.brand.slug));
    return c.json({ guides: listed, count: listed.length, page: 1, limit: 20 });
  });

  app.get('/api/v6/app/marketing_guides/:id', (c) => {
    const guide = guides.find(({ id }) => id === Number(c.req.param('id')));
    return guide
      ? c.json({ guide })
      : refuse(c, 404, ['Not found', 'This guide is no longer with us.', 'not_found']);
  });

  app.get('/api/v5/checkout_help', (c) => c.json(checkoutHelp(new URL(c.req.url).origin)));
}

const checkoutHelp = (backend: string): CheckoutHelpReply => ({
  pos_helps: (['top', 'middle', 'bottom'] as const).map((place, index) => ({
    id: index + 1,
    text: `Look at the ${place} of your bill. The number after *CHECK* is the one we need.`,
    image: `${backend}/cdn/local/image/upload/receipt/${place}.png`,
    image_text: `The number stands at the ${place}`,
    header_text: 'Where is my check number?',
    button_action: index < 2 ? 'My bill looks different' : 'Ask your server',
    terminal_type: ['counter', 'handheld', 'table'][index] ?? '',
    pos_provider_id: index + 1,
  })),
});

import type { Hono } from 'hono';
import type { OpenByDayPartReply } from '@/explore/query/openLocations';
import type { RecommendationsReply } from '@/explore/query/recommendations';
import type { SimilarLocationsReply } from '@/home/discovery/useSimilarLocations';
import type { FavoritesReply } from '@/home/feed/favorites';
import { placeOf } from '../books/register';
import { cuisines } from '../data/cuisines';
import { openFor } from '../data/hours';
import { search } from '../data/search';
import type { Backend } from '../state';
import { forMember, refuse } from './replies';

/** How members find restaurants, and which ones they keep. */
export function addExploreRoutes(app: Hono, backend: Backend) {
  const { places, locations, brands } = backend.restaurants;

  app.get('/api/v6/app/search', (c) =>
    c.json(search(backend.restaurants, c.req.query('query') ?? '', c.req.query('bbox'))),
  );

  app.get('/api/v5/locations/open-by-day-part', (c) => {
    const { day_part = '', day_of_week } = c.req.query();
    return c.json({
      location_ids: openFor(places.values(), day_part, day_of_week),
    } satisfies OpenByDayPartReply);
  });

  app.get(
    '/api/v5/current_user/recommendations',
    forMember(backend, (c, { user }) => {
      const best = locations.filter(
        ({ address, rating }) =>
          address.country_code === user.location.country && (rating ?? 0) >= 4.6,
      );
      return c.json({
        project_locations: best.slice(0, 30).map(({ id }) => id),
      } satisfies RecommendationsReply);
    }),
  );

  // Similar is a brand whose kitchen shares a tag with the location's.
  app.get(
    '/api/v5/current_user/recommendations/locations/:id',
    forMember(backend, (c) => {
      const own = placeOf(backend, c.req.param('id'));
      const { tags } = cuisines[own.cuisine];
      const slugs = [...places.values()]
        .filter(({ cuisine }) => cuisines[cuisine].tags.some((tag) => tags.includes(tag)))
        .map(({ brand }) => brand.slug)
        .filter((slug) => slug !== own.brand.slug);
      return c.json({ brands: [...new Set(slugs)].slice(0, 25) } satisfies SimilarLocationsReply);
    }),
  );

  app.get(
    '/api/v5/current_user/brands/favorites/',
    forMember(backend, (c, { favorites }) =>
      c.json({ favorite_brands: favorites } satisfies FavoritesReply),
    ),
  );

  app.patch(
    '/api/v5/current_user/brands/favorites/:slug',
    forMember(backend, (c, member) => {
      const brand = brands.find(({ slug }) => slug === c.req.param('slug'));
      if (!brand)
        return refuse(c, 404, ['Not found', 'This restaurant is no longer with us.', 'not_found']);
      if (c.req.query('favorite') !== 'true')
        member.favorites = member.favorites.filter((slug) => slug !== brand.slug);
      else if (!member.favorites.includes(brand.slug)) member.favorites.push(brand.slug);
      return c.json({ favorite_brands: member.favorites } satisfies FavoritesReply);
    }),
  );
}

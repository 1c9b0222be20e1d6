import type { Hono } from 'hono';
import type { ReviewsReply } from '@/restaurant/blocks/reviews/reviewsQuery';
import { reviewsOf } from '../data/reviews';
import type { Backend } from '../state';

const PAGE_SIZE = 4;

export function addReviewRoutes(app: Hono, { restaurants, now }: Backend) {
  app.get('/api/v6/app/locations/:id/reviews', (c) => {
    const place = restaurants.places.get(Number(c.req.param('id')));
    const all = place ? reviewsOf(place, now()) : [];
    const page = Number(c.req.query('page')) || 1;
    const end = page * PAGE_SIZE;
    return c.json<ReviewsReply>({
      reviews: all.slice(end - PAGE_SIZE, end),
      next: end < all.length ? page + 1 : null,
    });
  });
}

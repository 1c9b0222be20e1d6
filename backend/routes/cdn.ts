import type { Hono } from 'hono';
import { drawPicture } from '../pictures';

/** "dpr_3,c_fill,w_300" and the like, in front of a picture's path. */
const transform = /^((?:dpr|[a-z]{1,2})_[^,/]+(?:,(?:dpr|[a-z]{1,2})_[^,/]+)*)\//;

/** Every picture is drawn, whatever its name ends in. Videos have a first frame but don't play. */
export function addCdnRoutes(app: Hono) {
  app.get('/cdn/:cloud/:type{image|video}/upload/:path{.+}', (c) => {
    const { type, path } = c.req.param();
    const [found = '', steps] = transform.exec(path) ?? [];
    if (type === 'video' && !path.endsWith('.jpg')) return c.notFound();
    c.header('Cache-Control', 'public, max-age=3600');
    c.header('Content-Type', 'image/svg+xml');
    return c.body(drawPicture(path.slice(found.length), steps));
  });
}

import type { Hono } from 'hono';
import { drawPicture } from '../pictures';

/** "dpr_3,c_fill,w_300" and the like, in front of a picture's path. */
const transform = /^((?:dpr|[a-z]{1,2})_[^,/]+(?:,(?:dpr|[a-z]{1,2})_[^,/]+)*)\//;

/**
 * Every picture is drawn, whatever its name ends in, unless it was uploaded. Videos have a first frame
 * but don't play.
 */
export function addCdnRoutes(app: Hono) {
  const uploads = new Map<string, Buffer<ArrayBuffer>>();

  app.post('/v1_1/:cloud/auto/upload', async (c) => {
    const { file } = await c.req.json<{ file: string }>();
    const path = `uploads/${uploads.size + 1}.jpg`;
    uploads.set(path, Buffer.from(file.replace(/^.*?,/, ''), 'base64'));
    const { host } = new URL(c.req.url);
    return c.json({ url: `http://${host}/cdn/${c.req.param('cloud')}/image/upload/${path}` });
  });

  app.get('/cdn/:cloud/:type{image|video}/upload/:path{.+}', (c) => {
    const { type, path } = c.req.param();
    const [found = '', steps] = transform.exec(path) ?? [];
    if (type === 'video' && !path.endsWith('.jpg')) return c.notFound();
    c.header('Cache-Control', 'public, max-age=3600');
    const uploaded = uploads.get(path.slice(found.length));
    c.header('Content-Type', uploaded ? 'image/jpeg' : 'image/svg+xml');
    return c.body(uploaded ?? drawPicture(path.slice(found.length), steps));
  });
}

import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context, Hono } from 'hono';
import { drawPicture } from '../pictures';

/** "dpr_3,c_fill,w_300" and the like, in front of a picture's path. */
const transform = /^((?:dpr|[a-z]{1,2})_[^,/]+(?:,(?:dpr|[a-z]{1,2})_[^,/]+)*)\//;

const GREY_DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGMoAAAAcgBxO7+GAwAAAABJRU5ErkJggg==',
  'base64',
);

/**
 * Every picture is drawn, whatever its name ends in, unless it was uploaded. Every video has a
 * first frame, but there is only one film.
 */
export function addCdnRoutes(app: Hono, { plainPictures }: { plainPictures: boolean }) {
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
    if (type === 'video' && path.endsWith('/pizza/ember-pizza.mp4')) return sendFilm(c);
    if (type === 'video' && !path.endsWith('.jpg')) return c.notFound();
    c.header('Cache-Control', 'public, max-age=3600');
    const name = path.slice(found.length);
    const uploaded = uploads.get(name);
    if (uploaded) return c.body(uploaded, 200, { 'Content-Type': 'image/jpeg' });
    if (plainPictures && !name.startsWith('logo/'))
      return c.body(GREY_DOT, 200, { 'Content-Type': 'image/png' });
    return c.body(drawPicture(name, steps), 200, { 'Content-Type': 'image/svg+xml' });
  });
}

/** iOS plays a film only from a server that sends the parts that it asks for. */
async function sendFilm(c: Context) {
  const film = await readFile(join(__dirname, '../films/ember-pizza.mp4'));
  c.header('Content-Type', 'video/mp4');
  c.header('Accept-Ranges', 'bytes');
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? [];
  if (!from) return c.body(film);
  const last = Math.min(to ? Number(to) : film.length, film.length - 1);
  c.header('Content-Range', `bytes ${from}-${last}/${film.length}`);
  return c.body(film.subarray(Number(from), last + 1), 206);
}

import type { Hono } from 'hono';
import { MAX_ZOOM } from '@/platform/map/mercator';
import { drawTile } from '../map/drawTile';

/** Stands in for the phones' own maps, which a browser doesn't have. */
export function addMapTileRoutes(app: Hono) {
  app.get('/tiles/:theme/:z{\\d+}/:x{\\d+}/:y{\\d+}', (c) => {
    const { theme, z, x, y } = c.req.param();
    const [zoom, column, row] = [Number(z), Number(x), Number(y)];
    if (theme !== 'light' && theme !== 'dark') return c.notFound();
    if (zoom > MAX_ZOOM || Math.max(column, row) >= 2 ** zoom) return c.notFound();
    return c.body(drawTile({ theme, zoom, column, row }), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'max-age=86400',
    });
  });
}

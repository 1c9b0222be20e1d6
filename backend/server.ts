import { existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { type ServerType, serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { Refused } from './books/Refused';
import { createControl } from './control';
import { addAddressRoutes } from './routes/addresses';
import { addAppRoutes } from './routes/app';
import { addBillRoutes } from './routes/bills';
import { addCardRoutes } from './routes/cards';
import { addCashRoutes } from './routes/cash';
import { addCatalogRoutes } from './routes/catalog';
import { addCdnRoutes } from './routes/cdn';
import { addDeletionRoutes } from './routes/deletion';
import { addExploreRoutes } from './routes/explore';
import { addGiftRoutes } from './routes/gifts';
import { addHistoryRoutes } from './routes/history';
import { addMapTileRoutes } from './routes/mapTiles';
import { addMemberRoutes } from './routes/member';
import { addMenuRoutes } from './routes/menus';
import { addOrderMenuRoutes } from './routes/orderMenus';
import { addOrderRoutes } from './routes/orders';
import { addOutsideServiceRoutes } from './routes/outsideServices';
import { addPaymentRoutes } from './routes/payments';
import { addPlaceRoutes } from './routes/places';
import { addPlanRoutes } from './routes/plans';
import { addProfileRoutes } from './routes/profile';
import { addPurchaseRoutes } from './routes/purchases';
import { addPushRoutes } from './routes/push';
import { addReferralRoutes } from './routes/referrals';
import { refuse } from './routes/replies';
import { addReservationRoutes } from './routes/reservations';
import { restaurantSideRoutes } from './routes/restaurantSide';
import { addReviewRoutes } from './routes/reviews';
import { addRewardRoutes } from './routes/rewards';
import { addScanToPayRoutes } from './routes/scanToPay';
import { staffRoutes } from './routes/staff';
import { addSupportRoutes } from './routes/support';
import { addSurveyRoutes } from './routes/survey';
import { addTabRoutes } from './routes/tabs';
import { addVerificationRoutes } from './routes/verifications';
import { addStartPage } from './startPage/routes';
import { openBackend } from './state';
import { isLoopback, onlyFromThisComputer } from './thisComputer';

export type BackendOptions = {
  /** How many restaurants the United States have. */
  locations?: number;
  brands?: number;
  /** The folder of the built app. */
  appFolder?: string;
  /** Where the app is served from, when it isn't from that folder. */
  appUrl?: string;
  /** A grey area for every picture but logos: a browser spends a fifth of its work on drawings. */
  plainPictures?: boolean;
};

const project = join(__dirname, '..');

/** The whole backend of the network, with a state of its own. */
export function createBackend({
  locations = 320,
  brands = Math.min(3000, Math.ceil(locations * 0.65)),
  appFolder = join(project, 'dist/web'),
  appUrl,
  plainPictures = false,
}: BackendOptions = {}) {
  const backend = openBackend({ locations, brands });
  const control = createControl(backend);

  const app = new Hono();
  // The development server's page comes from another port.
  app.use(
    cors({ origin: (origin) => (isLoopback(origin) ? origin : null), exposeHeaders: ['Date'] }),
  );
  app.onError((failure, c) => {
    if (failure instanceof Refused) return refuse(c, failure.status, failure.words);
    console.error(failure);
    return c.text('Internal Server Error', 500);
  });
  app.use('/api/*', compress());
  app.use('/_control/*', onlyFromThisComputer);
  app.route('/_control', control.routes);
  app.route('/_control', staffRoutes(backend));
  app.route('/_control', restaurantSideRoutes(backend));
  addCdnRoutes(app, { plainPictures });
  addMapTileRoutes(app);

  for (const path of ['/api/*', '/health', '/geocode', '/maps/*', '/outside/*'])
    app.use(path, control.watch);
  addAppRoutes(app, backend);
  addVerificationRoutes(app, backend);
  addCatalogRoutes(app, backend);
  addReviewRoutes(app, backend);
  addExploreRoutes(app, backend);
  addCashRoutes(app, backend);
  addCardRoutes(app, backend);
  addPurchaseRoutes(app, backend);
  addPlanRoutes(app, backend);
  addPlaceRoutes(app);
  addMemberRoutes(app, backend);
  addProfileRoutes(app, backend);
  addDeletionRoutes(app, backend);
  addSurveyRoutes(app, backend);
  addPushRoutes(app, backend);
  addAddressRoutes(app, backend);
  addMenuRoutes(app, backend);
  addOrderMenuRoutes(app, backend);
  addOrderRoutes(app, backend);
  addReservationRoutes(app, backend);
  addOutsideServiceRoutes(app, backend);
  addRewardRoutes(app, backend);
  addGiftRoutes(app, backend);
  addReferralRoutes(app, backend);
  addHistoryRoutes(app, backend);
  addSupportRoutes(app, backend);
  addTabRoutes(app, backend);
  addScanToPayRoutes(app, backend);
  addBillRoutes(app, backend);
  addPaymentRoutes(app, backend);
  app.all('/api/*', (c) =>
    refuse(c, 404, ['Not found', `The backend has no ${c.req.method} ${c.req.path}.`, 'not_found']),
  );

  addStartPage(app, appUrl ?? '/app/');
  if (!appUrl && existsSync(appFolder)) serveApp(app, appFolder);
  else
    app.get('/app/*', (c) =>
      appUrl
        ? c.redirect(appUrl)
        : c.text('The app isn’t built yet. "npm run serve" builds it and shows it here.', 404),
    );
  app.get('/favicon.ico', (c) => c.redirect('/cdn/local/image/upload/w_64,h_64/icon/star.png'));
  return Object.assign(app, { backend });
}

function serveApp(app: Hono, folder: string) {
  const withoutApp = (path: string) => path.replace(/^\/app\b/, '');
  app.get('*', serveStatic({ root: folder, rewriteRequestPath: withoutApp }));

  // Every other page is one of the app's own links.
  const page = serveStatic({ root: folder, path: 'index.html' });
  app.get('*', (c, next) =>
    c.req.header('Accept')?.includes('text/html') ? page(c, next) : next(),
  );
}

export type RunningBackend = { url: string; close(): Promise<void> };

/** Port 0 takes any free one. */
export function startBackend({
  port = 4000,
  host = '127.0.0.1',
  ...options
}: BackendOptions & { port?: number; host?: string } = {}): Promise<RunningBackend> {
  const { fetch } = createBackend(options);
  return new Promise((resolve, reject) => {
    // Only the client ends an idle connection: on a busy computer our end could cross its next request.
    const settings = { fetch, port, hostname: host, serverOptions: { keepAliveTimeout: 0 } };
    const server: ServerType = serve(settings, ({ port }: AddressInfo) =>
      resolve({
        url: `http://localhost:${port}`,
        close: () =>
          new Promise((closed) => {
            server.close(() => closed());
            if ('closeAllConnections' in server) server.closeAllConnections();
          }),
      }),
    );
    server.once('error', (error: NodeJS.ErrnoException) => {
      const isTaken = error.code === 'EADDRINUSE';
      reject(isTaken ? new Error(`Port ${port} is taken. Choose another one with PORT.`) : error);
    });
  });
}

const numberFrom = (text: string | undefined) => (text ? Number(text) : undefined);

if (require.main === module) {
  const { PORT, HOST, APP_URL, LOCATIONS, BRANDS } = process.env;
  startBackend({
    port: numberFrom(PORT),
    host: HOST || undefined,
    appUrl: APP_URL || undefined,
    locations: numberFrom(LOCATIONS),
    brands: numberFrom(BRANDS),
  }).catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}

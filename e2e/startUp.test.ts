import type { Page } from '@playwright/test';
import { expect, keep, test } from './app';
import { restaurantCards, tabBar } from './home';
import { DOWNTOWN } from './positions';
import { untilCatalogIsSaved } from './savedCatalog';

test.use({ geolocation: DOWNTOWN });

/** Takes the network away. The app's own files are on a phone already. */
async function goOffline(page: Page) {
  await page.route(/\/(app|_expo|assets)\//, async (route) => {
    const file = await fetch(route.request().url());
    const headers = { 'Content-Type': file.headers.get('Content-Type') ?? '' };
    await route.fulfill({ headers, body: Buffer.from(await file.arrayBuffer()) });
  });
  await page.context().setOffline(true);
}

test('without a network a new phone says so, and goes on once there is one', async ({
  open,
  page,
}) => {
  await goOffline(page);
  // The browser tells a new page that there is no network, but may do so after the app has started.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }),
  );
  await open();
  await expect(page.getByText("Can't connect to Savora")).toBeVisible();
  await page.context().setOffline(false);
  await page.evaluate(() => {
    Reflect.deleteProperty(navigator, 'onLine');
    dispatchEvent(new Event('online'));
  });
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
});

test('a member finds the restaurants again without a network', async ({ openAs, page }) => {
  await openAs('ana');
  await expect(restaurantCards(page).first()).toBeVisible();
  await untilCatalogIsSaved(page);

  await goOffline(page);
  await page.reload();
  await expect(restaurantCards(page).first()).toBeVisible();
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await expect(page.getByRole('heading', { name: 'Dining Rewards' })).toBeVisible();
});

test('a network that goes while the page loads costs no member their session', async ({
  openAs,
  page,
}) => {
  let attempts = 0;
  await page.route('**/laterChunk-*.js', (route) =>
    ++attempts < 3 ? route.abort() : route.continue(),
  );
  await openAs('ana');
  await expect(restaurantCards(page).first()).toBeVisible();
});

test('a refused region covers the app until it is served again', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/health', status: 403 });
  await openAs('ana');
  await expect(page.getByRole('heading', { name: 'Unsupported Network' })).toBeVisible();
  await backend.mend();
  await expect(page.getByRole('heading', { name: 'Unsupported Network' })).toBeHidden();
  await expect(restaurantCards(page).first()).toBeVisible();
});

test('a session that has ended leaves nothing of the member', async ({ openAs, page, backend }) => {
  await openAs('ana');
  await expect(tabBar(page)).toBeVisible();
  await backend.fail({ path: '/api/v5/current_user/heartbeat', status: 401 });
  // Coming back to the front starts a heartbeat.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
    .not.toMatch(/ana@savora|token-ana/);
});

test('a session that ended while the app was closed never opens the app', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v5/current_user/heartbeat', status: 401 });
  await openAs('ana');
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
  // All that the app asks for once it shows.
  await page.waitForTimeout(1500);
  expect(await backend.requests('/api/v5/current_user/home')).toEqual([]);
});

test('a link that names no screen opens the app as usual', async ({ openAs, page }) => {
  await openAs('ana', '?link=savora://');
  await expect(restaurantCards(page).first()).toBeVisible();
});

test('a tester points the app at another backend, from its very first request', async ({
  open,
  page,
  backend,
}) => {
  const other = backend.url.replace('localhost', '127.0.0.1');
  await keep(page, 'use-cache-store/config.overrides', { ENABLE_NETWORK_CONFIG: 'yes' });
  await open();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
  // The logo.
  await page.mouse.click(70, 70);
  await page.getByLabel('Backend Endpoint').fill(other);
  await page.getByRole('button', { name: 'Save and close' }).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();

  await backend.reset();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
  const asked = [...(await backend.requests('/health')), ...(await backend.requests('/api/*'))];
  expect(new Set(asked.map(({ headers }) => `http://${headers.host}`))).toEqual(new Set([other]));
});

test('a backend that fails or sends rubbish leaves the app usable', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v6/app/locations', answer: 'half', times: 1 });
  await backend.fail({ path: '/api/*', status: 500, times: 8 });
  await openAs('ana');
  await expect(tabBar(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Gifting' }).click();
  await expect(page.getByRole('heading', { name: 'Gifting' })).toBeVisible();
});

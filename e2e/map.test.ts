import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { tabBar } from './home';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const flags = { enable_explore_map: false, enable_cluster_zoom: true };

test.beforeEach(({ backend }) => backend.change({ members: { ana: { flags } } }));

/** The link leads here once the server's flags have come, which the member's balance comes with. */
async function openMap(page: Page) {
  await expect(page.getByRole('button', { name: 'Balance $154.10' })).toBeVisible();
  await page.evaluate(() => postMessage({ link: 'savora://map' }));
  const map = page.getByRole('region', { name: 'Map' });
  return {
    map,
    clusters: map.getByRole('button', { name: /^\d+ Locations$/ }),
    field: page.getByRole('textbox', { name: 'Search the map' }),
    tiles: page.getByTestId('exploreTile'),
  };
}

const logged = (backend: BackendControl) =>
  expect.poll(async () => JSON.stringify(await backend.events()), { timeout: 30_000 });

const hasLeafletRun = (page: Page) => page.evaluate(() => 'L' in window);

test('a member presses a cluster and swipes through its restaurants', async ({
  openAs,
  page,
  backend,
}) => {
  test.slow();
  await openAs('ana');
  await expect(tabBar(page)).toBeVisible();
  expect(await hasLeafletRun(page)).toBe(false);

  const { map, clusters, tiles } = await openMap(page);
  const hoboken = clusters.filter({ hasText: /^13$/ });
  // The backend loads the shapes of the land for its first tile, which takes a while.
  await expect(map.locator('img.leaflet-tile-loaded').first()).toBeVisible({ timeout: 60_000 });
  expect(await hasLeafletRun(page)).toBe(true);
  await expect(tiles).toHaveCount(0);

  await hoboken.press('Enter');
  await expect(tiles.first()).toBeInViewport({ ratio: 1 });
  await expect(hoboken).toBeHidden();
  await expectAccessible(page);

  await tiles.first().hover();
  await page.mouse.wheel(342, 0);
  await expect(tiles.nth(1)).toBeInViewport({ ratio: 1 });

  await map.click({ position: { x: 20, y: 300 } });
  await expect(tiles).toHaveCount(0);
  await logged(backend).toContain('click_location_map');
});

test('a search leaves the restaurants of that name, and a tile leads to its page and back', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  const { map, clusters, field, tiles } = await openMap(page);
  await expect(clusters.first()).toBeVisible();

  await field.fill('Osteria Lucia');
  await field.press('Enter');
  const pin = map.getByRole('button', { name: 'Osteria Lucia' });
  await expect(pin).toBeInViewport();
  await expect(map.getByRole('button')).toHaveCount(1);

  await page.getByRole('button', { name: 'Clear text' }).click();
  await expect(map.getByRole('button').nth(1)).toBeAttached();

  await field.fill('Osteria Lucia');
  await field.press('Enter');
  // The way back leads to what the map shows now.
  await expect(map.getByRole('button')).toHaveCount(1);
  await pin.click();
  await expect(pin).toHaveAttribute('data-testid', 'black-marker');
  await tiles.getByRole('button', { name: /Osteria Lucia/ }).click();
  await expect(page.getByRole('heading', { name: 'Osteria Lucia', exact: true })).toBeVisible();
  await expect(map).toBeHidden();

  await page.getByRole('button', { name: /Back to Map/ }).click();
  await expect(pin).toHaveAttribute('data-testid', 'black-marker');
  await expect(tiles.first()).toContainText('Osteria Lucia');
});

test('from afar a pin zooms in; then its tile shows, and leads on', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const { map, field, tiles } = await openMap(page);
  await field.fill('10014');
  await field.press('Enter');
  const name = await map.getByTestId('yellow-marker').first().getAttribute('aria-label');
  const pin = map.getByRole('button', { name: String(name), exact: true });

  await pin.dispatchEvent('click');
  const middleOfPin = () =>
    pin.evaluate((view) => view.getBoundingClientRect().x + view.clientWidth / 2);
  await expect.poll(middleOfPin).toBeCloseTo(195, -0.5);
  await expect(tiles).toHaveCount(0);

  await pin.click();
  await expect(tiles.first()).toContainText(String(name));
  await tiles.first().getByRole('button', { name: 'Directions' }).click();
  await expect(page.getByText('Waze')).toBeVisible();
  await logged(backend).toContain('click_location_directions');
});

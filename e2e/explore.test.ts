import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { exactButton as button } from './buttons';
import { tapTwice } from './finger';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const rowsOf = (page: Page) => page.getByTestId(/ExploreSheetItem$/);

async function openMap(page: Page) {
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(rowsOf(page).first()).toBeVisible();
}

test('a member filters the map, looks through the gallery and opens a restaurant', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await openMap(page);
  await button(page, 'Takeout filter').click();
  await expect(page.getByRole('heading', { name: 'Takeout' })).toBeVisible();
  await expect(page.getByText(/^[1-9]\d* locations in map view$/)).toBeVisible();
  await page.getByRole('switch', { name: 'List View' }).click();
  const card = rowsOf(page).first().getByRole('button');
  await expect(card).toHaveAttribute('data-testid', 'galleryItem');
  await expectAccessible(page);

  // The sheet is dragged by a card, which isn't pressed by that. A browser that is short of time lets it slide back.
  await expect(async () => {
    await card.hover();
    await page.mouse.down();
    await page.mouse.move(195, 40, { steps: 12 });
    await page.mouse.up();
    await button(page, 'Show map').click({ timeout: 5000 });
  }).toPass();
  // The first row moves up to where the second tap falls.
  await tapTwice(page, button(page, 'Clear Filters'));
  await expect(page.getByRole('heading', { name: 'Takeout' })).toBeHidden();

  await expect(rowsOf(page).first().getByTestId('listItem')).toBeVisible();
  const hours = page.getByRole('button', { name: /Opens|Closes/ });
  await pressUntil((limit) => rowsOf(page).first().click(limit), hours);
  // The list keeps its rows for the way back.
  await expect(rowsOf(page)).toHaveCount(8);
});

test('a marker lowers the sheet and shows its tile, and the tab brings the sheet back', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await openMap(page);
  // This button fades in once the sheet has come to rest.
  await expect(button(page, 'Locate me').locator('..')).toHaveCSS('opacity', '1');
  const map = page.getByRole('region', { name: 'Map' });
  await map.getByRole('button').first().press('Enter');
  await expect(page.getByTestId('exploreTile').first()).toBeVisible();
  await expect(rowsOf(page)).toHaveCount(0);

  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(rowsOf(page)).toHaveCount(8);
  await expect(page.getByTestId('exploreTile')).toHaveCount(0);
});

test('a wheel opens the sheet, and scrolls on through rows that are recycled', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await openMap(page);
  await rowsOf(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    const scrolled = await page.getByTestId('exploreSheetList').evaluate((list) => list.scrollTop);
    expect(scrolled).toBeGreaterThan(3000);
  }).toPass();
  await expect(button(page, 'Show map')).toBeVisible();
  expect(await rowsOf(page).count()).toBeLessThan(60);
});

test('a text whose search has failed is still there for the retry', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.change({ members: { ana: { flags: { enable_ai_search: 'on' } } } });
  await openAs('ana');
  await openMap(page);
  await backend.fail({ path: '/api/v6/app/search', status: 500, times: 1 });
  await button(page, 'Search for cuisines, restaurants or locations').click();
  await page.getByTestId('searchField').fill('raw fish sushi');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Unable to load results')).toBeVisible();
  // How many there are isn't known.
  await expect(page.getByText(/map view$/)).toBeHidden();

  await button(page, 'Retry').click();
  await expect(rowsOf(page).first()).toContainText('Sushi');
  await expect(page.getByText(/^[1-9]\d* locations? in map view$/)).toBeVisible();
  await expect(page.getByText('Clear Search')).toBeVisible();
});

test('the filter that a link brings outlasts the first word of the location permission', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await expect(page.getByText('Out for delivery').first()).toBeVisible();
  await page.evaluate(() => postMessage({ link: 'savora://map?rating=4.5' }));
  await expect(page.getByText(/^\d+ locations in map view$/)).toBeVisible();
  await expect(page.getByRole('heading', { name: '4.5+ Stars' })).toBeVisible();
});

test('without a catalog the map and its search tell of the failure, and ask again', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v6/app/locations', status: 500 });
  await openAs('ana');
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(page.getByText('Unable to load results')).toBeVisible();
  await button(page, 'Search for cuisines, restaurants or locations').click();
  await expect(page.getByTestId('search-overlay').getByRole('alert')).toBeVisible();
  await button(page, 'Close search').click();

  await backend.mend();
  await button(page, 'Retry').click();
  await expect(rowsOf(page).first()).toBeVisible();
});

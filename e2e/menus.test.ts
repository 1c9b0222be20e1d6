import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { exactButton as button } from './buttons';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

test.beforeEach(async ({ context, openAs, page }) => {
  await context.route(/^https:/, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await openAs('ana');
  await expect(page.getByText('PAY', { exact: true })).toBeVisible();
});

const follow = (page: Page, path: string) =>
  page.evaluate((link) => postMessage({ link }), `savora://brand/${path}`);

test('a member reads a menu, jumps about in it and searches it', async ({ page }) => {
  await follow(page, 'casa-marisol');
  await expect(page.getByLabel('Menu highlights section')).toContainText('Tacos al Pastor');
  await button(page, 'View full menu').click();

  const menu = page.getByRole('dialog');
  const marked = menu.getByRole('tab', { selected: true });
  await menu.getByRole('tab', { name: 'Sides' }).click();
  await expect(menu.getByText('Crisp Potatoes')).toBeInViewport();
  await expect(marked).toHaveText('Sides');
  await menu.getByText('Crisp Potatoes').hover();
  await page.mouse.wheel(0, -5000);
  await expect(marked).toHaveText('Specialties');

  await button(page, 'List View').click();
  await button(page, 'Coffee and Tea').click();
  await expect(menu.getByText('Pot of Tea')).toBeInViewport();
  await expect(marked).toHaveText('Coffee and Tea');

  await menu.getByRole('button', { name: 'Search' }).click();
  await expect(menu.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('lemon');
  await expect(menu.getByRole('radio', { name: 'All' })).toBeChecked();
  await expect(menu.getByRole('group', { name: 'Lemon Tart' })).toBeVisible();
  await menu.getByRole('radio', { name: 'Drinks' }).click();
  await expect(menu.getByRole('group', { name: 'Sauvignon Blanc' })).toBeVisible();
  await expect(menu.getByRole('group', { name: 'Lemon Tart' })).toBeHidden();
});

test('a member picks a location, and opens its menus on the web', async ({ page, context }) => {
  await follow(page, 'sushi-koyo/menu');
  const menu = page.getByRole('dialog', { name: 'Menus' });
  await menu.getByRole('button', { name: 'West Village' }).click();

  const opening = context.waitForEvent('page');
  await menu.getByRole('button', { name: 'Private Dining' }).click();
  await expect(await opening).toHaveURL(/\/viewer\?url=https:.*private-dining\.pdf/);
  await expect(menu.getByRole('button', { name: 'Drinks' })).toBeInViewport();
});

test('highlights that failed say so, and leave the way to the menu', async ({ page, backend }) => {
  await backend.fail({ path: '/api/v6/app/locations/10003/menus/highlights', status: 500 });
  await follow(page, 'casa-marisol');
  await expect(page.getByLabel('Menu highlights section')).toContainText('didn’t load');
  await expect(button(page, 'View full menu')).toBeVisible();
});

test('offline nothing waits for ever, and the page fills with the network', async ({
  page,
  context,
}) => {
  await context.setOffline(true);
  await follow(page, 'osteria-lucia');
  await expect(page.getByText('Hours didn’t load')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Menu').click();
  await button(page, 'Dismiss').click();

  await context.setOffline(false);
  await expect(page.getByText('Pasta rolled by hand')).toBeVisible();
});

test('a menu that failed to load says so, and is there at the next try', async ({
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v6/app/locations/10003/menus', status: 500, times: 1 });
  await follow(page, 'casa-marisol');
  await button(page, 'View full menu').click();
  await expect(page.getByText('Server Error')).toBeVisible();
  await button(page, 'Done, close modal').click();

  const starters = page.getByRole('tab', { name: 'Starters' });
  await pressUntil((limit) => button(page, 'View full menu').click(limit), starters);
});

import type { Locator } from '@playwright/test';
import { expect, test } from './app';
import { tap, tapTwice } from './finger';
import { goBack } from './goBack';
import { menuButton, restaurantCards } from './home';
import { DOWNTOWN } from './positions';

// What the phone has allowed already, it isn't asked for.
test.use({ geolocation: DOWNTOWN });

test('a member goes back the way they came', async ({ openAs, page }) => {
  await openAs('ana');
  const address = page.url();
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const restaurants = restaurantCards(page);
  await expect(restaurants.first()).toBeVisible();

  await tab('Rewards').click();
  await tab('Gifting').click();
  await goBack(page);
  await expect(tab('Rewards')).toHaveAttribute('aria-selected', 'true');
  await goBack(page);
  await expect(tab('Explore')).toHaveAttribute('aria-selected', 'true');

  const menu = menuButton(page);
  const closeMenu = page.getByRole('button', { name: 'Close Savora Settings drawer' });
  await menu.click();
  await closeMenu.click();
  await expect(closeMenu).toBeHidden();
  await menu.click();
  await page.getByRole('button', { name: 'Support' }).click();
  await expect(page.getByText('Support & Help')).toBeVisible();
  await goBack(page);
  await expect(restaurants.first()).toBeVisible();
  expect(page.url()).toBe(address);
});

test('the second tap of a double press neither closes nor answers what the first has opened', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  await tapTwice(page, page.getByRole('button', { name: 'PAY', exact: true }));
  await expect(page.getByText('Juniper & Rye East Village')).toBeVisible();
});

/** The second tap comes before the first has been drawn. */
const clickTwice = (target: Locator) =>
  target.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });

test('two taps on "back" leave one page', async ({ openAs, page }) => {
  await openAs('ana');
  await page.getByRole('button', { name: 'Open transaction history list' }).click();
  await expect(page.getByText('Past Transactions')).toBeVisible();
  await page.evaluate((link) => postMessage({ link }), 'savora://brand/osteria-lucia');
  await clickTwice(page.getByRole('button', { name: 'Back', exact: true }));
  await expect(page.getByText('Past Transactions')).toBeVisible();
});

test('the way back from a restaurant leads through the search that found it', async ({
  openAs,
  page,
}) => {
  await openAs('gita');
  const search = page.getByRole('textbox', { name: 'Search for restaurant' });
  await search.click();
  await page.keyboard.type('osteria');
  await clickTwice(page.getByRole('button', { name: 'Osteria Lucia' }).first());
  await expect(page.getByRole('heading', { name: 'Osteria Lucia', exact: true })).toBeVisible();
  await goBack(page);
  await expect(search).toHaveValue('osteria');
  await goBack(page);
  await expect(page.getByRole('heading', { name: 'Welcome, Gita' })).toBeVisible();
});

test('Tab passes through the search field, and typing opens the search', async ({
  openAs,
  page,
}) => {
  await openAs('gita');
  const search = page.getByRole('textbox', { name: 'Search for restaurant' });
  const closeSearch = page.getByRole('button', { name: 'Close search' });
  await search.focus();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Tab');
  await expect(search).toBeFocused();
  await expect(closeSearch).toBeHidden();

  await page.keyboard.type('osteria');
  await expect(closeSearch).toBeVisible();
  // The field of the page beneath stays for a moment.
  await expect(search).toHaveCount(1);
  await expect(search).toHaveValue('osteria');
  await expect(search).toBeFocused();
});

test('the open drawer has the focus, and gives it back', async ({ openAs, page }) => {
  await openAs('ana');
  const menu = menuButton(page);
  await menu.press('Enter');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Close Savora Settings drawer' })).toBeFocused();
  await expect(menu).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();
});

test('a member in New Zealand has a wallet, and the map opens over it', async ({
  openAs,
  page,
}) => {
  await openAs('jack');
  await expect(page.getByRole('tab')).toHaveText(['Wallet', 'Explore', 'Gifting', 'History']);
  await page.getByRole('tab', { name: 'Explore' }).click();
  await expect(page.getByRole('dialog', { name: 'Around You' })).toBeVisible();
  await goBack(page);
  await expect(page.getByRole('tab', { name: 'Wallet' })).toHaveAttribute('aria-selected', 'true');
});

test('a member who logs out leaves nothing behind', async ({ openAs, page }) => {
  await openAs('ana');
  await menuButton(page).click();
  await page.getByRole('button', { name: 'Settings', exact: true }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByRole('dialog', { name: 'Log Out' })).toBeVisible();
  await goBack(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await tap(page.getByRole('button', { name: 'Log Out' }));
  await page.getByRole('dialog').getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByRole('heading', { name: 'Sign in or sign up' })).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
    .not.toMatch(/ana@savora|token-ana/);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Sign in or sign up' })).toBeVisible();
});

import { accessibilityFaults, expectAccessible } from './accessibility';
import { expect, test } from './app';
import { menuButton, restaurantCards } from './home';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

for (const colorScheme of ['light', 'dark'] as const)
  test.describe(colorScheme, () => {
    test.use({ colorScheme });

    test('everybody can sign in', async ({ open, page }) => {
      await open();
      await expect(page.getByRole('heading', { name: 'Sign in or sign up' })).toBeVisible();
      await expectAccessible(page);
    });

    test('everybody can find a restaurant', async ({ openAs, page }) => {
      await openAs('ana');
      await expect(restaurantCards(page).first()).toBeVisible();
      await expectAccessible(page);
    });

    test('everybody can search from the wallet', async ({ openAs, page }) => {
      await openAs('gita');
      await page.getByRole('textbox', { name: 'Search for restaurant' }).fill('osteria');
      await expect(page.getByTestId('BrandButton').first()).toBeVisible();
      await expectAccessible(page);
    });

    test('everybody can use the drawer and answer an alert', async ({ openAs, page }) => {
      await openAs('ana');
      await menuButton(page).click();
      await expect(page.getByText('ana@savora.example')).toBeInViewport({ ratio: 1 });
      await expectAccessible(page);

      await page.getByRole('button', { name: 'Settings', exact: true }).click();
      await page.getByRole('button', { name: 'Log Out' }).click();
      await expect(page.getByRole('dialog')).toBeInViewport();
      await expectAccessible(page);
    });
  });

test('faint text is found below the layers that cover every screen', async ({ openAs, page }) => {
  await openAs('ana');
  const label = page.getByRole('tab', { name: 'Rewards' }).getByText('Rewards');
  await label.evaluate(({ style }) => style.setProperty('color', '#999'));
  expect(await accessibilityFaults(page)).toEqual([expect.stringContaining('"Rewards" has 2.')]);
});

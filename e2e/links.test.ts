import { expect, keep, test } from './app';
import { goBack } from './goBack';
import { menuButton, tabBar } from './home';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

test.describe('the running app', () => {
  // The start page stands beside the phone.
  test.use({ viewport: { width: 1280, height: 900 } });

  test('opens what a link names, and nothing for one that means harm', async ({
    openAs,
    page,
    backend,
  }) => {
    await openAs('ana');
    await page.goto(backend.url);
    await page.getByRole('button', { name: 'The phone', exact: true }).click();
    const app = page.frameLocator('#app');
    const heading = (name: string) => app.getByRole('heading', { name });
    const press = async (link: string) => {
      await page.getByLabel('Link').fill(link);
      await page.getByRole('button', { name: 'Open', exact: true }).click();
    };
    await expect(menuButton(app)).toBeVisible();

    await press('javascript:top.document.body.remove()');
    await press('https://stranger.example/login');
    await press('savora://__proto__/constructor?constructor=1');
    await page.waitForTimeout(1000);
    await expect(menuButton(app)).toBeVisible();
    await expect(app.getByRole('dialog')).toBeHidden();
    expect(page.context().pages()).toHaveLength(1);

    await app.getByRole('button', { name: 'Featured View all' }).click();
    const overlay = app.getByText('locations nearby');
    await expect(overlay).toBeVisible();
    await press('savora://wallet');
    await expect(heading('Your Wallet')).toBeVisible();
    await expect(overlay).toBeHidden();
    await press('savora://brand/osteria-lucia');
    await expect(heading('Osteria Lucia')).toBeVisible();
    await press('savora://rewards?offer=offer504');
    await expect(app.getByRole('dialog', { name: 'Reward Details' })).toBeVisible();
    expect((await backend.state()).members.ana?.offers).toContainEqual(
      expect.objectContaining({
        id: 504,
        claim_details: expect.objectContaining({ status: 'active' }),
      }),
    );
    await press('savora://pay?location=LUCIA&ticket=417');
    await expect(app.getByRole('dialog', { name: 'Review' })).toContainText('$50.00');
  });
});

test('a link that opens the app leaves a way back to the restaurants', async ({ openAs, page }) => {
  await openAs('ana', '?link=savora://purchase/osteria-lucia');
  await page.getByLabel('Close modal').click();
  await expect(page.getByRole('heading', { name: 'Osteria Lucia', exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(tabBar(page)).toBeVisible();
});

test('the buttons of a page that a link has opened the app on lead on', async ({
  openAs,
  page,
}) => {
  await openAs('ana', '?link=savora://settings/payment-types');
  await page.getByRole('button', { name: 'Open transaction history list' }).click();
  await expect(page.getByText('Past Transactions')).toBeVisible();
  await goBack(page);
  await expect(tabBar(page)).toBeVisible();
});

test('a pay link that opens the app waits for its first catalog', async ({ openAs, page }) => {
  await openAs('ana', `?link=${encodeURIComponent('savora://pay?location=LUCIA&ticket=417')}`);
  await expect(page.getByRole('dialog', { name: 'Review' })).toContainText('$50.00');
});

test('a map link that opens the app shows the member’s town, not that of the last visit', async ({
  openAs,
  page,
}) => {
  const position = { latitude: 41.88, longitude: -87.63, highAccuracy: true };
  const inChicago = { accessBlocked: false, position, lastUpdatedAt: 1 };
  await keep(page, 'redux:member/persist:reducer:geolocation', inChicago);
  await openAs('ana', '?link=savora://map/takeout');
  await expect(page.getByRole('heading', { name: 'Takeout' })).toBeVisible();
  await expect(page.getByTestId(/ExploreSheetItem$/).first()).toContainText(/\b0\.\d+\smi/);
});

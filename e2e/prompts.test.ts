import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { goBack } from './goBack';
import { restaurantCards, tabBar } from './home';
import { DOWNTOWN } from './positions';

/** The member takes a second to answer, as people do. */
const answer = (page: Page, status: 'granted' | 'denied') =>
  page.evaluate((reply) => window.postMessage({ notifications: reply, location: reply }), {
    reply: { status, delay: 1000 },
  });

test.use({ permissions: [] });

const question = 'Enable Notifications & Location Services';

test('a new phone asks for both permissions, once, and after what a link has to say', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ben', '?link=savora://verify-email/confirm-ben');
  const verified = page.getByRole('dialog', { name: 'Email Verified' });
  await expect(verified).toContainText('you can now use your $10 Welcome Offer');
  await expect(restaurantCards(page).first()).toBeVisible();
  // The question is due by now.
  await page.waitForTimeout(2000);
  await verified.getByRole('button', { name: 'Continue' }).click();

  await answer(page, 'granted');
  const asked = page.getByRole('dialog', { name: question });
  await asked.getByRole('button', { name: 'Continue' }).click();
  await expect(asked).toBeHidden();
  await expect
    .poll(async () => (await backend.state()).members.ben?.user)
    .toMatchObject({
      has_opted_out_push_notifications: false,
      device_tokens: ['browser-push-token'],
    });

  await page.reload();
  await expect(tabBar(page)).toBeVisible();
  await page.waitForTimeout(2000);
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a delivery asks once whether it may send its news', async ({ openAs, page }) => {
  await openAs('ana');
  const general = page.getByRole('dialog', { name: question });
  await expect(general).toBeVisible();
  await answer(page, 'denied');
  await general.getByRole('button', { name: 'Continue' }).click();
  await expect(general).toBeHidden();

  const delivery = page.getByRole('button', { name: 'Out for delivery' });
  const asked = page.getByRole('dialog', { name: 'Track this order?' });
  await delivery.click();
  await asked.getByRole('button', { name: 'Not now' }).click();
  await expect(asked).toBeHidden();
  await goBack(page);
  await delivery.click();
  await expect(page.getByRole('button', { name: 'Get Help' })).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(asked).toBeHidden();
});

test.describe('with all permissions', () => {
  test.use({
    permissions: ['geolocation', 'notifications'],
    geolocation: DOWNTOWN,
  });

  for (const [member, name, button] of [
    ['cleo', 'Pass dinner', 'Maybe later'],
    ['finn', 'Welcome back, Finn!', 'Close'],
  ] as const)
    test(`${member} is met by "${name}", once`, async ({ openAs, page }) => {
      await openAs(member);
      const prompt = page.getByRole('dialog', { name });
      await prompt.getByRole('button', { name: button }).click();
      await expect(prompt).toBeHidden();
      await page.reload();
      await expect(page.getByRole('tab', { name: 'Rewards' })).toBeVisible();
      await page.waitForTimeout(3500);
      await expect(page.getByRole('dialog')).toBeHidden();
    });

  test('a mouse drags a sheet away by its picture', async ({ openAs, page }) => {
    await openAs('finn');
    const prompt = page.getByRole('dialog', { name: 'Welcome back, Finn!' });
    await prompt.locator('img').last().hover();
    await page.mouse.down();
    await page.mouse.move(195, 840, { steps: 16 });
    await page.mouse.up();
    await expect(prompt).toBeHidden();
  });

  test('a required update stays required when the session ends', async ({
    openAs,
    page,
    backend,
  }) => {
    await backend.change({
      settings: { min_android_version: '9.0.0', current_android_version: '9.0.0' },
    });
    await openAs('ana');
    const prompt = page.getByRole('dialog', { name: "Looks like we're out of date!" });
    await expect(prompt).toBeVisible();
    await backend.fail({ path: '/api/v5/current_user/heartbeat', status: 401 });
    await page.reload();
    await expect
      .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
      .not.toContain('token-ana');
    await expect(prompt.getByRole('button')).toHaveText(['Update to latest app']);
  });

  test('a link waits until the member has put an update off', async ({ openAs, page, backend }) => {
    await backend.change({ settings: { current_android_version: '9.0.0' } });
    await openAs('ana');
    const prompt = page.getByRole('dialog', { name: "Looks like we're out of date!" });
    await expect(prompt).toBeVisible();
    await page.evaluate(() => window.postMessage({ link: 'savora://referrals' }));
    await page.waitForTimeout(500);
    await prompt.getByRole('button', { name: "I'll update later" }).click();
    await expect(page.getByRole('heading', { name: 'Refer a Friend' })).toBeVisible();
    await page.reload();
    await expect(tabBar(page)).toBeVisible();
    await page.waitForTimeout(1000);
    await expect(prompt).toBeHidden();
  });
});

import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';
import { goBack } from './goBack';

const notes = (page: Page) => page.getByLabel('Tell us about your issue');

test.beforeEach(async ({ openAs, page }) => {
  // The tabs read this storage while they are drawn.
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      const isSignedIn = JSON.stringify(localStorage).includes('token-ana');
      if (isSignedIn && key.startsWith('permanent-cache-store/')) throw new Error('Unreadable');
      return getItem.call(this, key);
    };
  });
  await openAs('ana');
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();
  await button(page, 'Contact Support').click();
});

async function expectFreshStart(page: Page) {
  await expect(button(page, 'Continue')).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('token-ana');
}

const PHOTO_SIZE = 10 * 1024 * 1024;

async function attachPhoto(page: Page) {
  // What follows the end of a picture is sent along, and not drawn.
  const buffer = Buffer.concat([await page.screenshot()], PHOTO_SIZE);
  await button(page, 'Add image').click();
  const choice = page.waitForEvent('filechooser');
  await button(page, 'Select photo').click();
  await (await choice).setFiles({ name: 'crash.png', mimeType: 'image/png', buffer });
  await expect(page.getByRole('img', { name: 'Attached photo' })).toBeVisible();
}

test('an app that can’t be drawn apologises, and starts anew without the member', async ({
  page,
}) => {
  await goBack(page);
  await button(page, 'Contact Support').click();
  await button(page, 'Close Report an issue').click();
  await button(page, 'Refresh App').click();
  await expectFreshStart(page);
});

test('the crash is reported with a photo of 10 MB', async ({ page, backend }) => {
  await attachPhoto(page);
  await expect(button(page, 'Submit')).toBeHidden();
  await notes(page).fill('It went dark');
  await expectAccessible(page);
  await button(page, 'Submit').click();

  const outcome = page.getByRole('alertdialog', { name: 'Help Requested' });
  await expect(outcome).toBeVisible();
  expect((await backend.state()).supportTickets).toMatchObject([
    {
      name: 'Ana Morales',
      issue_type: 'Bug or crashing app',
      notes: 'It went dark',
      photo: { type: 'image/png', fileName: 'crash.png', size: PHOTO_SIZE },
    },
  ]);
  expect(JSON.stringify(await backend.requests('*/support_requests')).length).toBeLessThan(5000);

  // There is no way back into the app that has crashed.
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await outcome.getByRole('button', { name: 'Restart App' }).click();
  await expectFreshStart(page);
});

test('a cancelled picker removes the photo, and a refused report names the address', async ({
  page,
  backend,
}) => {
  await attachPhoto(page);
  await button(page, 'Add image').click();
  const choice = page.waitForEvent('filechooser');
  await button(page, 'Take photo').click();
  await (await choice).element().dispatchEvent('cancel');
  await expect(button(page, 'Remove photo')).toBeHidden();

  await backend.fail({ path: '*/support_requests', status: 200, body: { success: false } });
  await notes(page).fill('It went dark');
  await button(page, 'Submit').click();
  await expect(page.getByRole('alertdialog')).toContainText(/please email us at \S+@/);
  await button(page, 'Restart App').click();
  await expectFreshStart(page);
});

import type { Page } from '@playwright/test';
import { CODE } from '../backend/routes/verifications';
import { type BackendControl, expect, keep, test } from './app';
import { menuButton, tabBar } from './home';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const ORDERS = '/api/v5/current_user/order_history';
const EVAS_TAB = { id: 901, code: '417901' };

const reads = async (backend: BackendControl) => (await backend.requests(ORDERS)).length;

/** Lets the time to the next read of the tabs pass, and waits for that read. */
async function nextRead(page: Page, seconds: number) {
  const reply = page.waitForResponse((response) => response.url().includes(ORDERS));
  await page.clock.fastForward(seconds * 1000);
  await (await reply).finished();
}

test('a tab that this phone opened is confirmed once, and followed to its end', async ({
  openAs,
  page,
  backend,
}) => {
  const { id, code } = EVAS_TAB;
  const tracked = () => page.evaluate(() => localStorage.getItem('default/created-tab-tracker'));
  await backend.moveTab(code, { status: 'created' });
  await keep(page, 'default/created-tab-tracker', [
    [id, { createdAt: Date.now(), code, lastAlertedAsOpen: false }],
  ]);
  await page.clock.install();
  await openAs('eva');
  await expect(tabBar(page)).toBeVisible();

  await backend.moveTab(code, { status: 'open' });
  const confirmation = page.getByRole('dialog', { name: 'Your tab is open under:' });
  await nextRead(page, 5);
  await expect(confirmation).toContainText('Eva Lindqvist');
  await confirmation.getByRole('button', { name: 'Got it' }).click();

  const before = await reads(backend);
  await backend.moveTab(code, { status: 'closed' });
  await nextRead(page, 30);
  await expect(confirmation).toBeHidden();
  expect(await tracked()).toContain(code);

  await backend.moveTab(code, { status: 'settled' });
  await nextRead(page, 30);
  await expect.poll(tracked).not.toContain(code);
  expect(await reads(backend)).toBe(before + 2);
});

test('a failed card is told once, also across a read that fails', async ({
  openAs,
  page,
  backend,
}) => {
  await page.clock.install();
  await openAs('dan');
  const declined = page.getByRole('dialog', { name: 'Card declined' });
  await expect(declined.getByRole('button', { name: 'Change payment method' })).toBeVisible();
  await declined.getByRole('button', { name: 'Close' }).click();

  await backend.fail({ path: ORDERS, status: 502, times: 1 });
  await nextRead(page, 30);
  await expect(async () => {
    await page.clock.fastForward(30_000);
    expect((await backend.requests(ORDERS)).slice(-2)).toMatchObject([{}, { status: 200 }]);
  }).toPass();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a card that reaches its limit is told on the spot', async ({ openAs, page, backend }) => {
  await page.clock.install();
  await openAs('eva');
  await expect(tabBar(page)).toBeVisible();
  await backend.moveTab(EVAS_TAB.code, { status: 'stripe_error_pending_holds' });
  const alert = page.getByRole('dialog', { name: 'Card limit reached' });
  // A read that is under way when the clock jumps has run out of time, and brings nothing.
  await expect(async () => {
    await nextRead(page, 30);
    await expect(alert).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(alert).toContainText('Please close your current tab with your server.');
  await alert.getByRole('button', { name: 'Done' }).click();
  await expect(alert).toBeHidden();
});

test('tabs are read only while their member is signed in', async ({ openAs, page, backend }) => {
  await page.clock.install();
  await openAs('eva');
  await menuButton(page).click();
  await page.getByRole('button', { name: 'Settings', exact: true }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByRole('heading', { name: 'Sign in or sign up' })).toBeVisible();
  await page.clock.fastForward(60_000);

  await page.getByLabel('Mobile Phone Number').pressSequentially('2125550104');
  await expect(page.getByLabel('Code')).toBeFocused();
  await page.keyboard.type(CODE);
  await expect(page.getByRole('dialog', { name: 'Card declined' })).toBeVisible();
  const readers = (await backend.requests(ORDERS)).map(({ member }) => member);
  expect(new Set(readers)).toEqual(new Set(['eva', 'dan']));
});

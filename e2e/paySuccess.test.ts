import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { dialogButton as button } from './buttons';
import { tapTwice } from './finger';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const BILL = 1_000_101;
const PAYMENTS = '/api/v3/current_user/credits.json';
const HISTORY = '/api/v5/current_user/history';

/** Ana's card pays all of the $50.00, and earns 5 % on top of the $12.35 that she has. */
const prepare = (backend: BackendControl, variant: string | false) =>
  backend.change({
    members: {
      ana: {
        flags: { enable_pay_success_variant: variant, enable_async_payments: false },
        wallet: { cash_balance: 0, accounts: [] },
      },
    },
  });

async function pay(page: Page) {
  await button(page, 'Review transaction').click();
  await page.getByRole('radio', { name: 'Maximize 5% Back' }).click();
  await button(page, /^Pay \$/).click();
}

async function dismissal(backend: BackendControl) {
  const logged = async () =>
    (await backend.events()).find((event) => JSON.stringify(event).includes('dismiss_pay_success'));
  await expect.poll(logged, { timeout: 30_000 }).toBeDefined();
  return JSON.stringify(await logged());
}

test('who pays a part shows the server, and sees what the table still owes', async ({
  page,
  openAs,
  backend,
}) => {
  await prepare(backend, false);
  await openAs('ana');
  await followPayLink(page);
  await button(page, 'Split Bill').click();
  await button(page, 'Pay 50% of the bill').click();
  await expect(page.getByRole('textbox', { name: 'Bill Portion' })).toHaveValue('$25.00');
  await pay(page);

  const shown = button(page, "I've Shown My Server");
  await expect(shown).toBeVisible();
  const { ana } = (await backend.state()).members;
  const charged = ((ana?.ledger.charges[0]?.cents ?? 0) / 100).toFixed(2);
  await expect(page.getByText(`$${charged}Total Settled`)).toBeVisible();
  await page.keyboard.press('Escape');
  await shown.click();
  await expect(page.getByTestId('burst-particle').first()).toBeAttached();
  await expect(page.getByText('New Balance: $13.60')).toBeVisible();
  await expect(page.getByText('Remaining Bill Balance: $25.00')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Re-open payment confirmation').click();
  await shown.click();
  await backend.change({ bills: { [BILL]: { isClosed: true } } });
  await expect(page.getByText('Remaining Bill Balance')).toBeHidden({ timeout: 30_000 });

  const reads = (await backend.requests(HISTORY)).length;
  await tapTwice(page, button(page, 'Done'));
  expect(await dismissal(backend)).toContain('"dismiss_method":"done_button"');
  await expect.poll(() => backend.requests(HISTORY)).toHaveLength(reads + 1);
});

test('a balance that couldn’t be read since isn’t called new', async ({
  page,
  openAs,
  backend,
}) => {
  await prepare(backend, false);
  await openAs('ana');
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await expect(page.getByRole('button', { name: '$12.35 Savora Cash Back' })).toBeVisible();
  await backend.fail({ path: '/api/v5/current_user/credit_back', status: 500 });
  await followPayLink(page);
  await pay(page);
  await expect(page.getByText('Savora Cash Back Earned')).toBeVisible();
  await expect(page.getByText('New Balance')).toBeHidden();
});

test('nothing but its opener ends the wait for a payment', async ({ page, openAs, backend }) => {
  await prepare(backend, false);
  await backend.fail({ path: PAYMENTS, answer: 'none' });
  await openAs('ana');
  await followPayLink(page);
  await pay(page);
  const wait = page.getByRole('dialog', { name: 'Paying your bill' });
  await expect(wait).toContainText('Please give us a moment.');
  // The pointer goes only to what stands still, so not to a sheet that slides in or away.
  const screen = wait.getByRole('heading').locator('../..');
  const isAtRest = () => screen.hover({ timeout: 10_000 });
  await isAtRest();

  await page.keyboard.press('Escape');
  await page.mouse.click(10, 10);
  await page.context().setOffline(true);
  await expect(wait).toContainText('connection is a little slow');
  await isAtRest();
});

test('credit back leads to a restaurant that it covers', async ({ page, openAs, backend }) => {
  await prepare(backend, 'cashback');
  await openAs('ana');
  await followPayLink(page);
  await pay(page);
  await expect(page.getByText('You earned $2.50')).toBeVisible();
  await expect(page.getByText('Make the most of your $14.85')).toBeVisible();
  await expect(page.getByTestId('distanceBadge')).toHaveText(Array(5).fill(/^Avg bill ~\$(5|10)$/));

  await page.getByTestId('galleryCard').nth(1).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('button', { name: 'PAY', exact: true })).toBeHidden();
  const event = await dismissal(backend);
  expect(event).toContain('"dismiss_method":"navigate_location"');
  expect(event).toContain('"tapped_card_index":1');
});

import type { Page } from '@playwright/test';
import { type BackendControl, expect, test } from './app';
import { exactButton as button } from './buttons';
import { tap, tapTwice } from './finger';
import { holdRequests } from './holdRequests';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const PLAN = 'savora://purchase/subscription';
const CASH = '?link=savora://pass';
const newLook = { enable_new_prepurchase: true };

const radio = (page: Page, name: string) => page.getByRole('radio', { name });

async function booksOf(backend: BackendControl, name: string) {
  const member = (await backend.state()).members[name];
  if (!member) throw new Error(`The backend has no member "${name}"`);
  return { ...member.wallet, cards: member.cards, charges: member.ledger.charges };
}

async function chooseCard(page: Page, name: string) {
  await page.getByRole('combobox').last().click();
  await page.getByRole('button', { name }).click();
}

test('a member without a plan joins, once, after a card was declined', async ({
  page,
  backend,
  openAs,
}) => {
  const ledger = { cardRefusals: { 1010: 'cc_declined' } };
  await backend.change({ members: { ana: { wallet: { subscription: null }, ledger } } });
  await openAs('ana', `?link=${PLAN}`);
  await button(page, 'Continue').click();
  const join = button(page, 'Join Savora Pass');
  await expect(radio(page, '1 Month Free Trial')).toBeChecked();
  await expect(join).toBeEnabled();

  await radio(page, '$24.99 / month').click();
  await join.click();
  await button(page, 'Done, close modal').click();
  await expect(join).toBeDisabled();

  await chooseCard(page, 'Work *4444');
  await tapTwice(page, join);
  await expect(page.getByText('Pay with Savora for 14% back')).toBeVisible();
  expect(await booksOf(backend, 'ana')).toMatchObject({
    subscription: { subscription_level_id: 3, stripe_source_id: 1011 },
    charges: [{ cardId: 1011, cents: 2499 }],
  });
  await button(page, 'Start exploring').click();
  await expect(page.getByRole('tab', { name: 'Search' })).toHaveAttribute('aria-selected', 'true');
});

test('a member changes the plan’s card and level, and cancels it', async ({
  page,
  backend,
  openAs,
}) => {
  const subscription = { ...(await booksOf(backend, 'cleo')).subscription, stripe_source_id: 1010 };
  await backend.change({ members: { ana: { wallet: { subscription } } } });
  await openAs('ana', `?link=${PLAN}`);
  await expect(page.getByRole('combobox')).toHaveAccessibleName('Payment Method, Visa *4242');
  await chooseCard(page, 'Work *4444');
  const change = await holdRequests(page, '**/current_user/subscription*');
  await button(page, 'Change Card').click();
  await expect(button(page, 'Change Card')).toHaveAttribute('aria-busy', 'true');
  await expect(button(page, 'Cancel')).toBeHidden();
  change.release();
  await expect(page.getByRole('combobox')).toHaveAccessibleName('Payment Method, Work *4444');

  await button(page, 'Manage membership').click();
  await radio(page, '$99.90 / year').click();
  await button(page, 'Update Billing Cycle').click();
  await expect(page.getByText('Your plan renews in 365 days.')).toBeVisible();
  await expect(button(page, 'Close modal')).toBeHidden();
  await button(page, 'Done, close modal').click();
  await expect(page.getByText('$99.90 / year • Renews')).toBeVisible();

  async function cancel() {
    await tap(button(page, 'Cancel Membership'));
    await page.getByRole('alert').getByRole('button', { name: 'Cancel Membership' }).click();
  }
  await button(page, 'Manage membership').click();
  const body = { errors: [{ message: 'Not right now' }] };
  await backend.fail({ path: '/api/v5/current_user/subscription', times: 1, status: 422, body });
  await cancel();
  await expect(page.getByText('Not right now')).toBeVisible();
  await button(page, 'Done, close modal').click();
  await cancel();
  await expect(page.getByText('offer won’t renew')).toBeVisible();
  expect(await booksOf(backend, 'ana')).toMatchObject({
    subscription: { subscription_level_id: 5, status: 'canceling' },
    charges: [{ cardId: 1011, cents: 9990 }],
  });
  await button(page, 'Continue Exploring').click();
  await expect(page.getByRole('tab', { name: 'Search' })).toHaveAttribute('aria-selected', 'true');
});

for (const [fault, zip, cardRefusals] of [
  ['has no zip code', null, {}],
  ['is refused for its zip code', '10014', { 1011: 'cc_incorrect_zip' }],
] as const)
  test(`cash is bought on its screen with a card that ${fault}`, async ({
    page,
    backend,
    openAs,
  }) => {
    const [usual, work] = (await booksOf(backend, 'ana')).cards;
    const cards = [usual, { ...work, zip }];
    await backend.change({ members: { ana: { cards, flags: newLook, ledger: { cardRefusals } } } });
    await openAs('ana', CASH);
    await expect(button(page, 'Open Wallet')).toHaveText('$84.50');
    const title = page.getByRole('heading', { name: 'Get a bigger bonus' });
    await expect(title.locator('..')).toContainText(/ENDS IN \d DAYS/);
    await radio(page, 'Pay $100').click();
    await chooseCard(page, 'Work *4444');
    await button(page, 'Purchase').click();

    if (zip) await button(page, 'Done, close modal').click();
    await page.getByLabel('Zip Code').fill('10001');
    await button(page, 'Update Card').click();
    await expect(page.getByTestId('TopUpModal')).toBeHidden();

    const path = '/api/v5/savora_cash/purchase_offers';
    await backend.fail({ path, times: 1, booked: true, delay: 3000, status: 502 });
    await button(page, 'Purchase').click();
    await expect(page.getByText('Confirming Purchase')).toBeVisible();
    await expect(page.getByText('Savora Cash added to wallet').first()).toBeAttached();
    await expect(page.getByText('Confirming Purchase')).toBeHidden();

    const books = await booksOf(backend, 'ana');
    expect(books.charges).toMatchObject([{ cardId: 1011, cents: 10_000 }]);
    expect(Number(books.cash_balance)).toBe(199.5);
    await expect(page.getByText('$269.10')).toBeVisible();
  });

test('the welcome to the free level shows when it is asked for, once', async ({ page, openAs }) => {
  const flag = 'permanent-cache-store/show-freemium-promotion';
  await openAs('ana');
  await expect(page.getByRole('tab', { name: 'Search' })).toBeVisible();
  await page.evaluate((key) => localStorage.setItem(key, 'btrue'), flag);
  await page.reload();
  await expect(page.getByText('Get up to 5% back')).toBeVisible();
  await button(page, 'Sounds great!').click();
  await expect(page.getByText('Get up to 5% back')).toBeHidden();
  await expect.poll(() => page.evaluate((key) => localStorage.getItem(key), flag)).toBe('bfalse');
});

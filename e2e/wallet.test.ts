import type { Page } from '@playwright/test';
import { type BackendControl, expect, test } from './app';
import { button } from './buttons';
import { tapTwice } from './finger';
import { goBack } from './goBack';
import { restaurantCards } from './home';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const WALLET = '?link=savora://wallet';
const CARDS = '?link=savora://settings/payment-types';
const asList = { enable_discovery_home: false };

const purchaseButton = (page: Page) => button(page, /^Purchase$/);

async function booksOf(backend: BackendControl, name: string) {
  const member = (await backend.state()).members[name];
  if (!member) throw new Error(`The backend has no member "${name}"`);
  return { ...member.wallet, cards: member.cards, charges: member.ledger.charges };
}

async function chooseCard(page: Page, name: string) {
  await page.getByRole('combobox').click();
  await button(page, name).click();
  await expect(page.getByRole('combobox')).toHaveAccessibleName(`Payment Method, ${name}`);
}

async function openCardMenu(page: Page, lastFour: string) {
  await expect(page.getByText('Cancel', { exact: true })).toBeHidden();
  await pressUntil(
    (limit) => button(page, `ending in ${lastFour}`).click(limit),
    button(page, 'Remove'),
  );
}

test('a member buys cash with another card, once, and the wallet agrees with the books', async ({
  page,
  backend,
  openAs,
}) => {
  await openAs('ana', WALLET);
  await expect(page.getByText('$154.10').filter({ visible: true })).toBeVisible();
  await button(page, 'ADD FUNDS').click();

  const option = page.getByRole('radio', { name: 'Pay $100' });
  await option.click();
  await expect(purchaseButton(page)).toBeVisible();
  await option.click();
  await expect(purchaseButton(page)).toBeHidden();
  await option.click();
  await chooseCard(page, 'Work *4444');

  await backend.fail({ path: '/api/v5/savora_cash/purchase_offers', times: 1, delay: 1500 });
  await tapTwice(page, purchaseButton(page));
  await page.getByRole('radio', { name: 'Pay $500' }).click();
  await expect(option).toBeChecked();
  await expect(page.getByText("We've added $115 to your Savora Pass!")).toBeVisible();

  const books = await booksOf(backend, 'ana');
  expect(books.charges).toMatchObject([{ cardId: 1011, cents: 10_000 }]);
  expect(Number(books.cash_balance)).toBe(199.5);
  await expect(page.getByTestId('TopUpModal')).toBeHidden();
  await expect(page.getByText('$199.50')).toBeVisible();
  await expect(page.getByText('$269.10').filter({ visible: true })).toBeVisible();

  await button(page, 'Start exploring locations').click();
  // Five seconds later a prompt covers the tabs.
  const search = page.getByRole('tab', { name: 'Search', includeHidden: true });
  await expect(search).toHaveAttribute('aria-selected', 'true');
});

test('after a bill the wallet shows what the books have left, and what was earned', async ({
  page,
  backend,
  openAs,
}) => {
  const wallet = { cash_balance: 25, accounts: (await booksOf(backend, 'ana')).accounts.slice(1) };
  await backend.change({ members: { ana: { wallet, flags: { enable_async_payments: false } } } });
  await openAs('ana', WALLET);
  await expect(page.getByText('$54.60').filter({ visible: true })).toBeVisible();
  await followPayLink(page);
  await button(page, 'Review transaction').click();
  await page.getByRole('radio', { name: 'Apply All Savings' }).click();
  await button(page, 'Pay $24.18').click();
  await expect(page.getByText('Payment Successful')).toBeVisible();

  const books = await booksOf(backend, 'ana');
  expect(books).toMatchObject({ charges: [{ cents: 2418 }], unspent_savings: '13.10' });
  expect(Number(books.cash_balance)).toBe(0);
  await expect(page.getByText('Total Balance').locator('..')).toContainText('$30.35');

  // Unread, the news would open again.
  await button(page, 'Done').click();
  await expect(page.getByText('Payment Successful')).toBeHidden();
  await page.reload();
  await button(page, /^Savora Cash Back \$13\.10/).click();
  await expect(page.getByText('+ $0.75')).toBeVisible();
});

for (const [fault, zip, cardRefusals] of [
  ['has no zip code', null, {}],
  ['is refused for its zip code', '10014', { 1011: 'cc_incorrect_zip' }],
] as const)
  test(`a card that ${fault} is corrected on the way, and then pays`, async ({
    page,
    backend,
    openAs,
  }) => {
    const [usual, work] = (await booksOf(backend, 'ana')).cards;
    const cards = [usual, { ...work, zip }];
    await backend.change({ members: { ana: { cards, ledger: { cardRefusals } } } });
    await openAs('ana', WALLET);
    await button(page, /^Savora Cash \$84\.50/).click();
    await page.getByRole('radio', { name: 'Pay $50,' }).click();
    await chooseCard(page, 'Work *4444');
    await purchaseButton(page).click();
    if (zip) {
      await expect(page.getByText('The zip code of this card is not correct.')).toBeVisible();
      await button(page, 'Done').click();
    }

    await expect(page.getByLabel('Zip Code')).toBeVisible();
    await expect(button(page, 'Update Card')).toBeHidden();
    await page.getByLabel('Zip Code').fill('11211');
    await button(page, 'Update Card').click();
    await expect(page.getByRole('combobox')).toContainText('Work *4444');
    expect((await booksOf(backend, 'ana')).charges).toEqual([]);

    await purchaseButton(page).click();
    await expect(page.getByText('Purchase Successful')).toBeVisible();
    expect((await booksOf(backend, 'ana')).charges).toMatchObject([{ cardId: 1011, cents: 5000 }]);
  });

test('a low house account is topped up with its own option, though the reply is lost', async ({
  page,
  backend,
  openAs,
}) => {
  const [lucia] = (await booksOf(backend, 'ana')).accounts;
  const wallet = { cash_balance: 0, accounts: [{ ...lucia, balance: '29.99' }] };
  const flags = { ...asList, enable_new_prepurchase: true };
  await backend.change({ members: { ana: { wallet, offers: [], flags } } });
  await backend.fail({ path: '/api/v2/gift_card_purchases.json', status: 502, booked: true });
  await openAs('ana');

  const banner = button(page, 'Your balance is getting low');
  await expect(banner).toContainText('Pay $50, Get $60 ($10 Bonus)');
  await banner.click();
  await expect(page.getByRole('radio', { name: 'Pay $50' })).toBeChecked();
  await purchaseButton(page).click();

  await expect(page.getByText("We've added $60 to your House Account!")).toBeVisible();
  await expect(page.getByTestId('groupTile')).toContainText('$89.99');
  await expect(page.getByText('Your balance is getting low')).toBeHidden();
  expect((await booksOf(backend, 'ana')).charges).toMatchObject([{ cents: 5000 }]);
});

test('a member chooses the default card, and removes another once the backend lets them', async ({
  page,
  backend,
  openAs,
}) => {
  await openAs('ana', CARDS);
  await openCardMenu(page, '4444');
  await button(page, 'Set as default').click();
  await expect(button(page, 'ending in 4444')).toContainText('Default');

  await backend.fail({ path: '/api/v1/users/remove_cc.json', status: 500, times: 1 });
  await openCardMenu(page, '4242');
  await button(page, 'Remove').click();
  await button(page, 'Done').click();
  await openCardMenu(page, '4242');
  await button(page, 'Remove').click();
  await expect(page.getByText('••••4242')).toHaveCount(0);
  expect((await booksOf(backend, 'ana')).cards).toMatchObject([{ id: 1011 }]);
});

test('the card that pays the plan stays', async ({ page, backend, openAs }) => {
  await backend.change({ members: { cleo: { flags: { enable_booking_assistant_modal: false } } } });
  await openAs('cleo', WALLET);
  await expect(button(page, /^Savora Cash \$212\.00/)).toBeVisible();
  await button(page, 'ending in 4242').click();
  await expect(page.getByText('Linked cards')).toBeVisible();
  await openCardMenu(page, '4242');
  await button(page, 'Remove').click();
  await expect(page.getByText('That card is currently in use')).toBeVisible();
  expect((await booksOf(backend, 'cleo')).cards).toHaveLength(1);
});

test('a member without a card is asked for one, and the wallet reminds them', async ({
  page,
  backend,
  openAs,
}) => {
  await backend.change({ members: { ben: { flags: asList } } });
  await openAs('ben');
  await expect(button(page, 'Skip')).toBeVisible();

  await page.reload();
  await expect(button(page, 'Missing payment method')).toBeVisible();
});

test('a card without a zip code is asked about at the next start', async ({
  page,
  backend,
  openAs,
}) => {
  const [card] = (await booksOf(backend, 'gita')).cards;
  await backend.change({ members: { gita: { cards: [{ ...card, zip: null }] } } });
  await openAs('gita');
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('*4242');

  await page.reload();
  const alert = page.getByRole('dialog', { name: 'Credit Card Verification Required' });
  await alert.getByRole('button', { name: 'Payment Methods' }).click();
  await expect(page.getByLabel('Zip Code')).toBeVisible();
});

test('a report that is left by the back key is gone, and "Support" leads to the help', async ({
  page,
  openAs,
}) => {
  await openAs('jack');
  await button(page, 'Need Help?').click();
  await page.getByLabel('Tell us about your issue').fill('Never mind');
  await goBack(page);
  await button(page, 'app settings drawer').click();
  await button(page, 'Support').click();
  await expect(page.getByText('Support & Help')).toBeVisible();
  await expect(page.getByLabel('Tell us about your issue')).toHaveCount(0);
});

test('the wallet that the rewards open has the home screen behind it', async ({ page, openAs }) => {
  await openAs('ana', '?link=savora://rewards');
  await button(page, '$12.35 Savora Cash Back').click();
  await button(page, 'Go Back').click();
  await expect(restaurantCards(page).first()).toBeVisible();
});

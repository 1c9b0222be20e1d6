/*
 * Checks the history and its receipts against the backend's ledger, from single cents up to a list
 * of thousands of entries. The tests book bills and purchases directly with `send` or replace the
 * ledger with `backend.change`, both before the app opens, and then read the rows and receipts as
 * a member would. `savedPieces` looks into the browser's own database, to tell when the history is
 * stored well enough to do without the server.
 */
import type { Page } from '@playwright/test';
import { formatCurrency } from '@/core/money';
import { required } from '@/core/wire';
import { longHistory } from '../backend/data/history';
import { type BackendControl, expect, test } from './app';
import { DOWNTOWN } from './positions';

test.use({
  permissions: ['geolocation', 'notifications', 'clipboard-read', 'clipboard-write'],
  geolocation: DOWNTOWN,
});

const HISTORY = '?link=savora://history';

const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const receipt = (page: Page) => page.getByTestId('HistoryTransaction');
const ana = async (backend: BackendControl) => required((await backend.state()).members.ana);

const inDollars = (cents: number) => formatCurrency(cents / 100);

/** As the app would ask it of the backend. */
async function send(backend: BackendControl, path: string, body: object) {
  // Acts as Ana, like the `ana` helper, so the bookings land in the ledger that the tests read.
  const headers = { Authorization: 'Bearer token-ana' };
  const reply = await fetch(backend.url + path, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });
  expect(reply.status).toBe(200);
}

test('history and receipts agree with the books, to the cent', async ({
  openAs,
  page,
  backend,
}) => {
  // Less than the bill, so that the payment is split between cash and card and both show on the
  // receipt.
  await backend.change({ members: { ana: { wallet: { cash_balance: '20.07' } } } });
  // A typed bill of $118.33 at Casa Marisol, of which $18.05 are gratuity.
  await send(backend, '/api/v3/current_user/credits.json', {
    location_id: 10003,
    tip: { amount: 1001, stripe_source_id: 1010 },
    transaction: { amount: 118.33, auto_gratuity: 18.05, charge_stripe_source_id: 1010 },
  });
  const { cashOffers } = await backend.state();
  // With a bonus, the amount received can differ from the amount paid: the receipt has to head
  // with the first and show the second at the card.
  const offer = required(cashOffers.find(({ bonus_amount }) => Number(bonus_amount) > 0));
  await send(backend, '/api/v5/savora_cash/purchase_offers', {
    savora_cash_purchase: { savora_cash_offer_id: offer.gco_id, stripe_source_id: 1010 },
  });
  // In the order of the two requests above: first the bill, then the purchase of cash.
  const [forBill = 0, forCash = 0] = (await ana(backend)).ledger.charges.map(({ cents }) => cents);

  await openAs('ana', HISTORY);
  await row(page, /Casa Marisol \$100\.28/).click();
  // The whole payment is the card's charge plus the 2007 cents of cash. The card's line leaves out
  // the fees, 1001 of tip and 1805 of gratuity, 2806 together, which have lines of their own. The
  // row in the list shows $118.33 less $18.05, so $100.28.
  await expect(receipt(page).getByRole('heading').first()).toHaveText(inDollars(forBill + 2007));
  await expect(receipt(page)).toContainText(
    `Savora Cash$20.07Visa *4242${inDollars(forBill - 2806)}`,
  );
  await expect(receipt(page)).toContainText('Fees$28.06Tip$10.01Auto Gratuity$18.05');

  await row(page, 'Back').click();
  await row(page, /Savora Cash.*Credit Purchased/)
    .first()
    .click();
  await expect(receipt(page).getByRole('heading')).toHaveText(formatCurrency(offer.get_amount));
  await expect(receipt(page)).toContainText(`Visa *4242${inDollars(forCash)}`);
});

test('a gift is found by its recipient, its code copied, and it is revoked', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana', HISTORY);
  await expect(page.getByText('Active Orders')).toBeVisible();
  // The wheel scrolls what lies under the pointer, hence the hover first.
  await row(page, 'Bill Paid').first().hover();
  await page.mouse.wheel(0, 300);
  await page.getByLabel('Search box').tap();
  await page.keyboard.type('bén', { delay: 50 });
  await expect(page.getByText('Active Orders')).toBeHidden();
  await row(page, 'Gift Sent').click();
  await row(page, 'Copy code').click();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('GIFTFOR-YOU1-0008002');

  // Only the first DELETE fails, so the second try, from the reopened receipt, goes through.
  await backend.fail({ path: '*/gifts', method: 'DELETE', status: 500, times: 1 });
  await row(page, 'Revoke Gift').click();
  await expect(page.getByText('Could not revoke this gift')).toBeVisible();
  await row(page, 'Done').click();
  await row(page, 'Return').click();

  await row(page, 'Gift Sent').click();
  await row(page, 'Revoke Gift').click();
  await expect(page.getByText('Your gift was successfully revoked')).toBeVisible();
  await row(page, 'Done').click();
  await row(page, 'Gift Sent').click();
  await expect(row(page, 'Copy code')).toBeVisible();
  await expect(row(page, 'Share')).toBeVisible();
  await expect(row(page, 'Revoke Gift')).toBeHidden();
});

test('a long history is there to its end, also after a restart without the server', async ({
  openAs,
  open,
  page,
  backend,
}) => {
  const history = longHistory((await ana(backend)).ledger.history, 5000);
  // Follows the last entry under a title of its own, so that the end of the list can be
  // recognised.
  history.push({ ...required(history.at(-1)), id: 1, title: 'The Very First' });
  await backend.change({ members: { ana: { ledger: { history } } } });
  await openAs('ana', HISTORY);
  await expect(row(page, 'Bill Paid').first()).toBeVisible();
  // The server may fail only once all pieces are stored; an earlier restart would find a history
  // cut short.
  await expect.poll(() => savedPieces(page), { timeout: 45_000 }).toBe(50);

  await backend.fail({ path: '*history*', status: 500 });
  await open(HISTORY);
  await row(page, 'Bill Paid').first().hover();
  // Scrolls again on every try, as a single turn of the wheel may not reach the end.
  await expect(async () => {
    await page.mouse.wheel(0, 600_000);
    await expect(row(page, 'The Very First')).toBeInViewport({ ratio: 1, timeout: 1000 });
  }).toPass();
  // Only a small part of the thousands of rows may be in the page at once.
  expect(await row(page, /\$/).count()).toBeLessThan(120);

  await row(page, 'The Very First').click();
  await expect(page.getByTestId('HistoryTransaction.Content')).toBeVisible();
});

/**
 * Counts the stored keys that contain "history". It stands below the test that uses it, which
 * works because tests run after the whole module is loaded.
 */
const savedPieces = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const opening = indexedDB.open('large');
        opening.onsuccess = () => {
          const keys = opening.result.transaction('texts').objectStore('texts').getAllKeys();
          keys.onsuccess = () =>
            resolve(keys.result.filter((key) => /history/.test(`${key}`)).length);
        };
      }),
  );

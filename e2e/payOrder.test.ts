import type { Locator, Page } from '@playwright/test';
import { required } from '@/core/wire';
import { stops } from '../walk/stops';
import { openStop } from '../walk/walker';
import { expectAccessible } from './accessibility';
import { type BackendControl, test as base, expect } from './app';
import { browserWalker } from './browserWalker';
import { button } from './buttons';
import { enterAmount } from './enterAmount';
import { holdRequests } from './holdRequests';
import { addItem, payOrder, proceedTo } from './payOrder';
import { pressUntil } from './pressUntil';

const SEND = '/api/v5/pos/orders/';
const VISA = 1010;
const newFlow = { enable_new_checkout_flow: 'treatment' };

/** Opens the menu of Olive & Thyme for Ana, who has $10 of cash and no reward. */
const test = base.extend<{ openMenu: (flags?: Record<string, string | boolean>) => Promise<void> }>(
  {
    openMenu: ({ page, backend, openAs }, use) =>
      use(async (flags = {}) => {
        const stop = required(stops.find(({ title }) => title === 'OnlineOrder (home 2)'));
        const ana = { wallet: { cash_balance: 10, accounts: [] }, offers: [] };
        const setting = { flags, state: { members: { ana } }, shows: 'All Day' };
        // A delivery starts with the address that is known by then.
        const walker = browserWalker(page, async () => {
          await Promise.all([page.waitForResponse(/user_addresses/), openAs('ana')]);
        });
        await openStop({ ...stop, ...setting }, walker, backend);
      }),
  },
);

test.use({ geolocation: { latitude: 40.7321, longitude: -74.0053 } });

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const row = (page: Page, label: string) => page.getByText(label, { exact: true }).locator('..');

/** Whether a finger there would land on it. */
const isInTheWay = (target: Locator) =>
  target.evaluate((view) => {
    const { x, y, width, height } = view.getBoundingClientRect();
    const touched = document.elementFromPoint(x + width / 2, y + height / 2);
    // The frame around it would be in the way too.
    return view.contains(touched) || touched?.contains(view);
  });

async function books(backend: BackendControl) {
  const { wallet, ledger } = required((await backend.state()).members.ana);
  const charges = ledger.charges.map(({ cardId, cents }) => [cardId, cents]);
  return {
    paid: { charges, cash: Number(wallet.cash_balance) },
    id: required(ledger.history[0]).id,
  };
}

test('a member orders for pickup, and follows the order', async ({ page, openMenu, backend }) => {
  await openMenu();
  await addItem(page, 'Rosemary Fries', 'Chili Honey', 'Warm');
  await addItem(page, 'Olive Oil Cake');
  await addItem(page, 'Marinated Olives');
  const toast = page.locator('#root').getByText('Item added to your order');
  await expect(toast).toBeInViewport({ ratio: 1 });
  expect(await isInTheWay(toast)).toBe(false);
  await button(page, 'Review order (3)').click();
  await expect(button(page, /^1x Rosemary Fries/)).toContainText(/Pick a Dip: .*Chili Honey/);
  await expect(row(page, 'Items Subtotal')).toContainText('$19.10');
  await expect(row(page, 'Savings')).toContainText('- $10.00');
  await expectAccessible(page);

  // So quick a swipe that the browser hasn't yet counted it as a press.
  const olives = button(page, /^1x Marinated Olives/);
  await olives.hover({ position: { x: 300, y: 20 } });
  const { y = 0 } = (await olives.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(100, y + 20, { steps: 8 });
  await page.mouse.up();
  await button(page, 'Remove').click();
  await expect(row(page, 'Items Subtotal')).toContainText('$14.75');

  await button(page, /^1x Olive Oil Cake/).click();
  await button(page, 'Edit').click();
  await button(page, 'Update').click();

  await proceedTo(page, 'Tip Amount');
  await expectAccessible(page);
  await proceedTo(page, 'Total Due');
  await expectAccessible(page);
  await payOrder(page, '$8.27', 'Order Received');
  const { paid, id } = await books(backend);
  expect(paid).toEqual({ charges: [[VISA, 827]], cash: 0 });

  await backend.moveOrder(id);
  await button(page, 'Track my order').click();
  await expect(heading(page, 'Preparing your order')).toBeVisible();
  await expect(page.getByText(/^Ready .*at \d+:\d\d [AP]M$/)).toBeVisible();
  await expect(button(page, 'View Receipt')).toContainText('2 Items');
  await button(page, 'Get Help').click();
  await expect(button(page, 'Delivery Questions')).toBeHidden();
  await button(page, 'Other Issues').click();
  await expect(page.getByText('Issue with takeout/delivery')).toBeVisible();
});

test('help with an order waits for the restaurant’s number', async ({ page, backend, openAs }) => {
  const details = await holdRequests(page, '**/api/v6/app/locations/*');
  const stop = required(stops.find(({ title }) => title === 'PendingOrder (home 2)'));
  await openStop(
    { ...stop, steps: undefined },
    browserWalker(page, () => openAs('kim')),
    backend,
  );
  await button(page, 'Get Help').click();
  await expect(button(page, 'Get Help')).toHaveAttribute('aria-busy', 'true');
  details.release();
  await button(page, 'Order Questions').click();
  const call = page.waitForRequest(/^tel:./);
  await button(page, 'Call Restaurant').click();
  await call;
});

test('a delivery whose reply is lost is paid once', async ({ page, openMenu, backend }) => {
  await openMenu({ ...newFlow, enable_delivery: true });
  await addItem(page, 'Rosemary Fries', 'Chili Honey', 'Warm');
  await button(page, 'Review order (1)').click();
  await page.getByRole('textbox', { name: 'Phone Number' }).fill('212555');
  await expect(page.getByText('Phone Number is not a valid US format')).toBeVisible();
  await expect(button(page, 'Continue')).toBeHidden();
  await page.getByRole('textbox', { name: 'Phone Number' }).fill('2125550142');
  await page.getByText('By continuing I agree').click();
  await expect(button(page, 'Continue')).toBeHidden();
  await page.getByRole('checkbox').click();
  await expectAccessible(page);

  await proceedTo(page, 'Order Details');
  await expect(row(page, 'Delivery Fee')).toContainText('$4.99');
  await proceedTo(page, 'Driver Tip Amount');
  await enterAmount(page.getByRole('textbox').last(), '50');
  await expect(button(page, 'Continue')).toBeHidden();
  await enterAmount(page.getByRole('textbox').last(), '300');
  await proceedTo(page, 'Use my Savora balance');
  await page.getByRole('radio', { name: 'Use my Savora balance' }).click();

  await backend.fail({ path: SEND, booked: true, status: 502 });
  await payOrder(page, '$7.99', 'Order Received');
  const { paid, id } = await books(backend);
  expect(paid).toEqual({ charges: [[VISA, 799]], cash: 2.65 });

  await backend.moveOrder(id);
  await button(page, 'Track my order').click();
  await expect(page.getByText('Your driver has been assigned.')).toBeVisible();
  await expect(page.getByText('Phone: 2125550142')).toBeVisible();
  await button(page, 'Get Help').click();
  await button(page, 'Delivery Questions').click();
  await expect(page.getByText('Call your driver Theo')).toBeVisible();
});

test('an order of whose end nobody knows leaves its button busy, and comes to its end', async ({
  page,
  openMenu,
  backend,
}) => {
  await openMenu();
  await addItem(page, 'Olive Oil Cake');
  await button(page, 'Review order (1)').tap();
  await proceedTo(page, 'Tip Amount');
  await proceedTo(page, 'Total Due');
  await backend.fail({ path: SEND, booked: true, status: 502 });
  await backend.fail({ path: '/api/v5/*history*', status: 502 });
  const pay = button(page, /^Pay /);
  await pressUntil((limit) => pay.tap(limit), page.getByText('Still checking your order'));
  await button(page, 'Done').tap();
  await expect(pay).toHaveAttribute('aria-busy', 'true');
  await backend.mend();
  await expect(page.getByText('Order Received')).toBeVisible();
  await button(page, 'Track my order').tap();
  await expect(heading(page, 'Order placed')).toBeVisible();
  await expect(pay).toBeHidden();
});

test('after a sold-out item and a refused zip code, the rest is ordered', async ({
  page,
  openMenu,
  backend,
}) => {
  await openMenu();
  await addItem(page, 'Olive Oil Cake');
  await addItem(page, 'Marinated Olives');
  await button(page, 'Review order (2)').click();
  await proceedTo(page, 'Tip Amount');
  await proceedTo(page, 'Total Due');
  await backend.change({
    stock: { 10020: { 'olive-oil-cake': 'OUT_OF_STOCK' } },
    members: { ana: { ledger: { cardRefusals: { [VISA]: 'cc_incorrect_zip' } } } },
  });
  await payOrder(page, '$5.29', '- Olive Oil Cake');
  await button(page, 'Remove sold out items').click();
  await expect(row(page, 'Items Subtotal')).toContainText('$4.35');
  await button(page, '+ Add Items').click();
  await page.getByRole('textbox', { name: 'Search menu' }).fill('Olive Oil Cake');
  await expect(button(page, 'Olive Oil Cake')).toContainText('Temporarily unavailable');
  await button(page, 'Review order (1)').click();

  await proceedTo(page, 'Tip Amount');
  await proceedTo(page, 'Total Due');
  await page.getByRole('radio', { name: 'Maximize 5% Back' }).click();
  await payOrder(page, '$5.38', 'The zip code of this card is not correct.');
  await button(page, 'Done').click();
  await page.getByRole('textbox', { name: /zip/i }).fill('10011');
  await button(page, 'Update Card').click();
  await expect(page.getByText('Order Received').first()).toBeVisible();
  expect((await books(backend)).paid).toEqual({ charges: [[VISA, 538]], cash: 10 });
});

test('the minutes to the drop-off run down, though the order stays as it is', async ({
  page,
  openAs,
  backend,
}) => {
  await page.clock.install();
  const stop = required(stops.find(({ title }) => title === 'PendingOrder (home)'));
  await openStop(
    stop,
    browserWalker(page, () => openAs('ana')),
    backend,
  );
  const minutes = async () => {
    const label = await page.getByText(/^Drop-off ETA \d+ min/).textContent();
    return Number(label?.match(/\d+/)?.[0]);
  };
  const before = await minutes();
  await page.clock.fastForward('05:00');
  await expect.poll(minutes).toBeLessThanOrEqual(before - 5);
});

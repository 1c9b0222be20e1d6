import type { Locator, Page, Route } from '@playwright/test';
import { required } from '@/core/wire';
import { type Stop, stops } from '../walk/stops';
import { openStop, startApp } from '../walk/walker';
import { expectAccessible } from './accessibility';
import { test as base, expect } from './app';
import { browserWalker } from './browserWalker';
import { button } from './buttons';
import { goBack } from './goBack';
import { addItem } from './payOrder';
import { pressUntil } from './pressUntil';

const titles = {
  cornerBurger: 'OnlineOrder (home)',
  oliveMenu: 'OnlineOrder (home 2)',
  noodleRepublic: 'OnlineOrder (home 3)',
};

type OpenOrder = (where: keyof typeof titles, hour: string, more?: Partial<Stop>) => Promise<void>;

const test = base.extend<{ openOrder: OpenOrder }>({
  openOrder: ({ page, backend, openAs }, use) =>
    use(async (where, hour, more) => {
      await page.clock.install({ time: `2027-01-12T${hour}-05:00` });
      const stop = required(stops.find(({ title }) => title === titles[where]));
      const walker = browserWalker(page, async () => {
        await Promise.all([page.waitForResponse(/user_addresses/), openAs('ana')]);
      });
      await openStop({ ...stop, ...more }, walker, backend);
    }),
});

// Ana stands at her own door, with a phone whose clock is not the restaurant's.
test.use({
  geolocation: { latitude: 40.7321, longitude: -74.0053 },
  timezoneId: 'America/Los_Angeles',
});

const CONFIG = '**/locations/*/payment';

const choice = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

const follow = (page: Page, path: string) =>
  page.evaluate((link) => postMessage({ link }), `savora://brand/${path}`);

/** Presses "Order" on a restaurant's page that a link opens over the order. */
async function orderOnPage(page: Page, slug: string, title: string, shown: Locator) {
  await follow(page, slug);
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
  await pressUntil((limit) => button(page, 'Order').last().click(limit), shown);
}

/** Needs no timer, so it also works while the page's clock stands still. */
const nextLayout = (page: Page) =>
  page.evaluate(
    () => new Promise<void>((done) => new ResizeObserver(() => done()).observe(document.body)),
  );

test('a member switches to pickup, browses and searches the menu', async ({ page, openOrder }) => {
  await openOrder('oliveMenu', '13:00', {
    flags: { enable_delivery: true },
    shows: 'Drop-off ETA',
  });
  await expect(button(page, /Delivery Location/)).toContainText('Home');
  await choice(page, /^Pickup/).click();
  await page.clock.fastForward(120_000);

  await page.getByRole('tab', { name: 'Sides' }).click();
  await expect(page.getByRole('heading', { name: 'Sides' })).toBeInViewport();
  await page.clock.runFor(1000);
  await expect(page.getByRole('tab', { name: 'Sides', selected: true })).toBeInViewport();
  await expect(button(page, 'Charred Broccolini')).toContainText('Low stock');
  await expect(button(page, 'Truffle Potatoes')).toContainText('Temporarily unavailable');
  await expectAccessible(page);

  await choice(page, /^Pickup/).scrollIntoViewIfNeeded();
  await expect(page.getByRole('tab', { name: 'House Favorites', selected: true })).toBeVisible();

  const search = page.getByRole('textbox', { name: 'Search menu' });
  await search.fill('shakshuka');
  await expect(button(page, 'Shakshuka')).toBeDisabled();
  await expect(page.getByText('Available 06:00 AM - 11:00 AM EST')).toBeVisible();
  await search.fill('zzz');
  const noResults = button(page, /No Search Results in this Menu/);
  await noResults.click();
  await expect(search).toHaveValue('');
  await expect(choice(page, /^Pickup/)).toBeChecked();

  // As on a slow device: the list shrinks before its new rows have reported their layout.
  await search.fill('zzz');
  await expect(noResults).toBeVisible();
  await page.clock.pauseAt('2027-01-12T13:10-05:00');
  await search.fill('a');
  await nextLayout(page);
  await search.fill('olive oil');
  // It throws what a timer throws.
  await page.clock.runFor(1);
  await expect(page.getByTestId('MenuTile')).toHaveText([/Olive Oil Cake/]);
});

test('at a closed location a member schedules a pickup, then abandons it', async ({
  page,
  openOrder,
}) => {
  await openOrder('cornerBurger', '04:00');
  await button(page, /Corner Burger Chelsea/).click();
  await expect(page.getByText('Ordering is unavailable right now')).toBeVisible();
  await expect(button(page, 'Continue')).toBeHidden();

  await choice(page, /^Schedule/).click();
  await page.clock.fastForward('02:00');
  await button(page, 'Confirm').click();
  await expect(choice(page, /^Schedule/)).toBeChecked();
  await choice(page, /^Schedule/).click();
  await choice(page, /^5 PM/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Continue').click();
  await expect(button(page, /Order pickup/)).toContainText(/Tuesday, Jan 12 at 05:\d\d PM EST/);

  await pressUntil(
    (limit) => button(page, 'Double Smash Burger').click(limit),
    button(page, 'Add to order'),
  );
  await button(page, 'Add to order').click();
  await expect(button(page, /^Review order/)).toBeVisible();
  // "Back" belongs to the restaurant on top, not to the order that it covers.
  await follow(page, 'osteria-lucia');
  await expect(page.getByRole('heading', { name: 'Osteria Lucia', exact: true })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Abandon Order')).toBeHidden();
  await goBack(page);
  await expect(button(page, /^Review order/)).toBeVisible();
  await page.getByTestId('reviewBackButton').click();
  await button(page, 'Abandon Order').click();
  await expect(page.getByRole('heading', { name: 'Select Location' })).toBeInViewport();
});

test('a delivery whose kitchen closes becomes a pickup, and loses nothing unasked', async ({
  page,
  openOrder,
}) => {
  await page.route('**/menu.json', async (route) => {
    const response = await route.fetch();
    const feed = await response.json();
    const time_ranges = [
      { start: '11:00', end: '14:00' },
      { start: '17:00', end: '21:00' },
    ];
    for (const { day_periods } of feed.schedules)
      for (const period of day_periods) period.time_ranges = time_ranges;
    await route.fulfill({ response, json: feed });
  });
  await openOrder('oliveMenu', '13:00', {
    flags: { enable_delivery: true },
    shows: 'Drop-off ETA',
  });
  await addItem(page, 'Olive Oil Cake');
  await addItem(page, 'Dinner for Two', 'Warm');

  await page.clock.fastForward('01:00:00');
  await expect(page.getByText('Ordering is unavailable right now')).toBeVisible();
  await page.getByTestId('reviewBackButton').click();
  await expect(button(page, 'Abandon Order')).toBeVisible();
  await button(page, 'Cancel').click();

  await choice(page, /^Schedule/).click();
  await choice(page, /^5 PM/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Continue').click();
  await button(page, 'Review order (2)').click();
  await expect(button(page, /^1x Dinner for Two/)).toContainText('No longer on the menu');
  await button(page, 'Continue').click();
  await expect(page.getByText('Invalid Items')).toBeVisible();
});

test('an order at another restaurant begins anew, and asks before the basket goes', async ({
  page,
  openOrder,
}) => {
  await openOrder('oliveMenu', '13:00');
  await addItem(page, 'Olive Oil Cake');
  await expect(button(page, /^Review order/)).toBeVisible();
  await follow(page, 'corner-burger/order');
  await button(page, 'Abandon Order').click();
  await expect(button(page, /Corner Burger Chelsea/).last()).toBeInViewport();
  await expect(button(page, /^Review order/)).toBeHidden();

  // So does one at another location of the same restaurant.
  await button(page, /Corner Burger Midtown West/)
    .last()
    .click();
  await expect(page.getByText('456 W 43rd St, New York, NY')).toBeVisible();
  const search = page.getByRole('textbox', { name: 'Search menu' });
  await orderOnPage(page, 'corner-burger', 'Corner Burger Chelsea', search);
  await expect(page.getByText('219 W 23rd St, New York, NY')).toBeInViewport();
});

test('an order stays, though the page of its restaurant names a location without orders', async ({
  page,
  openOrder,
}) => {
  await openOrder('cornerBurger', '19:00');
  await follow(page, 'sushi-koyo/order');
  await button(page, /Sushi Koyo Midtown East/)
    .last()
    .click();
  await addItem(page, 'Spicy Tuna Roll');
  const review = button(page, /^Review order/);
  await orderOnPage(page, 'sushi-koyo', 'Sushi Koyo West Village', review);
  await review.click();
  await expect(page.getByText('Items Subtotal')).toBeVisible();
});

test('a touch on the map while the menu loads leaves the chosen location', async ({
  page,
  openOrder,
}) => {
  await openOrder('cornerBurger', '13:00');
  const pill = button(page, 'Show the map or the list');
  await pill.click();
  await page.clock.runFor(1000);
  await pill.click();
  await page.clock.runFor(1000);

  const held = new Promise<Route>((hold) => page.route('**/menu.json', hold, { times: 1 }));
  await button(page, /Corner Burger Chelsea/).click();
  const menu = await held;
  await page.touchscreen.tap(250, 150);
  await menu.continue();
  await expect(button(page, 'Double Smash Burger').first()).toBeVisible();
});

test('a mode and a menu that are chosen at once stay', async ({ page, backend, openAs }) => {
  await page.clock.install({ time: '2027-01-12T09:00-05:00' });
  const walker = browserWalker(page, async () => {
    await Promise.all([page.waitForResponse(/user_addresses/), openAs('ana')]);
  });
  await startApp({ flags: { enable_delivery: true } }, walker, backend);
  // As on a busy phone: what waits for a quiet moment comes after the member's finger.
  await page.evaluate((title) => {
    window.requestIdleCallback = (task) => window.setTimeout(task, 2000);
    return walkGuide?.open(title);
  }, titles.oliveMenu);
  await choice(page, /^Pickup/).click();
  await choice(page, 'All Day').click();
  await page.clock.runFor(2000);
  await expect(choice(page, /^Pickup/)).toBeChecked();
  await expect(choice(page, 'All Day')).toBeChecked();

  // The address is known as it is to whoever waits.
  await choice(page, /^Delivery/).click();
  await expect(button(page, /Delivery Location/)).toContainText('Home');
});

test('the way back stands above the locations, for whoever can have a delivery too', async ({
  page,
  openOrder,
}) => {
  await openOrder('cornerBurger', '13:00', { flags: { enable_delivery: true } });
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Select Location' })).toBeHidden();
});

test('a menu that fails leads back to the locations', async ({ page, openOrder }) => {
  const faults = [{ path: '/api/v5/orders/*/menu.json', status: 500 }];
  await openOrder('cornerBurger', '13:00', { faults });
  await button(page, /Corner Burger Chelsea/).click();
  await expect(page.getByText('Unable to load menu for that location.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByRole('heading', { name: 'Select Location' })).toBeInViewport();
});

test('a location without a menu here leads to its own website, unless the member went back', async ({
  page,
  openOrder,
}) => {
  await openOrder('noodleRepublic', '13:00');
  const held = new Promise<Route>((hold) => page.route(CONFIG, hold, { times: 1 }));
  const row = page.getByTestId('LocationRadioButton');
  await row.click();
  await page.getByTestId('reviewBackButton').click();
  await Promise.all([page.waitForResponse(CONFIG), (await held).continue()]);
  await page.clock.runFor(1000);
  await expect(page.getByRole('dialog')).toBeHidden();

  await row.click();
  await expect(page.getByRole('dialog', { name: 'Order Online' })).toContainText(
    'Order on our website',
  );
});

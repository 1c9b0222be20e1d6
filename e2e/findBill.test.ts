import type { Page, Route } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { holdUpCode, installCamera } from './camera';
import { chooseRestaurant, enterNumber, modalButton, pressPay } from './findBill';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';
import { untilCatalogIsSaved } from './savedCatalog';

const LUCIA = 10001;
const EMBER_PIZZA = 10002;
const SUSHI_KOYO = 10004;

/** On the tip page of either flow. */
const BILL_LINK = /View Receipt|View your bill/;

test.use({
  permissions: ['geolocation', 'notifications', 'camera'],
  geolocation: DOWNTOWN,
});

const modal = (page: Page, name: string) => page.getByRole('dialog', { name });

/** The tip page is there, with this bill. */
async function expectBill(page: Page, number: string, total: string) {
  const receipt = modal(page, `Check ${number}`);
  await pressUntil((limit) => modalButton(page, BILL_LINK).click(limit), receipt);
  await expect(receipt.getByText('Order Total').last().locator('..')).toContainText(total);
}

for (const flow of ['control', 'treatment'])
  test.describe(flow === 'control' ? 'in the usual flow' : 'in the new flow', () => {
    test.beforeEach(({ backend }) => {
      const flags = { enable_new_checkout_flow: flow, enable_async_payments: flow !== 'control' };
      return backend.change({ members: { ana: { flags } } });
    });

    test('a bill is found by its number, after a change of restaurant', async ({
      openAs,
      page,
    }) => {
      await openAs('ana');
      await pressPay(page);
      await chooseRestaurant(page, 'Juniper & Rye SoHo');
      await modalButton(page, '45').click();
      await enterNumber(page, '418');
      await expectBill(page, '45418', '$47.36');

      const list = modal(page, "Select Where You're Paying");
      await pressUntil((limit) => modalButton(page, /^Back$/).click(limit), list);
      await chooseRestaurant(page, 'Osteria Lucia');
      await enterNumber(page, '417');
      await expectBill(page, '417', '$50.00');
    });

    test('a link starts the app and brings its bill', async ({ openAs, open, page }) => {
      await openAs('ana');
      await untilCatalogIsSaved(page);
      await open(`?link=${encodeURIComponent('savora://pay?location=LUCIA&ticket=417')}`);
      await expectBill(page, '417', '$50.00');
    });

    test('a bill is found by its table, among two', async ({ openAs, page, backend }) => {
      await openAs('ana');
      await followPayLink(page, `l=${LUCIA}&table=99`);
      await modal(page, 'We can’t find your check').getByRole('button', { name: 'Done' }).click();
      await page.getByRole('textbox', { name: 'Table Number' }).fill('9');
      const checks = modalButton(page, 'Check 420');
      await pressUntil((limit) => modalButton(page, 'Next').click(limit), checks.first());
      await expect(checks).toHaveCount(2);

      await backend.change({ bills: { [`${LUCIA}04`]: { isClosed: true } } });
      await modalButton(page, 'Refresh').click();
      await expect(checks).toHaveCount(1);
      await pressUntil((limit) => checks.click(limit), modal(page, 'Check 420'));
      await modalButton(page, 'Continue to payment').click();
      await expect(modalButton(page, BILL_LINK)).toBeVisible();
    });

    test('a bill is picked from the list, unless it was paid meanwhile', async ({
      openAs,
      page,
      backend,
    }) => {
      await openAs('ana');
      await followPayLink(page, `l=${EMBER_PIZZA}`);
      await page.getByRole('radio', { name: 'Bill $47.36' }).click();
      await expect(modalButton(page, 'Continue')).toBeVisible();
      await backend.change({ bills: { [`${EMBER_PIZZA}02`]: { isClosed: true } } });
      await modalButton(page, 'Refresh').click();
      await expect(page.getByText('We found 5 open ticket(s)')).toBeVisible();
      await expect(modalButton(page, 'Continue')).toBeHidden();

      await page.getByRole('radio', { name: 'Bill $329.50' }).click();
      await modalButton(page, 'Continue').click();
      await expectBill(page, '419', '$329.50');
    });

    test('a bill is found by its code, but not by another restaurant’s', async ({
      openAs,
      page,
    }) => {
      const code = (place: string) =>
        `https://app.savora.example/checkout/?location=${place}&ticket=417`;
      await installCamera(page);
      await openAs('ana');
      await followPayLink(page, `l=${SUSHI_KOYO}`);
      await expect(page.getByText('Scan to pay your bill')).toBeVisible();
      await holdUpCode(page, code('LUCIA'));
      await expect(modal(page, 'Wrong location')).toBeVisible();

      await holdUpCode(page, code(`POS${SUSHI_KOYO}`));
      const tipPage = modalButton(page, BILL_LINK);
      await pressUntil((limit) => modalButton(page, 'Done').click(limit), tipPage);
      await expectBill(page, '417', '$50.00');
    });

    test('an amount is typed', async ({ openAs, page }) => {
      await openAs('ana');
      await pressPay(page);
      await chooseRestaurant(page, 'Golden Pagoda');
      await expect(page.getByPlaceholder('$0.00')).toBeFocused();
      await page.keyboard.type('50');
      await expect(page.getByPlaceholder('$0.00')).toHaveValue('$0.50');
      await expect(modalButton(page, 'Next')).toBeHidden();
      await page.keyboard.type('25');
      await modalButton(page, 'Next').click();
      await modalButton(page, 'Continue to payment').click();
      await expect(modal(page, flow === 'control' ? 'Review' : 'Gratuity')).toContainText('$50.25');
    });
  });

test('a failed search keeps the number', async ({ openAs, page, backend }) => {
  await backend.fail({ path: '/api/v6/app/ticket_queries', status: 500, times: 1 });
  await openAs('ana');
  await followPayLink(page, `l=${LUCIA}`);
  await enterNumber(page, '417');
  await modal(page, 'Server Error').getByRole('button', { name: 'Done' }).click();
  await modalButton(page, 'Next').click();
  await expectBill(page, '417', '$50.00');
});

test('a list of bills that can’t be read isn’t taken for an empty one', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v6/app/ticket_queries', status: 500 });
  await openAs('ana');
  await followPayLink(page, `l=${EMBER_PIZZA}`);
  await expect(modal(page, 'Select your Bill')).toContainText('Server Error');
  await backend.mend();
  await modalButton(page, 'Try again').click();
  await expect(page.getByText('We found 6 open ticket(s)')).toBeVisible();
});

test('a restaurant or a check that isn’t found is told', async ({ openAs, page }) => {
  await openAs('ana');
  await pressPay(page);
  await page.getByPlaceholder('Search name or zip code').fill('xyzzy');
  await expect(page.getByText('No restaurants found')).toBeVisible();
  await chooseRestaurant(page, 'Osteria Lucia');
  await enterNumber(page, '999');
  await modal(page, 'We can’t find your check').getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('textbox', { name: 'Check Number' })).toHaveValue('999');
});

test.describe('where nobody knows the member’s position', () => {
  test.use({ geolocation: undefined });
  test('the restaurant is found by its name', async ({ openAs, page, backend }) => {
    await backend.change({ members: { ana: { wallet: { location: null } } } });
    await openAs('ana');
    await pressPay(page);
    await expect(page.getByText('Type the name of your restaurant')).toBeVisible();
    await chooseRestaurant(page, 'Osteria Lucia');
  });
});

test('a restaurant that answers after the member has chosen another is dropped', async ({
  openAs,
  page,
}) => {
  const slowSetUp = `**/locations/${EMBER_PIZZA}/payment`;
  let answer = () => {};
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route(slowSetUp, (route) => held.then(() => route.continue()));
  await openAs('ana');
  await pressPay(page);
  await chooseRestaurant(page, 'Ember Pizza');
  await modalButton(page, /^Back$/).click();
  await chooseRestaurant(page, 'Osteria Lucia');
  await expect(modal(page, 'Checkout')).toBeVisible();

  const reply = page.waitForResponse(slowSetUp);
  answer();
  await (await reply).finished();
  const search = page.waitForRequest('**/ticket_queries');
  await enterNumber(page, '417');
  expect((await search).postDataJSON()).toMatchObject({ location_id: LUCIA });
});

test('what a link tells of its bill is not looked up at another restaurant', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  // A search that hangs doesn't hold up another number.
  const hangs: Route[] = [];
  await page.route('**/ticket_queries', (route) => void hangs.push(route), { times: 1 });
  await followPayLink(page, `l=${SUSHI_KOYO}&ticket=99&pos=bar`);
  await expect.poll(() => hangs.length).toBe(1);
  await page.getByRole('textbox', { name: 'Check Number' }).fill('999');
  await modalButton(page, 'Next').click();
  await modal(page, 'We can’t find your check').getByRole('button', { name: 'Done' }).click();
  await modalButton(page, /^Back$/).click();
  const search = page.waitForRequest('**/ticket_queries');
  await chooseRestaurant(page, 'Osteria Lucia');
  await enterNumber(page, '417');
  expect((await search).postDataJSON()).toEqual({ location_id: LUCIA, ticket_number: '417' });
});

test('a restaurant whose set-up failed to load can be tried again', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: `/api/v6/app/locations/${LUCIA}/payment`, status: 500 });
  await openAs('ana');
  await followPayLink(page, `l=${LUCIA}`);
  await expect(modal(page, 'Server Error')).toBeVisible();
  await backend.mend();
  await modalButton(page, 'Retry').click();
  await expect(modal(page, "Select Where You're Paying")).toBeVisible();
  await modalButton(page, 'Close modal').click();
  await expect(page.getByTestId('PaymentModal')).toBeHidden();
  await followPayLink(page, `l=${LUCIA}`);
  await expect(modal(page, 'Checkout')).toBeVisible();
});

test('the bar where a tab is open leads to that tab', async ({ openAs, page }) => {
  await openAs('eva');
  await pressPay(page);
  await page.getByPlaceholder('Search name or zip code').fill('Velvet Room Midtown');
  await modalButton(page, 'Velvet Room Midtown').click();
  await expect(page.getByTestId('PaymentModal')).toBeHidden();
  await expect(page.getByRole('dialog')).toContainText('Negroni');
});

test('the only restaurant within a few steps is put first', async ({
  openAs,
  page,
  context,
  backend,
}) => {
  const catalog = await (await fetch(`${backend.url}/api/v6/app/locations`)).json();
  const places: { latitude: number; longitude: number }[] = catalog.locations.flatMap(
    ({ address }: { address: { latitude: number | null } }) => (address.latitude ? address : []),
  );
  const edge = places.reduce((one, other) => (other.latitude < one.latitude ? other : one));
  // A quarter of a mile south of the southernmost restaurant.
  await context.setGeolocation({ latitude: edge.latitude - 0.004, longitude: edge.longitude });
  await openAs('ana');
  await pressPay(page);
  await expect(page.getByText('Other nearby locations')).toBeVisible();
  await expectAccessible(page);
  await modalButton(page, 'Brand tile for').click();
  await expect(modalButton(page, /^Back$/)).toBeVisible();
});

import type { Page } from '@playwright/test';
import { stops } from '../walk/stops';
import { openStop } from '../walk/walker';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { browserWalker } from './browserWalker';
import { button } from './buttons';
import { tapTwice } from './finger';

// Ana stands at her own door.
test.use({ geolocation: { latitude: 40.7321, longitude: -74.0053 } });

test.beforeEach(async ({ page, backend, openAs }) => {
  const stop = stops.find(({ name }) => name === 'AddressSelector');
  const walker = browserWalker(page, () => openAs('ana'));
  if (stop) await openStop(stop, walker, backend);
});

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/** The row that opens the modal tells what its caller was handed. */
const chosen = (page: Page) => page.locator('#announcements');
const saved = async (backend: BackendControl) => (await backend.state()).members.ana?.addresses;

test('a member finds an address, is asked about the distance, and uses it', async ({
  page,
  backend,
}) => {
  await field(page, 'Enter your address').pressSequentially('120 prin');
  await button(page, /^120 Prince St/).click();
  await button(page, 'Street Address, 120 Prince St').click();
  await expect(page.getByText('This address cannot be changed')).toBeVisible();
  await field(page, 'Apt, Unit, Suite, etc.').fill('Floor 4, rear');
  await expect(page.getByText('Address contains invalid characters.')).toBeVisible();
  await button(page, 'Delivery Method').click();
  await button(page, 'Meet at car').click();

  await button(page, 'Use this address').click();
  await expect(page.getByText('You’re far from this location')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Go back').click();
  await expect(page.getByText('You’re far from this location')).toBeHidden();
  expect(await saved(backend)).toHaveLength(1);

  await button(page, 'Use this address').click();
  await button(page, 'Continue').click();
  await expect(chosen(page)).toContainText('Chosen: 120 Prince St, New York, 10012');
  await expect(page.getByText('Delivery Location')).toBeHidden();
  expect(await saved(backend)).toMatchObject([
    { address_line2: 'Floor 4, rear', delivery_instructions: { delivery_method: 'Meet at car' } },
    { id: 801 },
  ]);
});

test('an address typed by hand is mended after a refusal, and saved once', async ({
  page,
  backend,
}) => {
  await field(page, 'Enter your address').fill('my place');
  await button(page, 'Enter Address Manually').click();
  await field(page, 'Street Address').fill('7 Hidden Lane');
  await button(page, 'Use this address').click();
  await expect(page.getByText('Required')).toHaveCount(3);

  await field(page, 'City').fill('Nowhere');
  await field(page, 'State').fill('NY');
  await field(page, 'ZIP').fill('00000');
  await button(page, 'Use this address').click();
  await expect(page.getByText('We couldn’t locate this address')).toBeVisible();
  await button(page, 'Go back').click();

  await field(page, 'ZIP').fill('10014');
  await tapTwice(page, button(page, 'Use this address'));
  await expect(chosen(page)).toContainText('Chosen: 7 Hidden Lane, New York, 10014');
  const requests = await backend.requests('/api/v5/current_user/user_addresses');
  expect(requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toMatchObject([
    { user_address: { address: '7 Hidden Lane, Nowhere, NY, 00000' } },
    { user_address: { address: '7 Hidden Lane, Nowhere, NY, 10014' } },
  ]);
});

test('a saved address nearby is used without a question, and not saved twice', async ({
  page,
  backend,
}) => {
  await button(page, /Home/).click();
  await field(page, 'Nickname').fill('Flat');
  await button(page, 'Use this address').click();
  await expect(chosen(page)).toContainText('Chosen: 84 Bedford St');
  expect(await saved(backend)).toMatchObject([
    { id: 801, address_tag: 'Flat', address_line2: 'Apt 3' },
  ]);
});

/** Keeps the requests to a path waiting. Gives the function that lets them through. */
async function hold(page: Page, path: RegExp) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(path, (route) => released.then(() => route.continue()));
  return async () => {
    const answered = page.waitForResponse(path);
    release();
    await (await answered).finished();
  };
}

test('a slow look-up doesn’t cover the address that the member has picked since', async ({
  page,
}) => {
  const release = await hold(page, /\/maps\/places\//);
  await field(page, 'Enter your address').fill('120 prin');
  await button(page, /^120 Prince St/).click();
  await button(page, /Home/).click();
  await field(page, 'Nickname').fill('Flat');
  await button(page, 'Delivery Method').click();
  await button(page, 'Meet at car').click();
  await release();
  await button(page, 'Use this address').click();
  await expect(chosen(page)).toContainText('Chosen: 84 Bedford St');
});

test('a slow save that the member has left chooses nothing', async ({ page }) => {
  const release = await hold(page, /user_addresses\/801/);
  await button(page, /Home/).click();
  await field(page, 'Nickname').fill('Flat');
  await button(page, 'Use this address').click();
  await button(page, 'Back').click();
  await expect(field(page, 'Nickname')).toBeHidden();
  await release();
  await button(page, /Flat/).click();
  await expect(field(page, 'Nickname')).toHaveValue('Flat');
  await expect(page.getByText('Chosen:')).toHaveCount(0);
});

test('deleting on the edit page tells the order, and a failure shows', async ({
  page,
  backend,
}) => {
  await backend.fail({
    method: 'DELETE',
    path: '/api/*',
    status: 422,
    body: { errors: [{ message: 'An order is on its way there.' }] },
  });
  await button(page, /Home/).click();
  await button(page, 'Delete').click();
  await expect(chosen(page)).toContainText('Chosen: nothing');
  await expect(page.getByText('An order is on its way there.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByText('Recent', { exact: true })).toBeHidden();
  await button(page, 'Back').click();
  await expect(page.getByText('Delivery Location')).toBeHidden();
});

test('a swipe uncovers "Delete"', async ({ page, backend }) => {
  await button(page, /Home/).hover({ position: { x: 300, y: 30 } });
  const { y = 0 } = (await button(page, /Home/).boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(120, y + 30, { steps: 12 });
  await page.mouse.up();
  await button(page, 'Delete').click();
  await expect.poll(() => saved(backend)).toEqual([]);
  await expect(page.getByText('Recent', { exact: true })).toBeHidden();
  await expect(page.getByText('Chosen:')).toHaveCount(0);
});

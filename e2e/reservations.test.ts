import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';
import { tapTwice } from './finger';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';
import { chooseTable } from './reservations';

test.use({ geolocation: DOWNTOWN });

const RESERVATIONS = '/api/v5/projects/*';

const linkTo = (path: string) => `?link=${encodeURIComponent(`savora://brand/${path}`)}`;
const bookingPage = (page: Page) => page.frameLocator('iframe[title="Booking page"]');
const dialogs = (page: Page) => page.getByRole('dialog');

async function finishBooking(page: Page) {
  await bookingPage(page).getByText('Finish booking').click();
  await expect(dialogs(page)).toHaveCount(0);
}

test('a table is booked once, after a refusal and however the member leaves', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('ana', linkTo('osteria-lucia/reserve?location=10001'));
  await button(page, 'Book Online').click();
  await page.getByRole('radio', { name: '4', exact: true }).click();
  await chooseTable(page);
  await page.getByLabel('Reservation notes').fill('A quiet corner');

  const refusal = { errors: [{ message: 'The line is busy' }] };
  await backend.fail({ method: 'POST', path: RESERVATIONS, times: 1, status: 422, body: refusal });
  await button(page, 'Confirm').click();
  await expect(page.getByText('The line is busy')).toBeVisible();
  await button(page, 'Done').click();

  await backend.fail({ method: 'POST', path: RESERVATIONS, times: 1, delay: 1500 });
  await tapTwice(page, button(page, 'Confirm'));
  await page.keyboard.press('Escape');
  await expect(page.getByText('Reservation confirmed')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(dialogs(page)).toHaveCount(0);
  expect((await backend.state()).bookings).toMatchObject([{ guests: 4, notes: 'A quiet corner' }]);
});

test('a restaurant’s page follows the choice in the modal, and books its slot', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('ana', linkTo('osteria-lucia'));
  await button(page, 'Change reservation details').click();
  await button(page, 'Book Online').click();
  await page.getByRole('radio', { name: '3', exact: true }).click();
  await page
    .getByRole('radio', { name: /^(Tues|Wednes|Thurs|Fri|Satur)day/ })
    .nth(2)
    .click();
  await button(page, 'Close modal').click();
  await expect(button(page, 'Change reservation details')).toContainText(/3 •.*6:00 PM - 10:00 PM/);
  await expect(dialogs(page)).toHaveCount(0);
  await expectAccessible(page);

  await button(page, 'slot, 6:30 PM').click();
  await button(page, 'Book Online').click();
  await button(page, 'Confirm').click();
  await button(page, 'Done').click();
  await expect(button(page, 'Change reservation details')).toBeHidden();
  expect((await backend.state()).bookings).toMatchObject([
    { guests: 3, time: expect.stringContaining('T18:30') },
  ]);
});

test('a booking page that was left open asks for a table today, the page beneath for the next evening', async ({
  page,
  openAs,
  backend,
}) => {
  await page.clock.install({ time: '2027-03-02T17:30-05:00' });
  await backend.reset('2027-03-02T17:30-05:00');
  await openAs('ana', linkTo('osteria-lucia'));
  await button(page, 'Change reservation details').click();
  await button(page, 'Book Online').click();
  const chosen = page.getByRole('radio', { checked: true });
  await expect(chosen.last()).toHaveAccessibleName(/^Tuesday/);

  await backend.reset('2027-03-02T22:40-05:00');
  await page.clock.fastForward('05:10:00');
  await expect(page.getByText('No tables available')).toBeVisible();

  await backend.reset('2027-03-03T09:30-05:00');
  await page.clock.fastForward('10:50:00');
  await expect(chosen.last()).toHaveAccessibleName(/^Wednesday/);
  await expect(page.getByRole('radio', { name: '6:00 PM' })).toBeVisible();

  await backend.reset('2027-03-03T22:40-05:00');
  await page.clock.fastForward('13:10:00');
  await expect(page.getByText('No tables available')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Change reservation details')).toContainText(/Mar 4.*6:00 PM/);
  await expect(button(page, 'slot, 7:30 PM')).toBeVisible();
});

test('tables that nobody could ask for are not told as taken', async ({
  page,
  openAs,
  backend,
}) => {
  await backend.fail({ method: 'GET', path: RESERVATIONS, status: 500 });
  await openAs('ana', linkTo('osteria-lucia'));
  const retry = button(page, 'The free tables didn’t load');
  await expect(retry).toBeVisible();
  await expect(page.getByText('No Availability')).toBeHidden();

  await backend.mend();
  await retry.click();
  await expect(button(page, /^slot, /).first()).toBeVisible();
});

test('a table at Tock is asked for once, also when the member goes back and forth', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('ana', linkTo('juniper-and-rye/reserve'));
  await dialogs(page).getByText('Juniper & Rye SoHo').click();
  await chooseTable(page);
  await expect(page.getByText('Book with ana@')).toBeVisible();
  await button(page, 'Continue to booking').click();
  await expect(bookingPage(page).getByText('A table at Juniper & Rye SoHo')).toBeVisible();
  await dialogs(page).getByRole('button', { name: 'Back', exact: true }).click();
  await button(page, 'Continue to booking').click();
  await finishBooking(page);
  expect((await backend.state()).bookings).toHaveLength(1);
});

test('Tablz is told who the member is, and only its page can close the modal', async ({
  page,
  openAs,
}) => {
  await openAs('ana', linkTo('saffron-house/reserve?location=10010'));
  await expect(bookingPage(page).getByText('+1 212 555 0101')).toBeVisible();
  await page.evaluate(() => window.postMessage('window.close', '*'));
  await button(page, 'Close modal').click({ trial: true });
  await finishBooking(page);
});

test('SevenRooms’ sign-in screen is skipped, on the way in and on the way back', async ({
  page,
  openAs,
}) => {
  await openAs('ana', linkTo('olive-and-thyme/reserve?location=10020'));
  const widget = bookingPage(page);
  await pressUntil(
    (limit) => widget.getByText('7:00 PM').click(limit),
    widget.getByText('Your details, as a guest'),
  );
  await widget.getByLabel('Back').click();
  await expect(widget.getByText('7:00 PM')).toBeVisible();
});

for (const [service, path, fact] of [
  ['Tock', 'baan-basil/reserve?location=10009', 'A table at Baan Basil'],
  ['OpenTable', 'casa-marisol/reserve?location=10003', 'Party of 2'],
] as const)
  test(`${service} opens in the browser`, async ({ page, context, openAs }) => {
    const opening = context.waitForEvent('page');
    await openAs('ana', linkTo(path));
    await expect((await opening).getByText(fact)).toBeVisible();
    await expect(dialogs(page)).toHaveCount(0);
  });

test('a booking page that isn’t encrypted opens in the browser too', async ({
  page,
  context,
  openAs,
}) => {
  await context.route('http://fern.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Tables at the Fern' }),
  );
  await page.route('**/api/v6/app/locations/*', async (route) => {
    const reply = await route.fetch();
    const body = (await reply.text()).replaceAll(
      /http:[^"]+.outside.restaurant/g,
      'http://fern.example',
    );
    await route.fulfill({ response: reply, body });
  });
  const opening = context.waitForEvent('page');
  await openAs('ana', linkTo('fern-and-fork/reserve?location=10028'));
  await button(page, 'Book Online').click();
  await expect((await opening).getByText('Tables at the Fern')).toBeVisible();
  await expect(dialogs(page)).toHaveCount(0);
});

async function pick(page: Page, name: string) {
  const list = dialogs(page).getByText('3 Locations');
  await expect(list).toBeInViewport();
  await expect(async () => {
    // The list drops a choice within a second of the last. It may also go a moment after it was taken.
    const choice = dialogs(page).getByText(`Iron & Ember ${name}`);
    await choice.click({ timeout: 1000 }).catch(() => {});
    await expect(list).not.toBeInViewport({ timeout: 1000 });
  }).toPass();
}

test('the list of locations comes back from each end without a choice, and leads on to Resy', async ({
  page,
  openAs,
}) => {
  await openAs('ana', linkTo('iron-and-ember/reserve'));
  await dialogs(page).getByText('Iron & Ember West Village').click();
  await expect(page.getByText('doesn’t take reservations')).toBeVisible();
  await button(page, 'Done').click();

  await pick(page, 'SoHo');
  await expect(button(page, 'Call to Book')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Unknown Error Occurred')).toBeVisible();
  await button(page, 'Continue').click();

  await pick(page, 'Midtown West');
  await expect(bookingPage(page).getByText('Resy · a local stand-in')).toBeVisible();
});

test('a location that is picked again while its details load leads on', async ({
  page,
  openAs,
}) => {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/api/v6/app/locations/*', async (route) => {
    await answered;
    await route.continue();
  });

  await openAs('ana', linkTo('iron-and-ember/reserve'));
  await pick(page, 'Midtown West');
  await dialogs(page).getByRole('button', { name: 'Back' }).click();
  await pick(page, 'Midtown West');
  answer();
  await expect(bookingPage(page).getByText('Resy · a local stand-in')).toBeVisible();
});

test('a member without balance or plan is asked to join, and no modal stays behind', async ({
  page,
  openAs,
}) => {
  await openAs('ben', linkTo('bar-paloma/reserve?location=10022'));
  await expect(page.getByText('Join to unlock reservations')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'Bar Paloma' }).first()).toBeVisible();
});

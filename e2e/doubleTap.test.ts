import { expect, test } from './app';
import { button, dialogButton } from './buttons';
import { tap, tapTwice } from './finger';
import { holdRequests } from './holdRequests';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN, viewport: { width: 360, height: 640 } });

const WALLET = '?link=savora://wallet';
const PLAN = '?link=savora://purchase/subscription';

test('"Done" tapped twice doesn’t press what the modal had covered', async ({ page, openAs }) => {
  await openAs('ana');
  await followPayLink(page);
  await tap(dialogButton(page, /^(Review transaction|Continue to Savings)$/));
  await tap(dialogButton(page, /^Pay \$/));
  await expect(page.getByText('Payment Successful')).toBeVisible();
  await tapTwice(page, dialogButton(page, 'Done'));
  await tap(page.getByRole('tab', { name: 'Search' }));
  await expect(page.getByRole('tab', { name: 'Search' })).toHaveAttribute('aria-selected', 'true');
});

test('whoever taps while a payment is under way still reads that it went through', async ({
  page,
  openAs,
}) => {
  await openAs('ana');
  await followPayLink(page);
  await tap(dialogButton(page, /^(Review transaction|Continue to Savings)$/));
  const payment = await holdRequests(page, '**/app/redemptions');
  await tap(dialogButton(page, /^Pay \$/));
  const wait = page.getByRole('dialog', { name: 'Paying your bill' });
  const done = dialogButton(page, 'Done');
  await tapTwice(page, wait, 0.94, 0.94, async () => {
    payment.release();
    await expect(done).toBeInViewport({ ratio: 0.95 });
  });
  await expect(done).toBeVisible();
});

test('a question that opens under the finger isn’t answered unread', async ({ page, openAs }) => {
  await openAs('cleo', PLAN);
  await tap(button(page, 'Manage membership'));
  await tapTwice(page, button(page, 'Cancel Membership'));
  await tap(button(page, 'Stay a member'));
  await expect(button(page, 'Cancel Membership')).toBeVisible();
});

test('a choice is made at once after a tap that has just missed it', async ({ page, openAs }) => {
  await openAs('ana', '?link=savora://give');
  const email = page.getByRole('radio', { name: 'Email' });
  await tapTwice(page, email, 0.1, -0.3);
  await expect(email).toBeChecked();
});

test.describe('on the smallest phones', () => {
  test.use({ viewport: { width: 320, height: 480 } });

  test('a choice tapped twice doesn’t press the bar that slides in under the finger', async ({
    page,
    backend,
    openAs,
  }) => {
    await openAs('ana', WALLET);
    await tap(button(page, 'ADD FUNDS'));
    await tapTwice(page, page.getByRole('radio', { name: 'Pay $500' }), 0.9);
    await tap(page.getByRole('radio', { name: 'Pay $100' }));
    await tap(button(page, 'Purchase'));
    await expect(page.getByText("We've added $115 to your Savora Pass!")).toBeVisible();
    const { ana } = (await backend.state()).members;
    expect(ana?.ledger.charges).toMatchObject([{ cents: 10_000 }]);
  });
});

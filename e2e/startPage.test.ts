/*
 * Tests the backend's start page, which shows the app in the frame #app beside controls for the
 * phone, the members and the restaurants. Presses on the page change the backend or the phone, and
 * the expectations look into the frame, or at the page's own lists, for the effect. The tests
 * about the restaurant's side go through chooseInApp or a sign-in button first, because the
 * entries they press appear only for what a member has under way.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';
import { tabBar } from './home';

// No permission is granted to the browser, so the distances that the first test looks for don't
// rest on an allowed location.
test.use({ viewport: { width: 1440, height: 900 }, permissions: [] });

test.beforeEach(async ({ page, backend }) => {
  await page.goto(backend.url);
});

test('one press signs a member in, in the city, and a push reaches them', async ({ page }) => {
  const app = page.frameLocator('#app');
  await page.getByRole('button', { name: 'The phone', exact: true }).click();
  // The push is sent without waiting for the app to be ready, so it has to be kept until it can be
  // shown.
  await page.getByRole('button', { name: 'Sign in as Ben' }).click();
  // Sent before the app listens.
  await page.getByRole('button', { name: 'Send' }).click();
  const notification = page.getByRole('button', { name: /Ten dollars off/ });
  await notification.click();
  await expect(app.getByRole('tab', { name: 'Rewards' })).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('button', { name: 'Sign in as Hugo' }).click();
  await expect(app.getByRole('button', { name: '$65.00 Available' })).toBeVisible();
  // Matches only distances that begin with 0, such as 0.4 mi, so the first one shown must be less
  // than one mile or kilometre away.
  await expect(app.getByText(/\b0\.\d+ (mi|km)/).first()).toBeVisible();
  await expect(app.getByRole('dialog')).toBeHidden();
});

test('the switches are in view, and show at once what they did', async ({ page }) => {
  const app = page.frameLocator('#app');
  // Exact, since a name otherwise matches any button that contains it, which is risky for words as
  // short as None and Good.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const home = tabBar(app);
  const signIn = app.getByRole('heading', { name: 'Sign in or sign up' });
  await press('The phone');
  await expect(page.getByRole('button', { name: 'Reset everything' })).toBeInViewport();
  await press('Sign in as Ana Morales');
  await expect(home).toBeVisible();

  await press('None');
  // The name of the request and its outcome stand in the entry without a space between them, so
  // the text to look for is run together.
  await expect(page.getByRole('listitem').filter({ hasText: 'heartbeatcut off' })).toBeVisible();
  await press('Good');
  await press('End the session');
  await expect(page.getByText('the member is signed out')).toBeVisible();
  await expect(signIn).toBeVisible();

  await press('Sign in as Ana Morales');
  await expect(home).toBeVisible();
  // A restart keeps the member signed in, while the reset below has to lead back to the sign-in.
  await press('Restart the app');
  await expect(home).toBeVisible();
  await press('Reset everything');
  await expect(signIn).toBeVisible();
  await expectAccessible(page);
});

test.describe('the restaurant’s side', () => {
  // Finds an entry by its wording, which changes with the state: "Ana shows a code" becomes "Ana
  // is at the register". Each press thus waits for the effect of the one before.
  const waiting = (page: Page, text: string) =>
    page.getByRole('listitem').filter({ hasText: text });

  async function chooseInApp(page: Page, restaurant: string) {
    const app = page.frameLocator('#app');
    await button(page, 'Sign in as Ana').click();
    await button(app, /^pay/i).click();
    await app.getByRole('textbox', { name: 'Search name or zip code' }).fill(restaurant);
    await button(app.getByRole('dialog'), restaurant).click();
    return app;
  }

  test('a check that others have paid in part is scanned, and paid', async ({ page }) => {
    const app = await chooseInApp(page, 'Sushi Koyo West Village');
    const check = page.getByRole('listitem', { name: 'Check 417' });
    await expect(page.getByText('At Sushi Koyo West Village:')).toBeVisible();
    await expect(button(check, 'Scan the code')).toBeVisible();
    await button(check, 'Others pay $10').click();
    // What is left to pay: 50 less the 10 that others paid.
    await expect(check).toContainText('$40.00 of $50.00');
    await expectAccessible(page);

    // The app has to show its code before the page's button scans it.
    await expect(app.getByRole('heading', { name: 'Scan to pay your bill' })).toBeVisible();
    await button(check, 'Scan the code').click();
    await button(app, 'Review transaction').click();
    await button(app.getByRole('dialog'), /^Pay/).click();
    await expect(check).toContainText('Paid, and a tip of $');
  });

  test('the register scans the member’s code and charges the bill', async ({ page }) => {
    const app = await chooseInApp(page, 'Noodle Republic');
    await app.getByRole('radio', { name: 'Charge full bill to card' }).click();
    await button(waiting(page, 'Ana shows a code'), 'Scan the code').click();
    await button(waiting(page, 'Ana is at the register'), 'Charge the bill').click();
    await expect(app.getByRole('heading', { name: 'Payment Successful' })).toBeVisible();
  });

  test('a tab is declined and closed, and an order is picked up', async ({ page }) => {
    const app = page.frameLocator('#app');
    await button(page, 'Sign in as Eva').click();
    await expect(app.getByText('Your tab is open')).toBeVisible();
    await button(waiting(page, 'Eva has a tab'), 'Decline the card').click();
    await expect(app.getByRole('dialog', { name: 'Card declined' })).toBeVisible();
    await button(waiting(page, 'Eva has a declined tab'), 'Close the tab').click();
    await expect(page.getByText('The tab is paid')).toBeVisible();
    // His card has expired.
    await button(waiting(page, 'Dan has a declined tab'), 'Close the tab').click();
    await expect(page.getByText('The charge failed')).toBeVisible();

    await button(page, 'Sign in as Kim').click();
    const banner = app.getByRole('button', { name: 'Your Noodle Republic order' });
    await expect(banner).toBeVisible();
    await button(waiting(page, 'Kim has a pickup'), 'Ready for pickup').click();
    await button(waiting(page, 'Kim has a pickup'), 'Picked up').click();
    // The banner has to outlast the first step and go only with the pickup.
    await expect(banner).toBeHidden();
  });
});

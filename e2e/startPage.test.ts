import { accessibilityFaults } from './accessibility';
import { expect, test } from './app';

test.use({ viewport: { width: 1440, height: 900 } });

test.beforeEach(async ({ page, backend }) => {
  await page.goto(backend.url);
});

test('one press signs a member in, in the city, and a push reaches them', async ({ page }) => {
  const app = page.frameLocator('#app');
  await page.getByRole('button', { name: 'Sign in as Ben' }).click();
  // Sent before the app listens.
  await page.getByRole('button', { name: 'Send' }).click();
  const notification = page.getByRole('button', { name: /Ten dollars off/ });
  await notification.click();
  await expect(app.getByRole('tab', { name: 'Rewards' })).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('button', { name: 'Sign in as Hugo' }).click();
  await expect(app.getByRole('heading', { name: 'Welcome, Hugo' })).toBeVisible();
  await expect(app.getByRole('button', { name: /from you/ }).first()).toContainText(
    /0\.\d+ (mi|km)/,
  );
  await expect(app.getByRole('dialog')).toBeHidden();
});

test('the switches are in view, and show at once what they did', async ({ page }) => {
  const app = page.frameLocator('#app');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const welcome = app.getByRole('heading', { name: 'Welcome, Ana' });
  const signIn = app.getByRole('heading', { name: 'Sign in or sign up' });
  await expect(page.getByRole('button', { name: 'Reset everything' })).toBeInViewport();
  await press('Sign in as Ana Morales');
  await expect(welcome).toBeVisible();

  await press('None');
  await expect(page.getByRole('listitem').filter({ hasText: 'heartbeatcut off' })).toBeVisible();
  await press('Good');
  await press('End the session');
  await expect(page.getByText('the member is signed out')).toBeVisible();
  await expect(signIn).toBeVisible();

  await press('Sign in as Ana Morales');
  await expect(welcome).toBeVisible();
  await press('Restart the app');
  await expect(welcome).toBeVisible();
  await press('Reset everything');
  await expect(signIn).toBeVisible();
  expect(await accessibilityFaults(page)).toEqual([]);
});

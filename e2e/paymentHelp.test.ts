import type { Page } from '@playwright/test';
import { expect, test } from './gallery';

const press = (name: string) => (page: Page) => page.getByRole('button', { name }).click();
const outside = (page: Page) =>
  page.getByRole('button', { name: 'Dismiss alert' }).click({ position: { x: 8, y: 400 } });
const backKey = (page: Page) => page.keyboard.press('Escape');

test.beforeEach(({ open }) => open('paymentHelp'));

for (const [alert, way, leave, calls] of [
  ['A typed amount', 'its button', press('Continue to payment'), 1],
  ['A typed amount', 'a press outside', outside, 1],
  ['A typed amount', 'the back key', backKey, 0],
  ['One register', '"Done"', press('Done'), 1],
  ['One register', 'its cross', press('Close'), 1],
  ['One register', 'a press outside', outside, 1],
  ['One register', 'the back key', backKey, 1],
] as const)
  test(`"${alert}", left by ${way}, ${calls ? 'goes on once' : 'stays'}`, async ({ page }) => {
    await page.clock.install();
    await press(alert)(page);
    await expect(page.getByRole('dialog')).toBeVisible();
    await leave(page);
    await expect(page.getByRole('dialog')).toBeHidden();
    await page.clock.runFor(1000);
    await expect(page.getByText(`The page went on: ${calls}`)).toBeVisible();
  });

for (const [alert, steps] of [
  ['Two registers', ['1 right', '2 left', '1 right']],
  ['Three registers', ['1 right', '2 right', '3 right', '1 right']],
] as const)
  test(`"${alert}" are stepped through in a circle`, async ({ page }) => {
    await press(alert)(page);
    const next = page.getByRole('button', { name: 'My bill looks different' });
    for (const [option, side] of steps.map((step) => step.split(' '))) {
      await expect(page.getByText(`OPTION ${option}`)).toBeVisible();
      await expect(next.getByTestId(`${side}Arrow`)).toBeVisible();
      await next.click();
    }
  });

test('a starred word is emphasised, and loses its stars', async ({ page }) => {
  await press('One register')(page);
  const help = page.getByRole('dialog');
  await expect(help).toContainText('CHECKOUT HELP');
  await expect(help).toContainText('Look for CHECK at the top of your bill.');
  await expect(help.getByText('CHECK', { exact: true })).toHaveCSS('font-family', /Bold/);
  await expect(help.getByText('Look for', { exact: true })).toHaveCSS('font-family', /Medium/);
});

test('help without a record leaves the page usable', async ({ page }) => {
  await press('No register')(page);
  await expect(page.getByText('The page went on: 1')).toBeVisible();
  await press('Order ahead')(page);
  await expect(page.getByRole('dialog')).toContainText('How to use Savora here');
});

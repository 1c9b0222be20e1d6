import type { Locator, Page } from '@playwright/test';
import { required } from '@/core/wire';
import { stops } from '../walk/stops';
import { openStop } from '../walk/walker';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { browserWalker } from './browserWalker';
import { button } from './buttons';
import { pressUntil } from './pressUntil';

test.use({ geolocation: { latitude: 40.7321, longitude: -74.0053 } });

test.beforeEach(async ({ page, backend, openAs }) => {
  const oliveMenu = required(stops.find(({ title }) => title === 'OnlineOrder (home 2)'));
  const walker = browserWalker(page, () => openAs('ana'));
  await openStop(oliveMenu, walker, backend);
});

const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const price = (page: Page, amount: string) => page.getByText(amount, { exact: true }).last();

async function open(page: Page, item: string) {
  await page.getByRole('textbox', { name: 'Search menu' }).fill(item);
  await pressUntil(
    (limit) => button(page, item).first().click(limit),
    button(page, 'Add to order'),
  );
}

async function edit(page: Page, line: RegExp) {
  await button(page, line).click();
  await button(page, 'Edit').click();
  await expect(button(page, 'Update')).toBeVisible();
}

/** As on a slow phone: the second press comes before the page has been drawn again. */
const pressTwice = (target: Locator) =>
  target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });

test('a member makes nested choices, picks a size, edits the line and removes it', async ({
  page,
}) => {
  await open(page, 'Chicken Shawarma Bowl');
  await expect(group(page, 'Add a Side')).toContainText(/Truffle Potatoes\s*Not available/);
  await page.getByRole('radio', { name: /Rosemary Fries/ }).click();
  await page.getByRole('checkbox', { name: /Chili Honey/ }).press('Space');
  await page.getByRole('radio', { name: /Fiery/ }).click();
  await expect(price(page, '$21.50')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Side Size').click();
  await page.getByRole('radio', { name: /To Share/ }).click();
  await button(page, 'Confirm • $5.50').click();
  await expect(button(page, 'Side Size')).toContainText('To Share (+$5.50)');
  await expect(group(page, 'Pick a Dip')).toBeHidden();
  await pressTwice(button(page, 'Add to order'));
  await button(page, /^Review order/).click();
  const line = /^\dx Chicken Shawarma Bowl/;
  await expect(button(page, line)).toHaveText([/^1x.*Garden Salad \(To Share \+\$5\.50\)/]);

  await edit(page, line);
  await button(page, 'Increase quantity').click();
  await button(page, 'Update').click();
  await expect(button(page, line)).toHaveText([/^2x.*\$44\.00/]);

  await edit(page, line);
  await button(page, 'Remove').click();
  await button(page, 'Cancel').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Remove').click();
  await button(page.getByRole('dialog'), 'Continue').click();
  await expect(page.getByRole('textbox', { name: 'Search menu' })).toBeInViewport();
  await expect(button(page, /^Review order/)).toBeHidden();
});

test('an item with a half left open is not added, and that half comes into view', async ({
  page,
}) => {
  await open(page, 'Half and Half');
  const half = group(page, 'Right Half');
  await half.getByRole('radio', { name: 'Crushed Tomato' }).click();
  await button(half, 'On This Half').click();
  await page.mouse.wheel(0, -1000);
  await expect(page.getByRole('heading', { name: 'Half and Half' })).toBeInViewport();

  await button(page, 'Add to order').click();
  await expect(half).toBeInViewport({ ratio: 0.99 });
  await expect(half.getByText('Required')).toHaveCSS('color', 'rgb(255, 255, 255)');
  await half.getByRole('radio', { name: /Basil Pesto/ }).click();
  await expect(half.getByText('Required')).not.toHaveCSS('color', 'rgb(255, 255, 255)');

  await button(page, 'Add to order').click();
  await expect(button(page, /^Review order/)).toBeVisible();
});

test('the stock limits an item across the basket, and as an option of another', async ({
  page,
}) => {
  const limited = page
    .getByText('There are limited quantities of "Charred Broccolini" available')
    .first();
  await open(page, 'Charred Broccolini');
  await button(page, 'Decrease quantity').click();
  await button(page, 'Increase quantity').click();
  await button(page, 'Add to order').click();

  await open(page, 'Charred Broccolini');
  await button(page, 'Increase quantity').click();
  await expect(limited).toBeVisible();
  await expect(price(page, '$7.50')).toBeVisible();
  await page.getByTestId('stickyBackButton').click();

  await open(page, 'Chicken Shawarma Bowl');
  await page.getByRole('radio', { name: /Charred Broccolini/ }).click();
  await button(page, 'Increase quantity').click();
  await expect(price(page, '$21.50')).toBeVisible();
  await button(page, 'Add to order').click();
  await expect(button(page, /^Review order/)).toContainText('3');
});

import type { Page } from '@playwright/test';
import { expect } from './app';
import { button } from './buttons';
import { pressUntil } from './pressUntil';

export async function addItem(page: Page, item: string, ...choices: string[]) {
  await page.getByRole('textbox', { name: 'Search menu' }).fill(item);
  await pressUntil(
    (limit) => button(page, item).first().click(limit),
    button(page, 'Add to order'),
  );
  for (const choice of choices) await page.getByText(choice, { exact: true }).click();
  await button(page, 'Add to order').click();
}

export async function proceedTo(page: Page, text: string) {
  await button(page, 'Continue').click();
  await expect(page.getByText(text).first()).toBeInViewport();
}

/** The page prices the order once more as it arrives, and takes no press meanwhile. */
export const payOrder = (page: Page, amount: string, outcome: string) =>
  pressUntil(
    (limit) => button(page, `Pay ${amount}`).dblclick(limit),
    page.getByText(outcome).first(),
  );

import type { Page } from '@playwright/test';
import { expect } from './app';
import { button } from './buttons';
import { tap, tapTwice } from './finger';
import { pressUntil } from './pressUntil';

export async function addItem(page: Page, item: string, ...choices: string[]) {
  const search = page.getByRole('textbox', { name: 'Search menu' });
  await search.clear();
  await search.pressSequentially(item);
  await pressUntil((limit) => button(page, item).first().tap(limit), button(page, 'Add to order'));
  for (const choice of choices) await page.getByText(choice, { exact: true }).tap();
  await tap(button(page, 'Add to order'));
}

export async function proceedTo(page: Page, text: string) {
  await tap(button(page, 'Continue'));
  await expect(page.getByText(text).first()).toBeInViewport();
}

/** The page prices the order once more as it arrives, and takes no press meanwhile. */
export function payOrder(page: Page, amount: string, outcome: string) {
  const pay = button(page, `Pay ${amount}`);
  return pressUntil(async (limit) => {
    await pay.tap({ ...limit, trial: true });
    await tapTwice(page, pay);
  }, page.getByText(outcome).first());
}

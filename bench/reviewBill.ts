import type { Page } from '@playwright/test';
import { settle } from './browser';

/** Opens a bill by its link, and goes on to the page that pays it. */
export async function reviewBill(page: Page) {
  await page.evaluate(() => postMessage({ link: 'savora://pay?location=LUCIA&ticket=419' }));
  const review = page.getByRole('button', { name: 'Review transaction' });
  await review.waitFor();
  await settle(page);
  await review.click();
  await page.getByText('Bill total').waitFor();
}

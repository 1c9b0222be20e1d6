import type { Page } from '@playwright/test';

/** The cursor moves on by itself from the number to the expiry and the security code. */
export async function typeCard(page: Page, number: string) {
  await page.getByLabel('Card number').clear();
  await page.getByLabel('Card number').pressSequentially(`${number}1240123`);
  await page.getByLabel('Zip Code').fill('10014');
}

import { expect, type Page } from '@playwright/test';

/** Sends a pay link to the running app. */
export async function followPayLink(page: Page, query = 'location=LUCIA&ticket=417') {
  await expect(page.getByText('PAY', { exact: true })).toBeVisible();
  await page.evaluate((link) => postMessage({ link }), `savora://pay?${query}`);
}

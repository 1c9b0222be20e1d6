import type { Page } from '@playwright/test';

/** One of the next days on which every restaurant is open, and none of whose evening has passed. */
export async function chooseTable(page: Page, time = '7:30 PM') {
  const open = page.getByRole('radio', { name: /^(Tues|Wednes|Thurs|Fri|Satur)day/ });
  await open.nth(2).click();
  await page.getByRole('radio', { name: time }).click();
  await page.getByRole('button', { name: new RegExp(`^Reserve \\d+ for .*, at ${time}`) }).click();
}

import type { Page } from '@playwright/test';
import { expect } from './app';
import { pressUntil } from './pressUntil';

/** On the page of the modal that is on top. */
export const modalButton = (page: Page, name: string | RegExp) =>
  page
    .locator('[role=dialog] [role=button]:not([inert] *)')
    .and(page.getByRole('button', { name }));

export const pressPay = (page: Page) => page.getByText('PAY', { exact: true }).click();

export async function chooseRestaurant(page: Page, name: string) {
  await page.getByPlaceholder('Search name or zip code').fill(name);
  const row = modalButton(page, name).first();
  await pressUntil((limit) => row.click(limit), modalButton(page, /^Back$/));
}

export async function enterNumber(page: Page, number: string) {
  await expect(page.getByRole('textbox', { name: 'Check Number' })).toBeFocused();
  await page.keyboard.type(number);
  await modalButton(page, 'Next').click();
}

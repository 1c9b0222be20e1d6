import type { Page } from '@playwright/test';
import { expect } from './app';
import { tap } from './finger';
import { pressUntil } from './pressUntil';

/** On the page of the modal that is on top. */
export const modalButton = (page: Page, name: string | RegExp) =>
  page
    .locator('[role=dialog] [role=button]:not([inert] *)')
    .and(page.getByRole('button', { name }));

export const pressPay = (page: Page) => page.getByText('PAY', { exact: true }).tap();

export async function chooseRestaurant(page: Page, name: string) {
  const search = page.getByPlaceholder('Search name or zip code');
  await search.clear();
  await search.pressSequentially(name);
  const row = modalButton(page, name).first();
  await pressUntil((limit) => row.tap(limit), modalButton(page, /^Back$/));
}

export async function enterNumber(page: Page, number: string) {
  await expect(page.getByRole('textbox', { name: 'Check Number' })).toBeFocused();
  await page.keyboard.type(number);
  await tap(modalButton(page, 'Next'));
}

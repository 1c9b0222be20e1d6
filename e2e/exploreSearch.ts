import type { Page } from '@playwright/test';
import { expect } from './app';

export const searchButton = (page: Page) =>
  page.getByRole('button', { name: 'Search for cuisines, restaurants or locations' });

export const searchField = (page: Page) =>
  page.getByRole('textbox', { name: 'Search', exact: true });

export const openMap = (page: Page) => page.getByRole('tab', { name: 'Search' }).click();

export async function search(page: Page, text: string) {
  await searchButton(page).click();
  await expect(searchField(page)).toBeFocused();
  await searchField(page).pressSequentially(text);
}

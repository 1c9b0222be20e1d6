import type { Page } from '@playwright/test';
import { CODE } from '../backend/routes/verifications';
import { expect } from './app';
import { tap } from './finger';

export async function goOn(page: Page) {
  await tap(page.getByRole('button', { name: 'Continue' }));
}

/** Ten digits are a whole number: the form goes on by itself. */
export const enterPhone = (page: Page, digits: string) =>
  page.getByLabel('Mobile Phone Number').pressSequentially(digits);

/** A number without an account is asked about text messages first. */
export async function enterNewPhone(page: Page, digits: string) {
  await enterPhone(page, digits);
  await expect(page.getByRole('checkbox')).toBeVisible();
  await goOn(page);
}

export async function enterCode(page: Page, code = CODE) {
  await expect(page.getByLabel('Code')).toBeFocused();
  await page.keyboard.type(code);
}

export async function enterEmail(page: Page, address: string) {
  await page.getByLabel('Email').pressSequentially(address);
  await goOn(page);
}

/** Takes a number without an account as far as the form for the names. */
export async function beginSignUp(page: Page, digits: string, address: string) {
  await enterNewPhone(page, digits);
  await enterCode(page);
  await enterEmail(page, address);
}

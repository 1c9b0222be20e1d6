import type { Locator } from '@playwright/test';

/** Key by key, into a field that may hold another amount. */
export async function enterAmount(field: Locator, digits: string) {
  await field.blur();
  await field.tap();
  await field.page().keyboard.type(digits, { delay: 20 });
}

import { expect, type Locator } from '@playwright/test';

/** A second move within a moment counts as a double tap, and a test is quicker than any member. */
export const pressUntil = (press: () => Promise<void>, shown: Locator) =>
  expect(async () => {
    if (!(await shown.isVisible())) await press();
    await expect(shown).toBeVisible({ timeout: 2000 });
  }).toPass();

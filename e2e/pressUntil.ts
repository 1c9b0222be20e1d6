import { expect, type Locator } from '@playwright/test';

/** What a press opens may cover its button before it shows: another press then waits in vain. */
const soon = { timeout: 5000 };

/** A second move within a moment counts as a double tap, and a test is quicker than any member. */
export const pressUntil = (press: (limit: typeof soon) => Promise<void>, shown: Locator) =>
  expect(async () => {
    if (!(await shown.isVisible())) await press(soon);
    await expect(shown).toBeVisible({ timeout: 2000 });
  }).toPass();

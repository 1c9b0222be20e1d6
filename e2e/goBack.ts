import type { Page } from '@playwright/test';

/** The browser's "back". The app takes its entry up again, and until then a second press is lost. */
export async function goBack(page: Page) {
  await page.goBack();
  await page.waitForFunction(() => history.state?.isAppEntry);
}

import type { Page } from '@playwright/test';
import { expect } from './app';

/** Reads both slides of the welcome carousel. */
export async function passCarousel(page: Page) {
  for (const name of ['anytime you pay', 'Savora is accepted at']) {
    await expect(page.getByRole('heading', { name })).toBeInViewport({ ratio: 1 });
    await page.getByRole('button', { name: 'Continue' }).click();
  }
}

import type { Page } from '@playwright/test';
import { expect } from './app';
import { tapTwice } from './finger';

/** Reads both slides of the welcome carousel. The second tap of a double tap presses nothing. */
export async function passCarousel(page: Page) {
  const goOn = page.getByRole('button', { name: 'Continue' });
  await expect(page.getByRole('heading', { name: 'anytime you pay' })).toBeInViewport({ ratio: 1 });
  await goOn.click();
  await expect(page.getByRole('heading', { name: 'Savora is accepted at' })).toBeInViewport({
    ratio: 1,
  });
  await tapTwice(page, goOn);
}

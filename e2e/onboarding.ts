import type { Page } from '@playwright/test';
import { expect } from './app';

/** Reads both slides of the welcome carousel. The second tap of a double tap presses nothing. */
export async function passCarousel(page: Page) {
  const goOn = page.getByRole('button', { name: 'Continue' });
  await expect(page.getByRole('heading', { name: 'anytime you pay' })).toBeInViewport({ ratio: 1 });
  await goOn.click();
  await expect(page.getByRole('heading', { name: 'Savora is accepted at' })).toBeInViewport({
    ratio: 1,
  });
  await goOn.evaluate(async (button: HTMLElement) => {
    const { x, y, width, height } = button.getBoundingClientRect();
    const inPlace = () => document.elementFromPoint(x + width / 2, y + height / 2);
    while (button.contains(inPlace())) {
      button.click();
      await new Promise(requestAnimationFrame);
    }
    inPlace()?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });
}

import type { Page } from '@playwright/test';

/** Keeps the requests to an address under way until the test lets them go. */
export async function holdRequests(page: Page, address: string) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(address, (route) => released.then(() => route.continue()));
  return { release };
}

/*
 * Serves the built gallery on the local machine, one server for each worker, and gives a test an
 * `open` that loads a page by name and theme and returns once its main part is visible.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { test as base, expect } from '@playwright/test';
import { galleryServer } from '../scripts/galleryServer.mjs';

export { expect };

type Fixtures = { open: (name: string, theme?: string) => Promise<void> };

/** Tests on the pages of the gallery. */
export const test = base.extend<Fixtures, { origin: string }>({
  origin: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it which fixtures are needed.
    async ({}, use) => {
      const server = galleryServer('dist/gallery').listen(0, '127.0.0.1');
      // Port 0 lets the system choose a free port, which `address()` can tell only after
      // 'listening'.
      await once(server, 'listening');
      await use(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);
      server.close();
    },
    { scope: 'worker' },
  ],
  async open({ page, origin }, use) {
    await use(async (name, theme = 'light') => {
      await page.goto(`${origin}/?page=${name}&theme=${theme}`);
      await expect(page.getByRole('main')).toBeVisible();
    });
  },
});

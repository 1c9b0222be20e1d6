import { existsSync } from 'node:fs';
import { test as base, expect } from '@playwright/test';

export { expect };

const origin = 'http://gallery.test';

type Fixtures = { open: (name: string, theme?: string) => Promise<void> };

/** Tests on the pages of the gallery. */
export const test = base.extend<Fixtures>({
  async open({ page }, use) {
    await page.route(`${origin}/**`, (route) => {
      const { pathname } = new URL(route.request().url());
      const path = `dist/gallery${pathname === '/' ? '/index.html' : pathname}`;
      return existsSync(path) ? route.fulfill({ path }) : route.fulfill({ status: 404 });
    });
    await use(async (name, theme = 'light') => {
      await page.goto(`${origin}/?page=${name}&theme=${theme}`);
      await expect(page.getByRole('main')).toBeVisible();
    });
  },
});

import { AxeBuilder } from '@axe-core/playwright';
import { stops } from '../walk/stops';
import { walkTo } from '../walk/walker';
import { expect, test } from './app';
import { browserWalker, shownText } from './browserWalker';

test.use({
  appFolder: 'dist/walk',
  permissions: ['geolocation', 'notifications'],
  geolocation: { latitude: 40.73, longitude: -73.99 },
});

for (const stop of stops)
  test(stop.title, async ({ page, backend, open, openAs }) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      // The browser logs every refusal of the backend, also those that the app expects.
      const isRefusal = message.text().startsWith('Failed to load resource');
      if (message.type() === 'error' && !isRefusal) errors.push(message.text());
    });
    await page.route(/^https:/, (route) => route.fulfill({ contentType: 'text/html', body: '' }));

    const walker = browserWalker(page, (member) => (member ? openAs(member) : open()));
    try {
      await walkTo(stop, walker, backend);
    } finally {
      expect.soft(errors).toEqual([]);
    }
    if (!stop.steps) await expect(shownText(page, stop.shows).first()).toBeInViewport();
    const { violations } = await new AxeBuilder({ page })
      .setLegacyMode()
      .disableRules(['color-contrast', 'aria-required-children'])
      .analyze();
    const serious = violations.filter(
      ({ impact }) => impact === 'serious' || impact === 'critical',
    );
    expect(serious.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`)).toEqual([]);
  });

import { stops } from '../walk/stops';
import { checkCalls, openStop, takeSteps } from '../walk/walker';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { browserWalker, shownText } from './browserWalker';

const { PICTURES, DARK, NARROW } = process.env;

test.use({
  ...(DARK && { colorScheme: 'dark' }),
  ...(NARROW && { viewport: { width: 320, height: 568 } }),
  appFolder: 'dist/walk',
  permissions: ['geolocation', 'notifications', 'clipboard-write'],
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
    const takePicture = async (name: string) => {
      if (PICTURES) await page.screenshot({ path: `${PICTURES}/${name}.png`, scale: 'css' });
    };
    try {
      await openStop(stop, walker, backend);
      const text = shownText(page, stop.shows).first();
      // The rows' texts are chosen for the usual height.
      if (!NARROW) await expect(text).toBeInViewport();
      await expectAccessible(page);
      await takePicture(stop.title);
      if (stop.steps) {
        await takeSteps(stop.steps, walker);
        await expectAccessible(page);
        await takePicture(`${stop.title}, after its steps`);
      }
      await checkCalls(backend);
    } finally {
      // An error tells more than the text that is missing because of it.
      expect.soft(errors).toEqual([]);
    }
  });

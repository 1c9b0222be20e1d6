import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

/** Tests that share a build of the app. It is brought up to date before they run. */
const testsOf = (build: string, tests: { testMatch?: string[]; testIgnore?: string[] }) => [
  { name: `build ${build}`, testMatch: 'build.ts' },
  { name: build, dependencies: [`build ${build}`], ...tests },
];

const onGallery = ['gallery.test.ts', 'drawings.test.ts', 'paymentHelp.test.ts'];

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.test.ts',
  projects: [
    ...testsOf('web', { testIgnore: ['walk.test.ts', ...onGallery] }),
    ...testsOf('walk', { testMatch: ['walk.test.ts'] }),
    ...testsOf('gallery', { testMatch: onGallery }),
  ],
  fullyParallel: true,
  workers: '75%',
  // A wait ends as soon as it is over: on a busy machine an app may take 20 seconds to start.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  outputDir: 'dist/test-results',
  use: {
    // A worker's tests share a phone that keeps the app's compiled code. e2e/app.ts sees that nothing else stays.
    reuseContext: true,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Without them, the app's own questions cover a screen at a moment that no test knows.
    permissions: ['geolocation', 'notifications'],
    locale: 'en-US',
    timezoneId: 'America/New_York',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        // The browser's own errands on the internet only cost time.
        ...['--disable-background-networking', '--disable-component-update', '--disable-sync'],
        // A page lives a few seconds: compiling its code anew and tidying its heap never pay off. Nor does
        // parsing it while it loads, since a worker's next tests find it compiled.
        '--js-flags=--no-script-streaming --max-optimized-bytecode-size=0 --no-maglev --single-threaded-gc --min-semi-space-size=64',
      ],
    },
  },
});

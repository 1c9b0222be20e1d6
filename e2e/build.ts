import { execFileSync } from 'node:child_process';
import { test } from '@playwright/test';

// Runs before the tests that need the build. When nothing has changed, it is over at once.
test('is up to date', () => {
  test.setTimeout(0);
  const [, build = ''] = test.info().project.name.split(' ');
  execFileSync('node', ['scripts/build.mjs', build], { stdio: 'inherit' });
});

import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

/** Chromium without its windows and services: a test takes half the work in it. */
const shell = 'chromium-headless-shell';
const browsers = [shell, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

/** The browser for the tests: from the setting CHROMIUM, on PATH, or where Playwright keeps its own. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const own = chromium.executablePath();
  return browsers.map(onPath).find(Boolean) ?? (existsSync(own) ? own : undefined);
}

/** Finds the browser, and installs the headless shell where that can be done without asking. */
export function provideChromium() {
  const canInstall = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  if (canInstall && !process.env.CHROMIUM && !onPath(shell)) install(shell);
  // Older releases of Debian have the whole browser only.
  if (canInstall && !findChromium()) install('chromium');
  return findChromium();
}

function install(name) {
  console.log(`Installing ${name} for the browser tests ...`);
  const apt = (...args) =>
    execFileSync('apt-get', args, { stdio: ['ignore', 'ignore', 'inherit'] });
  try {
    apt('update');
    apt('install', '-y', '--no-install-recommends', name, 'fonts-noto-color-emoji');
  } catch {
    console.error(`${name} could not be installed.`);
  }
}

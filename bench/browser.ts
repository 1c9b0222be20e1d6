import { mkdirSync, writeFileSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test';
import { transformUser } from '@/domain/member/userRecord';
import { startBackend } from '../backend/server';
import { findChromium } from '../scripts/chromium.mjs';
import { run } from '../scripts/tools.mjs';
import { median, type Result } from './measure';

const project = new URL('..', `file://${__filename}`).pathname;
const emptyApp = `${project}dist/emptyApp`;

/** What only the running app can show. */
export async function measureBrowser(
  size: { locations: number; brands: number },
  rounds: number,
): Promise<Result[]> {
  await buildEmptyApp();
  const browser = await chromium.launch({ executablePath: findChromium() });
  const backend = await startBackend({ port: 0, ...size });
  // As many restaurants as the first screen draws.
  const tiny = await startBackend({ port: 0, locations: 40, brands: 30 });
  const yardstick = await startBackend({ port: 0, locations: 1, appFolder: emptyApp });
  try {
    return [
      await firstDrawing(browser, backend.url, yardstick.url, rounds),
      await savedCatalog(browser, backend.url, tiny.url, rounds),
      ...(await quietHeartbeat(browser, backend.url)),
    ];
  } finally {
    await browser.close();
    await backend.close();
    await tiny.close();
    await yardstick.close();
  }
}

async function buildEmptyApp() {
  mkdirSync(emptyApp, { recursive: true });
  const bundle = ['--bundle-output', `${emptyApp}/index.js`, '--assets-dest', emptyApp];
  const entry = ['--platform', 'web', '--entry-file', 'bench/emptyApp/index.tsx', '--dev', 'false'];
  await run('expo', ['export:embed', ...entry, ...bundle], { stdio: 'ignore' });
  const page = '<!doctype html><div id="root"></div><script src="/index.js" defer></script>';
  writeFileSync(`${emptyApp}/index.html`, page);
}

const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

/** Milliseconds from the start of the page until a text shows. */
async function timeUntil(page: Page, url: string, text: string): Promise<number> {
  await page.goto(`${url}/app/`, { waitUntil: 'commit' });
  const found = await page.waitForFunction(
    (wanted) => document.getElementById('root')?.textContent.includes(wanted) && performance.now(),
    text,
    { polling: 'raf', timeout: 60_000 },
  );
  return Number(await found.jsonValue());
}

async function firstDrawing(
  browser: Browser,
  app: string,
  empty: string,
  rounds: number,
): Promise<Result> {
  const pages = [
    { url: app, text: 'Continue', times: [] as number[] },
    { url: empty, text: 'Ready', times: [] as number[] },
  ];
  for (let round = 0; round <= rounds; round += 1)
    for (const { url, text, times } of pages) {
      const context = await browser.newContext(phone);
      const time = await timeUntil(await context.newPage(), url, text);
      if (round > 0) times.push(time);
      await context.close();
    }
  const [own = 0, yardstick = 0] = pages.map(({ times }) => median(times));
  return {
    what: 'start until the sign-in shows',
    yardstick: 'an empty app built with the same tools',
    aim: 'at most 1.3 times',
    value: own / yardstick,
    milliseconds: own,
  };
}

/** A phone on which a member has signed in before. */
async function phoneOf(browser: Browser, url: string, member: string): Promise<BrowserContext> {
  const { members } = await (await fetch(`${url}/_control/state`)).json();
  const context = await browser.newContext(phone);
  const user = JSON.stringify(transformUser(members[member].user));
  // The compiler wraps functions in a helper that the page doesn't have.
  await context.addInitScript({ content: 'globalThis.__name = (named) => named' });
  await context.addInitScript((text) => {
    const key = 'redux:member/persist:reducer:user';
    if (!localStorage.getItem(key)) localStorage.setItem(key, `s${text}`);
    // React tells a developer's tool of every drawing; here it only counts.
    const counter = { drawings: 0 };
    const hook = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot() {
        counter.drawings += 1;
      },
    };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook, counter });
  }, user);
  return context;
}

/** From the start until the first screen answers a press, with a large catalog saved and a tiny one. */
async function savedCatalog(
  browser: Browser,
  large: string,
  tiny: string,
  rounds: number,
): Promise<Result> {
  const phones = await Promise.all(
    [large, tiny].map(async (url) => {
      const context = await phoneOf(browser, url, 'ben');
      const page = await context.newPage();
      await timeUntilAnswer(page, url);
      // The catalog is saved between other work.
      await page.waitForTimeout(8000);
      return { url, page, times: [] as number[] };
    }),
  );
  for (let round = 0; round < rounds; round += 1)
    for (const { url, page, times } of phones) times.push(await timeUntilAnswer(page, url));
  const [own = 0, yardstick = 0] = phones.map(({ times }) => median(times));
  for (const { page } of phones) await page.context().close();
  return {
    what: 'start with the saved catalog until the first screen answers a press',
    yardstick: 'the same start with a catalog of 40 restaurants',
    aim: 'at most 1.5 times',
    value: own / yardstick,
    milliseconds: own,
  };
}

async function timeUntilAnswer(page: Page, url: string): Promise<number> {
  await page.goto(`${url}/app/`, { waitUntil: 'commit' });
  await page.getByText('PAY', { exact: true }).dispatchEvent('click');
  await page.getByText('Pay Your Bill').waitFor();
  return page.evaluate(() => performance.now());
}

/** One pass of the heartbeat while the member just looks, with all tabs mounted. */
async function quietHeartbeat(browser: Browser, url: string): Promise<Result[]> {
  const context = await phoneOf(browser, url, 'ben');
  const page = await context.newPage();
  await timeUntilAnswer(page, url);
  await page.waitForTimeout(10_000);
  await page.evaluate(() => {
    const counts = Object.assign(window, { writes: 0, drawingsBefore: window.counter.drawings });
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (key, value) {
      if (key.startsWith('redux:')) counts.writes += 1;
      return setItem.call(this, key, value);
    };
  });
  await page.waitForResponse((response) => response.url().includes('/heartbeat'));
  await page.waitForTimeout(2000);
  const { writes, drawings } = await page.evaluate(() => ({
    writes: window.writes,
    drawings: window.counter.drawings - window.drawingsBefore,
  }));
  await context.close();
  const quiet = { yardstick: 'none', aim: '0 times' };
  return [
    { what: 'a heartbeat that brings nothing new writes to the store', value: writes, ...quiet },
    { what: 'a heartbeat that brings nothing new redraws', value: drawings, ...quiet },
  ];
}

declare global {
  interface Window {
    counter: { drawings: number };
    writes: number;
    drawingsBefore: number;
  }
}

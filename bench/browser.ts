// What a measure needs that watches the built app in a browser.
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test';
import { transformUser } from '@/domain/member/userRecord';
import { type BackendOptions, startBackend } from '../backend/server';
import { findChromium } from '../scripts/chromium.mjs';

/** Modules that have run, components that have rendered, and slices of the store that were saved. */
export type Counts = { modules: number; redraws: number; writes: number };

declare global {
  interface Window {
    counts: Counts;
    countsRedraws?: boolean;
    countsWhenShown?: Counts;
    markWhenShown(text: string): void;
    watchViews(selector: string): void;
    redrawnViews(): number;
    comeToRest(): Promise<string[]>;
  }
}

/**
 * The local backend's pictures are drawings, which a browser parses and paints on the page's thread
 * when it first meets them. A large catalog would seem slow only for having more different ones.
 */
const NO_PICTURES = '--blink-settings=imagesEnabled=false';

/**
 * A browser makes machine code of what runs often. For a measure of the heap that would pass for a
 * leak, while a phone's engine makes none.
 */
const NO_MACHINE_CODE =
  '--js-flags=--no-opt --no-maglev --no-sparkplug --no-lazy-feedback-allocation';

/** A measure's first phone decides how it starts. It ends with the process, as the backends do. */
let launched: Promise<Browser> | undefined;

const browser = ({ hasPictures, isInterpreted }: Engine = {}) => {
  const args = [...(hasPictures ? [] : [NO_PICTURES]), ...(isInterpreted ? [NO_MACHINE_CODE] : [])];
  launched ??= chromium.launch({ executablePath: findChromium(), args });
  return launched;
};

export type Phone = { context: BrowserContext; url: string };

type Engine = { hasPictures?: boolean; isInterpreted?: boolean };

type PhoneOptions = BackendOptions &
  Engine & {
    member?: string;
    /** Nothing moves by itself: the pictures of a card would else be counted as redraws. */
    isStill?: boolean;
    /** `page.clock` can move the time on. */
    hasClock?: boolean;
  };

/** A phone in the city with a backend of its own; a member who is named has signed in on it before. */
export async function openPhone(options: PhoneOptions): Promise<Phone> {
  const { member, isStill, hasClock, hasPictures, isInterpreted, ...backend } = options;
  const { url } = await startBackend({ port: 0, ...backend });
  const context = await (await browser({ hasPictures, isInterpreted })).newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    reducedMotion: isStill ? 'reduce' : 'no-preference',
    permissions: ['geolocation'],
    geolocation: { latitude: 40.73, longitude: -73.99 },
  });
  context.setDefaultTimeout(120_000);
  // The compiler wraps functions in a helper that the page doesn't have.
  await context.addInitScript('globalThis.__name = (named) => named');
  await context.addInitScript(() =>
    Object.defineProperty(Notification, 'permission', { value: 'granted' }),
  );
  if (member) {
    const { members } = await (await fetch(`${url}/_control/state`)).json();
    await context.addInitScript(
      (user) => {
        // A fresh page is blank at first, and has no storage.
        if (location.host) localStorage['redux:member/persist:reducer:user'] ??= `s${user}`;
      },
      JSON.stringify(transformUser(members[member].user)),
    );
  }
  // Before the probes, which then watch this clock's timers.
  if (hasClock) await context.clock.install();
  await context.addInitScript({ path: 'bench/probes/counts.js' });
  await context.addInitScript({ path: 'bench/probes/rest.js' });
  return { context, url };
}

/** Starts the app in a fresh page. Tells what it took until a text showed. */
export async function startApp({ context, url }: Phone, text: string, path = '') {
  const page = await context.newPage();
  await page.addInitScript((wanted) => window.markWhenShown(wanted), text);
  const session = await watchProcessor(page);
  const marks = { start: 0, shown: 0 };
  const marked = new Promise<void>((resolve) =>
    session.on('Performance.metrics', ({ title, metrics }) => {
      if (title === 'start' || title === 'shown') marks[title] = threadTime(metrics);
      if (title === 'shown') resolve();
    }),
  );
  await page.goto(`${url}/app/${path}`, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.countsWhenShown, undefined, { polling: 50 });
  await marked;
  const modules = await page.evaluate(() => window.countsWhenShown?.modules ?? Number.NaN);
  return { page, processorTime: marks.shown - marks.start, modules };
}

/** Like `startApp`, for a measure that is done with the page then. */
export async function timeStart(phone: Phone, text: string) {
  const { page, ...took } = await startApp(phone, text);
  await page.close();
  return took;
}

/**
 * The processor time from the click of an action until a text shows. What the page does between its own marks
 * "pause" and "resume" is left out.
 */
export async function timeUntilShown(page: Page, text: string, action: () => Promise<unknown>) {
  await settle(page);
  const session = await watchProcessor(page);
  const took = new Promise<number>((resolve) => {
    let total = 0;
    session.on('Performance.metrics', ({ title, metrics }) => {
      if (title === 'start' || title === 'resume') total -= threadTime(metrics);
      if (title === 'pause' || title === 'shown') total += threadTime(metrics);
      if (title === 'shown') resolve(total);
    });
  });
  await page.evaluate((wanted) => {
    window.markWhenShown(wanted);
    addEventListener('click', () => console.timeStamp('start'), { capture: true, once: true });
  }, text);
  await action();
  return took;
}

async function watchProcessor(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  return session;
}

const threadTime = (metrics: { name: string; value: number }[]) =>
  1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN);

/** Waits until requests, short timers and animations are over. Gives the timers that are left. */
export const settle = (page: Page) => page.evaluate(() => window.comeToRest());

/** The app opens one modal a second at most, and drops a press that comes earlier. */
export const untilModalMayOpen = (page: Page) => page.waitForTimeout(1000);

/** What an action and all that follows from it adds to the counts. */
export async function countDuring(page: Page, action: () => Promise<unknown>): Promise<Counts> {
  // Counting redraws takes time, so it is off for all other measures.
  await page.evaluate(() => {
    window.countsRedraws = true;
  });
  await settle(page);
  const before = await page.evaluate(() => window.counts);
  await action();
  await settle(page);
  const after = await page.evaluate(() => window.counts);
  return {
    modules: after.modules - before.modules,
    redraws: after.redraws - before.redraws,
    writes: after.writes - before.writes,
  };
}

/**
 * Scrolls the list that holds these views in one step: a wheel's would be as many as the machine
 * has time for. Tells how many of the views that stay in the list are redrawn.
 */
export async function redrawnByScroll(page: Page, selector: string, points: number) {
  await countDuring(page, async () => {
    await page.evaluate((views) => window.watchViews(views), selector);
    await page.locator(selector).first().evaluate(scrollListAround, points);
  });
  return page.evaluate(() => window.redrawnViews());
}

function scrollListAround(view: Element, points: number) {
  for (let list = view.parentElement; list; list = list.parentElement) {
    if (!['auto', 'scroll'].includes(getComputedStyle(list).overflowY)) continue;
    const before = list.scrollTop;
    list.scrollTop += points;
    if (list.scrollTop !== before) return;
  }
  throw new Error('The list doesn’t scroll');
}

type TraceEvent = { name: string; pid: number; tid: number; tdur?: number };

/** Unless all others are left out by name, the browser traces them too, at several times the cost. */
const TRACED = ['-*', 'disabled-by-default-devtools.timeline', 'blink.user_timing'];

/** The processor time of an action on the page's thread: all of it, and its longest single task. */
export async function timeDuring(page: Page, action: () => Promise<unknown>) {
  await settle(page);
  const tracer = await browser();
  await tracer.startTracing(page, { categories: TRACED });
  // The trace is of the whole browser. The mark tells this page's thread from those of other pages.
  await page.evaluate(() => void performance.mark('measured'));
  await action();
  await settle(page);
  const events: TraceEvent[] = JSON.parse(String(await tracer.stopTracing())).traceEvents;
  const mark = events.find(({ name }) => name === 'measured');
  const tasks = events
    .filter(({ name, pid, tid }) => name === 'RunTask' && pid === mark?.pid && tid === mark.tid)
    .map(({ tdur = 0 }) => tdur / 1000);
  if (tasks.length === 0) throw new Error('The trace has no task of the page');
  return {
    processorTime: tasks.reduce((total, task) => total + task),
    longestHold: tasks.reduce((longest, task) => Math.max(longest, task)),
  };
}

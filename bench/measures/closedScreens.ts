import type { CDPSession, Page } from '@playwright/test';
import { openPhone, settle, startApp, untilModalMayOpen } from '../browser';
import { COUNTED_ROUNDS, type Measure, repeat } from '../measure';
import { reviewBill } from '../reviewBill';

/** The last one looks the same at every hour, which the home tab doesn't. */
const TABS = ['Explore', 'Search', 'Rewards', 'Gifting'];
/** Longer than a query is kept that nobody reads any more, and than a catalog lasts: each look finds a new one. */
const LONG_AFTER = 3 * 3_600_000;
/** At every scale: all objects of the heap are looked through, and a large one would hide a leak. */
const size = { locations: 500, brands: 300 };

export const measure: Measure = async ({ rounds }) => {
  const startedAt = new Date();
  const visits = rounds > 1 ? 20 : 1;
  // A browser keeps a closed screen for as long as one of its pictures hasn't loaded.
  const { page } = await startApp(
    await openPhone({
      ...size,
      member: 'lena',
      isStill: true,
      hasClock: true,
      hasPictures: true,
      isInterpreted: true,
    }),
    'PAY',
  );
  const session = await page.context().newCDPSession(page);
  await settle(page);
  // Some tabs stay open behind the others. A poll that the first visit starts for good is a leak too.
  await visitTabs(page);
  const timersBefore = await lastingTimers(page, startedAt);
  // A first visit runs the code of its screens, which then stays, with the listeners of its modules.
  await visitAll(page);
  await lastingTimers(page, startedAt);
  const before = await holdings(session);

  for (let visit = 0; visit < visits; visit += 1) await visitAll(page);
  await lastingTimers(page, startedAt);
  const after = await holdings(session);
  // One look may meet the time limit of something that is just under way.
  const looks = await repeat(COUNTED_ROUNDS, () => lastingTimers(page, startedAt));

  const when = `after ${visits + 1} rounds through the tabs, a restaurant’s page and the Pay modal`;
  return [
    {
      what: `timers and polls that are left ${when}`,
      unit: 'count',
      values: looks.map((timers) => added(timersBefore, timers).length),
      atMost: 0,
    },
    {
      what: 'listeners that are left then',
      unit: 'count',
      values: [added(before.listeners, after.listeners).length],
      atMost: 0,
    },
    {
      what: 'the heap then, against that after a first round',
      unit: 'times',
      values: [after.heap / before.heap],
      atMost: 1.1,
    },
  ];
};

async function visitTabs(page: Page) {
  for (const name of TABS) {
    await page.getByRole('tab', { name, exact: true }).click();
    await settle(page);
  }
}

async function visitAll(page: Page) {
  await page.evaluate(() => postMessage({ link: 'savora://map?location=10001' }));
  await page.getByRole('button', { name: /Opens|Closes/ }).waitFor();
  await settle(page);
  await page.getByRole('button', { name: 'Home button' }).click();
  await settle(page);

  // With a bill in it, the modal polls.
  await reviewBill(page);
  await settle(page);
  await page.getByRole('button', { name: 'Close modal' }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await Promise.all([visitTabs(page), untilModalMayOpen(page)]);
}

/** Those that are still set, or set again, when all that ends by itself has ended. */
async function lastingTimers(page: Page, startedAt: Date) {
  await settle(page);
  // Every look is at the same moment, so that the same offers count down.
  await page.clock.setSystemTime(startedAt);
  await page.clock.fastForward(LONG_AFTER);
  return settle(page);
}

async function holdings(session: CDPSession) {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  const listeners = [
    ...(await eventListeners(session, 'window')),
    ...(await eventListeners(session, 'document')),
    ...(await subscribers(session)),
  ];
  await session.send('Runtime.releaseObjectGroup', { objectGroup });
  return { heap: usedSize, listeners };
}

/** What the browser holds for the bench would else stay in the heap. */
const objectGroup = 'holdings';

async function objectIdOf(session: CDPSession, expression: string) {
  const { result } = await session.send('Runtime.evaluate', { expression, objectGroup });
  return result.objectId ?? '';
}

async function eventListeners(session: CDPSession, target: string) {
  const objectId = await objectIdOf(session, target);
  const { listeners } = await session.send('DOMDebugger.getEventListeners', { objectId });
  return listeners.map(({ type }) => `${type} of ${target}`);
}

async function subscribers(session: CDPSession): Promise<string[]> {
  const prototypeObjectId = await objectIdOf(session, 'Object.prototype');
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId,
    objectGroup,
  });
  const { result } = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: String(subscribersAmong),
    returnByValue: true,
  });
  return result.value;
}

/** Runs in the page, on all its objects. The store chains its subscribers; the others keep a set. */
function subscribersAmong(this: object[]) {
  return this.flatMap((one): unknown[] => {
    const kind = Object.getPrototypeOf(one);
    if (one instanceof Set || one instanceof Map)
      return kind === Set.prototype || kind === Map.prototype ? [...one.values()] : [];
    return kind === Object.prototype && 'prev' in one && 'callback' in one ? [one.callback] : [];
  })
    .filter((one) => typeof one === 'function')
    .map((listener) => String(listener).slice(0, 200));
}

/** What the second list has more. It is printed, since a number alone doesn't lead to the leak. */
function added(before: string[], after: string[]) {
  const known = [...before];
  const more = after.filter((one) => {
    const at = known.indexOf(one);
    if (at >= 0) known.splice(at, 1);
    return at < 0;
  });
  for (const one of new Set(more)) console.error(`Left behind: ${one}`);
  return more;
}

import type { Page } from '@playwright/test';
import type { DateTime } from 'luxon';
import type { BackendControl } from './app';

/**
 * Starts page and backend at a moment of the test's choice, from which their clocks run on. Only the
 * date is changed: `page.clock` plays every frame of an animation, and so falls far behind on a busy
 * machine.
 */
export async function startCalendar(page: Page, backend: BackendControl, start: DateTime) {
  async function moveBackend(moment: DateTime) {
    const clockAhead = moment.toMillis() - Date.now();
    await backend.change({ time: null, clockAhead });
    return clockAhead;
  }

  await backend.reset(start.toJSDate().toISOString());
  await page.addInitScript(shiftDate, await moveBackend(start));

  return {
    /** The day of the start is day 1. */
    async goToDay(day: number) {
      const detail = await moveBackend(start.plus({ days: day - 1 }));
      await page.evaluate((init) => dispatchEvent(new CustomEvent('clockAhead', init)), { detail });
    },
  };
}

/** Runs in the page. */
function shiftDate(atStart: number) {
  let ahead = atStart;
  addEventListener('clockAhead', (event) => {
    if (event instanceof CustomEvent) ahead = event.detail;
  });
  const realNow = Date.now;
  Date.now = () => realNow() + ahead;
  globalThis.Date = new Proxy(Date, {
    construct: (real, given, kind) =>
      Reflect.construct(real, given.length > 0 ? given : [real.now()], kind),
  });
}

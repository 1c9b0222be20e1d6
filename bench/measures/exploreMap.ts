import type { Page } from '@playwright/test';
import { INTERVAL } from '@/domain/heartbeat';
import { controlOf } from '../../backend/controlClient';
import {
  countDuring,
  openPhone,
  type Phone,
  redrawnByScroll,
  settle,
  startApp,
  timeDuring,
} from '../browser';
import { COUNTED_ROUNDS, compare, type Measure, repeat } from '../measure';

const ROW = '[data-testid$="ExploreSheetItem"]';
const rowsOf = (page: Page) => page.locator(ROW);

async function openMap(phone: Phone) {
  const { page } = await startApp(phone, 'PAY');
  await settle(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await rowsOf(page).first().waitFor();
  return page;
}

/** From the press on a chip until sheet and markers are at rest. The filter is cleared again. */
async function filter(page: Page) {
  const chip = await page.getByRole('button', { name: 'Takeout filter' }).elementHandle();
  const took = await timeDuring(page, async () => chip?.dispatchEvent('click'));
  await page.getByText(/locations in map view/).waitFor();
  await page.getByRole('button', { name: 'Clear Filters' }).click();
  await page.getByText(/locations in map view/).waitFor({ state: 'detached' });
  return took;
}

async function pullSheetUp(page: Page) {
  await settle(page);
  await page.mouse.move(195, 500);
  await page.mouse.down();
  await page.mouse.move(195, 40, { steps: 12 });
  await page.mouse.up();
  await page.getByRole('button', { name: 'Show map' }).waitFor();
  await page.mouse.move(195, 500);
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await openMap(await openPhone({ ...size, member: 'ana' }));
  const small = await openMap(await openPhone({ locations: 40, brands: 30, member: 'ana' }));
  const holds: number[] = [];
  const pressed = await compare({
    what: 'a filter pressed, until sheet and markers follow',
    against: 'the same with 40 locations',
    atMost: 2,
    rounds,
    async subject() {
      const { processorTime, longestHold } = await filter(large);
      holds.push(longestHold);
      return processorTime;
    },
    yardstick: async () => (await filter(small)).processorTime,
  });
  await small.close();

  await pullSheetUp(large);
  const scrolls = await repeat(rounds, async () => ({
    ...(await timeDuring(large, () => large.mouse.wheel(0, 600))),
    rows: await rowsOf(large).count(),
  }));
  await large.close();

  // The suggestion in the search field would else change with the clock.
  const still = await openPhone({ ...size, member: 'ana', isStill: true, hasClock: true });
  // So would the minutes until an order arrives.
  await controlOf(still.url).change({ members: { ana: { ledger: { history: [] } } } });
  const quiet = await openMap(still);
  const beats = await repeat(COUNTED_ROUNDS, () =>
    countDuring(quiet, () =>
      Promise.all([
        quiet.waitForResponse((response) => response.url().includes('/heartbeat')),
        quiet.clock.fastForward(INTERVAL),
      ]),
    ),
  );
  await pullSheetUp(quiet);
  const redrawnRows = await repeat(COUNTED_ROUNDS, () => redrawnByScroll(quiet, ROW, 200));

  return [
    pressed,
    { what: 'the longest hold by a filter', unit: 'ms', values: holds.slice(-rounds), atMost: 50 },
    {
      what: 'rows of the sheet that are mounted after a scroll',
      unit: 'count',
      values: scrolls.map(({ rows }) => rows),
      atMost: 99,
    },
    {
      what: 'rows that stay in the sheet and are redrawn when others enter',
      unit: 'count',
      values: redrawnRows,
      atMost: 0,
    },
    {
      what: 'the longest hold by a scroll of the sheet',
      unit: 'ms',
      values: scrolls.map(({ longestHold }) => longestHold),
      atMost: 50,
    },
    {
      what: 'redraws on the map by a heartbeat that brings nothing new',
      unit: 'count',
      values: beats.map(({ redraws }) => redraws),
      atMost: 0,
    },
  ];
};

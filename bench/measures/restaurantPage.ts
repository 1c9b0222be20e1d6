import type { Page } from '@playwright/test';
import { openPhone, type Phone, startApp, timeDuring } from '../browser';
import { compare, type Measure } from '../measure';

const start = async (phone: Phone) => (await startApp(phone, 'PAY')).page;

/** From the link to the restaurant until its hours have unfolded at a press, and all is at rest. */
async function visit(page: Page) {
  const took = await timeDuring(page, async () => {
    await page.evaluate(() => postMessage({ link: 'savora://map?location=10001' }));
    await page.getByRole('button', { name: /Opens|Closes/ }).dispatchEvent('click');
    await page.getByRole('button', { name: /Opens|Closes/, expanded: true }).waitFor();
  });
  await page.getByRole('button', { name: 'Home button' }).click();
  return took;
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await start(await openPhone({ ...size, member: 'ana' }));
  const small = await start(await openPhone({ locations: 40, brands: 30, member: 'ana' }));
  const holds: number[] = [];
  const opening = await compare({
    what: 'a restaurant’s page until it answers a press',
    against: 'the same with 40 locations',
    atMost: 1.2,
    rounds,
    async subject() {
      const { processorTime, longestHold } = await visit(large);
      holds.push(longestHold);
      return processorTime;
    },
    yardstick: async () => (await visit(small)).processorTime,
  });
  return [
    opening,
    {
      what: 'the longest hold while it opens',
      unit: 'ms',
      values: holds.slice(-rounds),
      atMost: 50,
    },
  ];
};

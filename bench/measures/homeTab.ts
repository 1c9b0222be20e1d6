import type { Page } from '@playwright/test';
import { openPhone, redrawnByScroll, startApp, timeDuring, timeUntilShown } from '../browser';
import { COUNTED_ROUNDS, compare, type Measure, repeat, type Scale } from '../measure';

const CARD = '[data-testid="NewExploreLocationCard"]';
const FIRST_RAILS = 'Award Winning';

async function start(size: Scale['size'], isStill = false) {
  const phone = await openPhone({ ...size, member: 'ana', isStill });
  const { page } = await startApp(phone, FIRST_RAILS);
  await page.mouse.move(195, 500);
  return page;
}

const press = (page: Page, tab: string) =>
  page.getByRole('tab', { name: tab, exact: true }).click();

/** The tab is built anew at every visit. */
async function visit(page: Page) {
  await press(page, 'Rewards');
  return timeUntilShown(page, FIRST_RAILS, () => press(page, 'Explore'));
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await start(size);
  const small = await start({ locations: 40, brands: 30 });
  const firstRails = await compare({
    what: 'the home tab until its first rails show',
    against: 'the same with 40 locations',
    atMost: 1.5,
    rounds,
    subject: () => visit(large),
    yardstick: () => visit(small),
  });
  await small.close();

  const openings = await repeat(rounds, async () => {
    await press(large, 'Rewards');
    return (await timeDuring(large, () => press(large, 'Explore'))).longestHold;
  });
  await large.mouse.move(195, 500);
  const scrolls = await repeat(rounds, async () => {
    return (await timeDuring(large, () => large.mouse.wheel(0, 350))).longestHold;
  });
  await large.close();

  const still = await start(size, true);
  const cards = await repeat(COUNTED_ROUNDS, async () => {
    const redraws = await redrawnByScroll(still, CARD, 350);
    return { redraws, mounted: await still.locator(CARD).count() };
  });

  return [
    firstRails,
    {
      what: 'the longest hold until all rails show',
      unit: 'ms',
      values: openings,
      atMost: 50,
    },
    {
      what: 'the longest hold by a scroll',
      unit: 'ms',
      values: scrolls,
      atMost: 50,
    },
    {
      what: 'cards that a scroll redraws: one stops playing, one starts',
      unit: 'count',
      values: cards.map(({ redraws }) => redraws),
      atMost: 2,
    },
    {
      what: 'cards that are mounted',
      unit: 'count',
      values: cards.map(({ mounted }) => mounted),
      atMost: 99,
    },
  ];
};

/*
 * Adds an item to an order from a long and from a short menu, compares the processor time of both,
 * and counts the long menu's other tiles that get new props. Each menu has a phone and backend of
 * its own and stays open for all rounds. A round starts on the menu and its last click leads back
 * there, so the next can follow on the same page.
 */
import type { Page } from '@playwright/test';
import { controlOf } from '../../backend/controlClient';
import { openPhone, settle, startApp, timeDuring } from '../browser';
import { COUNTED_ROUNDS, compare, type Measure, repeat } from '../measure';

const OLIVE_AND_THYME = 10020;
const MENU_LINK = 'savora://brand/olive-and-thyme/order';

export const measure: Measure = async ({ rounds }) => {
  const long = await openMenu(500);
  const short = await openMenu(10);
  // The item is opened before the timing starts, so only the click that adds it and what follows
  // are measured.
  const time = async (page: Page) => (await timeDuring(page, await readyToAdd(page))).processorTime;
  return [
    await compare({
      what: 'adding an item, with a menu of 500',
      against: 'the same with 10',
      atMost: 1.3,
      rounds,
      subject: () => time(long),
      yardstick: () => time(short),
    }),
    {
      what: 'other tiles of that menu that are rendered again',
      unit: 'count',
      values: await repeat(COUNTED_ROUNDS, () => otherTilesRendered(long)),
      atMost: 0,
    },
  ];
};

async function openMenu(length: number) {
  const phone = await openPhone({ locations: 40, brands: 30, member: 'ana' });
  // Set before the app starts, so that no menu of the usual length can be loaded first.
  await controlOf(phone.url).change({ menuLengths: { [OLIVE_AND_THYME]: length } });
  const { page } = await startApp(phone, 'PAY');
  await settle(page);
  await page.evaluate((link) => postMessage({ link }), MENU_LINK);
  await page.getByText('Select Location').waitFor();
  await settle(page);
  await page.getByRole('button', { name: /^Olive & Thyme Mediterranean/ }).click();
  return page;
}

/** Opens the first item. What comes back adds it, and so returns to the menu. */
async function readyToAdd(page: Page) {
  const tile = page.getByTestId('MenuTile').first();
  await tile.waitFor();
  await settle(page);
  await tile.click();
  const add = page.getByRole('button', { name: 'Add to order' });
  await add.waitFor();
  return () => add.click();
}

/** React keeps an element's props on it, and they are new ones after each render. */
async function otherTilesRendered(page: Page) {
  const add = await readyToAdd(page);
  // Renders that opening the item sets off are over before the props are noted, and so aren't
  // counted.
  await settle(page);
  const countChanged = await page.evaluateHandle(() => {
    // The first tile is left out, as its item is the one being added.
    const [, ...tiles] = document.querySelectorAll('[data-testid="MenuTile"]');
    const propsOf = (tile: Element) =>
      Object.entries(tile).find(([key]) => key.startsWith('__reactProps'))?.[1];
    const before = tiles.map(propsOf);
    // Without props on both sides, undefined would equal undefined and the count would be 0, which
    // passes for the aim.
    if (!before[0]) throw new Error('No tile tells its props');
    return () => tiles.filter((tile, index) => propsOf(tile) !== before[index]).length;
  });
  await add();
  await settle(page);
  return countChanged.evaluate((count) => count());
}

import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

test.beforeEach(({ backend }) =>
  backend.change({ members: { ana: { flags: { enable_new_explore_screen: false } } } }),
);

const dismissTopTile = (page: Page) => button(page, 'Dismiss').first().click();

test('news is closed, swiped and pressed, and campaigns return on the next visit', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const bonus = button(page, /Bonus week/);
  await expect(bonus).toBeVisible();
  // The second piece stands between the rails too, and keeps its place there.
  const gifts = button(page, /Give \$50, get \$5/);
  await expect(gifts).toHaveCount(1);

  await button(page, 'Dismiss')
    .first()
    .evaluate((cross: HTMLElement) => {
      cross.click();
      cross.click();
    });
  await expect(bonus).toBeHidden();
  await expect(gifts).toHaveCount(2);

  await gifts.first().hover();
  await page.mouse.down();
  await page.mouse.move(20, (await gifts.first().boundingBox())?.y ?? 0, { steps: 12 });
  await page.mouse.up();
  await expect(gifts).toHaveCount(1);

  await button(page, /Restaurant Week is here/)
    .first()
    .click();
  await expect(page.getByText('Seven days, sixty kitchens')).toBeVisible();
  await page.keyboard.press('Escape');
  await dismissTopTile(page);
  await expect(button(page, /Restaurant Week is here/)).toHaveCount(1);

  const newsEvents = async () =>
    JSON.stringify(await backend.events()).match(/\w+(?=_newsfeed_carousel)/g);
  await expect.poll(newsEvents).toEqual(['dismiss', 'dismiss', 'click', 'dismiss']);

  await button(page, 'Wallet').first().click();
  await expect(page.getByText('Total Balance')).toBeVisible();
  await page.getByRole('tab', { name: 'Explore' }).click();
  await expect(bonus).toBeVisible();
  await expect(button(page, /Restaurant Week is here/)).toHaveCount(1);
  // The tile came back while the wallet covered it, and fades in all the same.
  const title = bonus.getByText('Bonus week').first();
  const isSeen = () => title.evaluate((text) => text.checkVisibility({ opacityProperty: true }));
  await expect.poll(isSeen).toBe(true);
});

test('the offline tile returns with the next outage', async ({ openAs, page, context }) => {
  await openAs('ana');
  await expect(button(page, /Bonus week/)).toBeVisible();
  const offline = button(page, /No Connectivity/);
  await context.setOffline(true);
  await expect(offline).toBeVisible();
  await dismissTopTile(page);
  await expect(offline).toBeHidden();

  // The tile between the rails is the second piece of news, which an outage pushes back.
  await expect(button(page, /Bonus week/)).toHaveCount(2);
  await context.setOffline(false);
  await expect(button(page, /Bonus week/)).toHaveCount(1);
  await context.setOffline(true);
  await expect(offline).toBeVisible();
});

test('"View all" lists a rail, and gives way to the home tab and to "back"', async ({
  openAs,
  page,
}) => {
  await openAs('ana');
  const rail = button(page, 'Award-Winning View all');
  const count = page.getByText(/\d+ locations nearby/);
  const homeTab = page.getByRole('tab', { name: 'Explore' });
  await rail.click();
  await expect(count).toBeInViewport();
  await expectAccessible(page);

  await count.hover();
  await page.mouse.wheel(0, 900);
  await expect(count).not.toBeInViewport();
  await homeTab.click();
  await expect(count).toBeInViewport();
  await pressUntilClosed();
  await expect(rail).toBeInViewport();

  await rail.click();
  await expect(count).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(count).toBeHidden();

  await homeTab.click();
  await expect(button(page, /Add Funds/).first()).toBeInViewport();

  /** A press while the list is still on its way up only sends it there again. */
  function pressUntilClosed() {
    return expect(async () => {
      await homeTab.click();
      await expect(count).toBeHidden({ timeout: 1000 });
    }).toPass();
  }
});

test('a failed catalog is told apart from a feed without any restaurant', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.change({ home: [{ name: 'Closed', type: 'editorial', location_ids: [1] }] });
  await backend.fail({ path: '/api/v6/app/locations', status: 500 });
  await openAs('ana');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(page.getByText('No restaurants here yet')).toBeHidden();

  await backend.mend();
  await button(page, 'Try again').click();
  await expect(page.getByText('No restaurants here yet')).toBeVisible();
});

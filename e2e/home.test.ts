import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app';
import { goBack } from './goBack';
import { restaurantCards } from './home';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const rail = (page: Page, title: string) =>
  page.getByTestId('Rail').filter({ has: page.getByRole('heading', { name: title, exact: true }) });

/** The place among a card's pictures of the one that fills its frame, or -1 while they move. */
const shownPicture = (card: Locator) =>
  card
    .getByTestId('CardPicture')
    .evaluateAll((pictures) =>
      pictures.findIndex((one) => new DOMMatrix(getComputedStyle(one).transform).e === 0),
    );

test('a member browses the rails, and opens a restaurant', async ({ openAs, page, backend }) => {
  await openAs('ana');
  const featured = restaurantCards(rail(page, 'Featured'));
  await expect(featured.nth(0)).toContainText(/\$\d+ off/);
  await expect(featured.nth(1)).toContainText('Maison Verte');
  await expect(featured.nth(2)).toContainText('Ember and Ash');

  const nearby = page.getByRole('button', { name: 'Nearby', exact: true });
  await page.getByRole('button', { name: 'Featured View all' }).click();
  await expect(nearby).toBeHidden();
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(nearby).toBeVisible();

  // A seafood restaurant serves no breakfast, pinned or not.
  await rail(page, 'Featured').getByRole('radio', { name: 'Coffee/Breakfast' }).click();
  await expect(featured.filter({ hasText: 'Maison Verte' })).toBeHidden();

  await page.getByRole('radio', { name: 'Award Winning' }).click();
  await page.getByTestId('TrendingLocationRow').first().click();
  await goBack(page);
  await rail(page, 'Your Spots').scrollIntoViewIfNeeded();
  await expect(restaurantCards(rail(page, 'Your Spots'))).toHaveCount(3);
  await restaurantCards(rail(page, 'Your Spots')).filter({ hasText: 'Osteria Lucia' }).click();
  await expect(rail(page, 'Your Spots')).toBeHidden();
  await expect
    .poll(async () => JSON.stringify(await backend.events()))
    .toMatch(/"filter":"award_winning".*"carousel_title":"my house accounts"/);
  expect(JSON.stringify(await backend.events())).toContain('"screen_name":"DiscoveryIndex"');
  expect(JSON.stringify(await backend.events())).not.toContain('"screen_name":"App"');
});

test('a heart is saved, and taken back when it can’t be', async ({ openAs, page, backend }) => {
  await openAs('ana');
  const card = restaurantCards(rail(page, 'Featured')).nth(1);
  await card.getByRole('button', { name: 'Add to favorites' }).click();
  await expect(page.getByText('Added to your favorites!').first()).toBeVisible();
  await expect
    .poll(async () => (await backend.state()).members.ana?.favorites)
    .toContain('maison-verte');

  await backend.fail({ path: '/api/v5/current_user/brands/favorites/*', status: 500 });
  await card.getByRole('button', { name: 'Remove from favorites' }).click();
  await expect(page.getByText('Unable to update Favorites').first()).toBeVisible();
  await expect(card.getByRole('button', { name: 'Remove from favorites' })).toBeVisible();
});

test('a card’s pictures play until the member swipes them', async ({ openAs, page }) => {
  await page.clock.install();
  await openAs('ana');
  const card = restaurantCards(page).first();
  // The later pictures mount when the card begins to play.
  await card.getByTestId('CardPicture').nth(1).waitFor({ state: 'attached' });
  await expect.poll(() => shownPicture(card)).toBeGreaterThan(0);

  // Out of view it goes back to its first picture, and waits there.
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, 420);
  await expect.poll(() => shownPicture(card)).toBe(0);
  const { x, y } = (await card.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 60, y + 140);
  await page.mouse.down();
  await page.mouse.move(x + 200, y + 140, { steps: 8 });
  await page.mouse.up();
  await expect.poll(() => shownPicture(card)).toBe(4);

  await page.getByRole('button', { name: 'Nearby' }).scrollIntoViewIfNeeded();
  await page.clock.runFor(4000);
  expect(await shownPicture(card)).toBe(4);
  await expect(card).toBeInViewport({ ratio: 1 });
});

test('a press on the tab reads the feed anew, and goes to the top', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const farBelow = rail(page, 'Date Night');
  await farBelow.waitFor();
  await expect(restaurantCards(farBelow)).toHaveCount(0);
  await farBelow.scrollIntoViewIfNeeded();
  await expect(restaurantCards(farBelow).first()).toBeVisible();

  const burgers = { name: 'Burgers', type: 'tag_highlights', location_ids: [10_001] };
  await backend.change({ home: [burgers, burgers, { name: null }] });
  await page.getByRole('tab', { name: 'Explore' }).click();
  await expect(rail(page, 'Burger')).toHaveCount(2);
  await expect(farBelow).toBeHidden();
  await expect(rail(page, 'Featured')).toBeInViewport();
});

test('a first catalog that fails can be asked for again', async ({ openAs, page, backend }) => {
  await backend.fail({ path: '/api/v6/app/locations', status: 500 });
  await openAs('ana');
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect(retry).toBeVisible();
  await backend.mend();
  await retry.click();
  await expect(restaurantCards(page).first()).toBeVisible();
});

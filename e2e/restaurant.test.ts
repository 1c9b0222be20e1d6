import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';

test.use({ geolocation: { latitude: 40.73, longitude: -73.995 } });

const follow = (page: Page, path: string) =>
  page.evaluate((link) => postMessage({ link }), `savora://${path}`);

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('the nearest location of a brand tells its rate, its hours and its reviews', async ({
  openAs,
  page,
  backend,
}) => {
  const tuesdayEvening = '2026-01-13T23:00:00Z';
  const flags = { 'variable-percent-back': 'treatment', enable_review_touts: true };
  await backend.change({ time: tuesdayEvening, members: { ana: { flags } } });
  await page.clock.setSystemTime(tuesdayEvening);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openAs('ana', '?link=savora://brand/sushi-koyo');
  await expect(heading(page, 'Sushi Koyo West Village')).toBeVisible();
  await expect(page.getByText('25% Back Today')).toBeVisible();

  const heart = button(page, 'Add to favorites');
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await heart.click();
  await expect(page.getByText('Removed from your favorites').first()).toBeVisible();
  await expect(heart).toHaveAttribute('aria-pressed', 'false');

  const hours = button(page, /Open Now.*Closes 11:00 PM/);
  await expect(hours).not.toBeInViewport();
  await button(page, 'View more').click();
  await expect(page.getByText('Earn extra cash back')).toBeInViewport();
  await hours.click();
  await expect(page.getByText('Hours displayed are EST.')).toBeInViewport();
  await expectAccessible(page);

  await follow(page, 'brand/noodle-republic');
  await expect(heading(page, 'Noodle Republic')).toBeInViewport();
  const reviews = page.getByRole('group', { name: 'Reviews' });
  const cards = reviews.getByText(/\.$/);
  await expect(cards).toHaveCount(4);
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(8);
});

test('details that failed come at a second try, and an experience is booked', async ({
  openAs,
  page,
  backend,
}) => {
  const flags = { 'variable-percent-back': 'treatment' };
  await backend.change({ members: { ana: { flags } } });
  await backend.fail({ path: '/api/v6/app/locations/10001', status: 500 });
  await openAs('ana', '?link=savora://brand/osteria-lucia');
  await expect(button(page, 'Open the map')).toBeAttached();
  const retry = button(page, 'Hours didn’t load');
  await expect(retry).toBeVisible();

  await backend.mend();
  await retry.click();
  await button(page, 'Pasta by Hand').click();
  await expect(button(page, 'Call Venue')).toBeVisible();
  await button(page, 'Book Online').click();
  await expect(page.getByRole('dialog', { name: 'Pasta by Hand' })).toBeVisible();
});

test('from a group to a brand, over the map and home again', async ({ openAs, page }) => {
  await openAs('ana', '?link=savora://brand/slurp-station-group');
  await expect(page.getByText('3 Restaurants • 3 Locations')).toBeVisible();
  await button(page, 'River Boat').click();
  await expect(heading(page, 'River Boat')).toBeVisible();

  await button(page, 'Open the map').click();
  const tile = page.getByTestId('exploreTile').getByRole('button', { name: /River Boat/ });
  await tile.click();
  await button(page, 'Back to Map').click();
  await expect(tile).toBeVisible();
  await page.getByLabel('Close modal').click();

  await button(page, 'Home button').click();
  await expect(page.getByRole('tab', { name: 'Rewards' })).toBeVisible();
});

test('a link acts on a page that is open already; one to nowhere leads back to it', async ({
  openAs,
  page,
}) => {
  await openAs('ana', '?link=savora://brand/osteria-lucia');
  await expect(heading(page, 'Osteria Lucia')).toBeVisible();
  await follow(page, 'brand/ember-pizza/map');
  await expect(page.getByRole('dialog', { name: 'Around You' })).toBeVisible();
  await page.getByLabel('Close modal').click();
  await expect(heading(page, 'Ember Pizza')).toBeVisible();

  await follow(page, 'map?location=999999');
  await expect(heading(page, 'Ember Pizza')).toBeVisible();
  await button(page, 'Home button').click();
  await expect(page.getByRole('tab', { name: 'Rewards' })).toBeVisible();
});

test('abroad a credit option on the page opens its purchase, chosen', async ({ openAs, page }) => {
  await openAs('hugo', '?link=savora://brand/mill-and-barley');
  await page.getByText('Get $130').click();
  await expect(page.getByRole('dialog').getByRole('radio', { checked: true })).toContainText(
    '$130',
  );
});

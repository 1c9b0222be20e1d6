import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { button } from './buttons';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

test('a member claims an offer on its tile, after a refusal', async ({ openAs, page, backend }) => {
  await openAs('ana');
  await openTab(page, 'Rewards');
  await expect(page.getByText('You have 2 available Rewards')).toBeVisible();
  await expect(button(page, '$12.35 Savora Cash Back, open Wallet')).toBeVisible();

  const body = { errors: [{ message: 'Too late' }] };
  await backend.fail({ path: '/api/v5/offers/*', status: 422, body });
  await button(page, 'Claim offer').click();
  await expect(page.getByText('Too late')).toBeVisible();
  await page.keyboard.press('Escape');

  await backend.mend();
  await button(page, 'Claim offer').click();
  await expect(page.getByText('You have 3 available Rewards')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Unclaimed Offers' })).toBeHidden();
  await expect(button(page, /Ember Pizza/).first()).toContainText('$8 off $30+');
  expect(await backend.requests('/api/v5/offers/claim_offer')).toHaveLength(2);
});

test('the news of a claim slide over "PAY" without taking its press', async ({ openAs, page }) => {
  await openAs('kim');
  await openTab(page, 'Rewards');
  await button(page, 'Claim offer').first().click();
  await page.getByText('Offer Successfully Claimed!').first().waitFor();
  const isCovered = await page.getByText('PAY', { exact: true }).evaluate(async (pay) => {
    const { x, y } = pay.getBoundingClientRect();
    // It comes up and goes down again.
    const end = performance.now() + 3000;
    let covered = false;
    while (performance.now() < end && !covered) {
      await new Promise(requestAnimationFrame);
      covered = !pay.contains(document.elementFromPoint(x + 5, y + 5));
    }
    return covered;
  });
  expect(isCovered).toBe(false);
});

test('an offer that is good everywhere is read, claimed and explored', async ({ openAs, page }) => {
  await openAs('kim');
  await openTab(page, 'Rewards');
  const tile = button(page, /Dinner on the town/);
  await expect(tile).toContainText('Claim by');
  await tile.click();

  const detail = page.getByRole('dialog', { name: 'Reward Details' });
  const rows = detail.getByTestId('locationTile');
  await expect(detail).toContainText('Toward your next $40.00+ meal');
  await button(page, /Show \d+ More/).click();
  await expect(rows.nth(3)).toBeVisible();
  expect(await rows.count()).toBeLessThan(60);
  await expectAccessible(page);

  await button(page, /wherever you pay/).click();
  await expect(page.getByRole('heading', { name: 'Terms & Restrictions' })).toBeInViewport();

  await detail.getByRole('button', { name: 'Claim Offer' }).click();
  await expect(detail).toBeHidden();
  await expect(tile).toContainText('Use by');

  // A second modal within a second is dropped.
  await pressUntil((limit) => tile.click(limit), detail);
  await button(page, /Explore \d+ Locations/).click();
  await expect(page.getByRole('tab', { name: 'Search' })).toHaveAttribute('aria-selected', 'true');
});

test('a member follows a challenge to its restaurant and back', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  await openTab(page, 'Rewards');
  await expect(button(page, /Two pizza nights.*0 of 2 visits/)).toBeVisible();

  await openTab(page, 'Gifting');
  await expectAccessible(page);
  const visited = { progress_label: '1 of 2 visits', progress_amount_percent: 50, end_date: null };
  const challenges = (await backend.state()).members.ana?.challenges.map((challenge) =>
    challenge.id === '7003' ? { ...challenge, ...visited } : challenge,
  );
  await backend.change({ members: { ana: { challenges } } });
  await openTab(page, 'Rewards');
  await button(page, /Two pizza nights.*1 of 2 visits/).click();

  const detail = page.getByRole('dialog', { name: 'Challenge Details' });
  await expect(detail).toContainText('Use anytime');
  await expect(detail.getByRole('checkbox', { name: 'Step 1 of 2' })).toBeChecked();
  await expect(detail.getByRole('checkbox', { name: 'Step 2 of 2' })).not.toBeChecked();
  await expect(button(page, 'Pay Bill')).toBeVisible();

  await button(page, /Picture 2 of/).click();
  const pictures = page.getByRole('dialog', { name: 'Pictures' });
  await expect(pictures).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(pictures).toBeHidden();

  await button(page, 'Show the locations on a map').click();
  const map = page.getByRole('dialog', { name: 'Challenge Locations' });
  // From afar a press on a pin only brings the map closer.
  await expect(async () => {
    await map.getByRole('region', { name: 'Map' }).getByRole('button').click();
    await expect(map.getByTestId('exploreTile')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await map.getByTestId('exploreTile').click();
  await expect(map).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Rewards' })).toBeHidden();

  await button(page, /Back to Reward/).click();
  await expect(map.getByTestId('exploreTile')).toContainText('Ember Pizza');
  await map.getByRole('button', { name: /back/i }).first().click();
  await button(page, 'Pay Bill').click();
  await expect(page.getByRole('dialog', { name: 'Select your Bill' })).toContainText('Ember Pizza');
});

test('challenges that failed beside the offers come at a second try', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: '/api/v5/current_user/rewards', status: 500 });
  await openAs('ana');
  await openTab(page, 'Rewards');
  await expect(page.getByText('You have 2 available Rewards')).toBeVisible();
  const retry = button(page, 'More rewards didn’t load');
  await expect(retry).toBeVisible({ timeout: 20_000 });

  await backend.mend();
  await retry.click();
  await expect(button(page, /Two pizza nights/)).toBeVisible();
  await expect(retry).toBeHidden();
});

test("a restaurant's rewards lead to the map, past their sheet", async ({ openAs, page }) => {
  await openAs('ana', '?link=savora://brand/blue-heron');
  await button(page, '2 Rewards Available').click();
  await button(page, /Oyster hour/).click();
  const explore = button(page, 'Explore 1 Location');
  await expect(page.getByText(/at the location Monday through Thursday/)).toBeVisible();

  await explore.click();
  await expect(page.getByRole('heading', { name: 'Oyster hour at Blue Heron' })).toBeVisible();
  await expect(page.getByText('Available Rewards', { exact: true })).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Search' })).toHaveAttribute('aria-selected', 'true');
});

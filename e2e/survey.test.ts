import type { Locator, Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { tapTwice } from './finger';
import { holdRequests } from './holdRequests';
import { menuButton } from './home';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

const SAVE = '/api/v5/current_user/surveys/3';
const flags = { enable_recommended_filter: true };

test.use({ geolocation: DOWNTOWN });

/** The pages below the top one stay in the document. */
const onTop = (page: Page, found: Locator) => found.and(page.locator(':not([inert] *)'));
const button = (page: Page, name: string | RegExp) =>
  onTop(page, page.getByRole('button', { name }));
const chip = (page: Page, name: string) =>
  onTop(page, page.getByRole('checkbox', { name, exact: true }));
const radio = (page: Page, name: string) =>
  onTop(page, page.getByRole('radio', { name, exact: true }));
const heading = (page: Page, name: string) => onTop(page, page.getByRole('heading', { name }));

async function moveOn(page: Page, label: string | RegExp, prompt: string) {
  await pressUntil((limit) => button(page, label).click(limit), heading(page, prompt));
  await expectAccessible(page);
}

async function drag(page: Page, from: Locator, to: Locator) {
  await to.hover();
  const target = await to.boundingBox();
  await from.hover();
  await page.mouse.down();
  await page.mouse.move(195, (target?.y ?? 0) + 10, { steps: 20 });
  await expect.poll(async () => (await to.boundingBox())?.y).toBeGreaterThan((target?.y ?? 0) + 30);
  await page.mouse.up();
}

async function storedAnswers(backend: BackendControl) {
  const answers = (await backend.state()).members.ana?.surveyAnswers ?? [];
  return Object.fromEntries(answers.map(({ slug, selections }) => [slug, selections]));
}

test('a member answers every kind of question, and confirms', async ({ page, openAs, backend }) => {
  test.slow();
  await backend.change({ members: { ana: { surveyAnswers: [], flags } } });
  await openAs('ana');
  await page.getByRole('tab', { name: 'Search' }).click();
  await moveOn(page, 'Recommended filter', 'Get a more personalized Savora experience');
  await moveOn(page, 'Get Started', 'Which cuisines do you love?');

  await chip(page, 'Thai').click();
  await button(page, 'More options').click();
  await chip(page, 'Spanish').click();
  await page.getByPlaceholder('Search...').pressSequentially('FOOD ');
  await expect(chip(page, 'Spanish')).toBeHidden();
  await chip(page, 'Seafood').click();
  await button(page, /^Add$/).click();
  await moveOn(page, 'Continue', 'What do you like to drink?');
  await moveOn(page, 'Continue', 'What matters most to you');

  for (const option of ['Value', 'Food', 'Service', 'Location']) await button(page, option).click();
  await tapTwice(page, button(page, 'Food, rank 2'));
  await drag(page, button(page, 'Service, rank 2'), button(page, 'Value, rank 1'));
  await expect(button(page, 'Service, rank 1')).toBeVisible();
  await button(page, 'Location, rank 3').press('ArrowUp');
  await expect(button(page, 'Location, rank 2')).toBeFocused();
  await moveOn(page, 'Continue', 'What do you usually spend');

  await expect(button(page, 'Continue')).toBeDisabled();
  await radio(page, '$$').click();
  await moveOn(page, 'Continue', 'How far would you travel');

  const dial = page.getByRole('slider');
  await expect(dial).toHaveText('20 mins');
  await dial.click();
  await expect(dial).toHaveText(/^3[23] mins$/);
  await page.mouse.down();
  await page.mouse.move(45, 400, { steps: 8 });
  await page.mouse.up();
  await expect(dial).toHaveText('5 mins');
  await dial.press('ArrowUp');
  await moveOn(page, 'Continue', 'What brings you');
  await moveOn(page, 'Continue', 'How often do you try');
  await moveOn(page, 'Continue', 'Tell us about your week');
  await radio(page, 'Never').click();
  await moveOn(page, 'Continue', 'Confirm your preferences');

  await moveOn(page, /Trying new places.*Not answered/, 'How often do you try');
  await radio(page, 'Now and then').click();
  await moveOn(page, 'Continue', 'Confirm your preferences');
  expect(await backend.requests(SAVE)).toEqual([]);

  await backend.fail({ path: SAVE, status: 500, times: 1 });
  await button(page, /^Confirm$/).click();
  await expect(page.getByText('Server Error')).toBeVisible();
  await button(page, 'Done').click();
  await expect(async () => {
    await button(page, /^Confirm$/).click({ timeout: 2000 });
    await expect(heading(page, 'Confirm your preferences')).toBeHidden({ timeout: 2000 });
  }).toPass();
  expect(await backend.requests(SAVE)).toHaveLength(2);
  expect(await storedAnswers(backend)).toEqual({
    'favorite-cuisines': ['Thai', 'Spanish', 'Seafood'],
    'favorite-drinks': [],
    'favorite-qualities': ['Service', 'Location', 'Value', 'Food', 'Atmosphere'],
    'price-range': ['$$'],
    'travel-distance': [10],
    'dine-out-reasons': [],
    'try-new-restaurants': ['Now and then'],
    'order-takeout-frequency': ['Never'],
  });
  await expect(button(page, 'Recommended filter')).toHaveAttribute('aria-pressed', 'true');
});

test('stored answers are changed one at a time, and none is undone', async ({
  page,
  openAs,
  backend,
}) => {
  await backend.change({ members: { ana: { flags } } });
  await openAs('ana');
  await menuButton(page).click();
  const answers = await holdRequests(page, '**/current_user/surveys/');
  await button(page, 'Open User Settings').click();
  await button(page, 'Tailor your Savora experience').click();
  await expect(heading(page, 'Your preferences')).toBeVisible();
  answers.release();
  await expect(heading(page, 'Favorite cuisines')).toBeVisible();

  await moveOn(page, 'Trying new places', 'How often do you try');
  await radio(page, 'Now and then').click();
  await moveOn(page, 'Save', 'Favorite cuisines');
  await expect(button(page, 'Trying new places')).toContainText('Not answered');

  await moveOn(page, 'Distance', 'How far would you travel');
  await page.getByRole('slider').press('ArrowRight');
  await backend.fail({ path: SAVE, status: 500, times: 1 });
  await button(page, 'Save').click();
  await button(page, 'Done').click();
  await expect(button(page, 'Distance')).toContainText('26 min');

  await moveOn(page, 'Favorite cuisines', 'Which cuisines do you love?');
  await expect(button(page, 'Save')).toBeHidden();
  await pressUntil((limit) => button(page, 'More options').click(limit), chip(page, 'Barbecue'));
  await chip(page, 'Barbecue').click();
  await button(page, /^Add$/).click();
  await moveOn(page, 'Save', 'Favorite cuisines');
  expect(await storedAnswers(backend)).toMatchObject({
    'favorite-cuisines': ['Italian', 'Japanese', 'Seafood', 'Barbecue'],
    'try-new-restaurants': [''],
    'travel-distance': [26],
    'price-range': ['$$'],
  });
});

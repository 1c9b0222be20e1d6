import type { Page } from '@playwright/test';
import { fieldsOf, oddValues, replaced } from '../tests/oddValues';
import { expect, test } from './app';
import { DOWNTOWN } from './positions';

// Each field alone is tried without a browser, in backend/. Here all are spoiled at once.

test.use({ geolocation: DOWNTOWN });

/** Without these a record or a tab would be left out, and never be drawn; or a prompt would cover all. */
const keys = /(^|[._])(id|slugs?|token|country|active|zip)(\.\*)?$|_ids\.\*$|^tabs\.\*\.status$/;

function spoilLeaves(value: unknown, odd: unknown) {
  return fieldsOf(value)
    .filter(({ name, kind }) => kind !== 'record' && kind !== 'list' && !keys.test(name))
    .reduce((spoiled, { path }) => replaced(spoiled, path, odd), value);
}

async function walkAround(page: Page) {
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await expect(page.getByRole('heading', { name: 'Dining Rewards' })).toBeVisible();
  await page.getByRole('tab').first().click();
  await expect(page.getByText('Something went wrong')).toBeHidden();
}

const savedTexts = (page: Page) => page.evaluate(() => ({ ...localStorage }));

for (const odd of [null, { en: 'odd' }])
  test(`replies full of ${JSON.stringify(odd)} crash neither this start nor the next`, async ({
    openAs,
    page,
  }) => {
    await page.route(/\/api\//, async (route) => {
      if (route.request().method() !== 'GET') return route.continue();
      const response = await route.fetch({
        headers: { ...route.request().headers(), 'accept-encoding': 'identity' },
      });
      await route.fulfill({ json: spoilLeaves(await response.json(), odd) });
    });
    await openAs('ana');
    // The member's own record is read last.
    await expect.poll(async () => JSON.stringify(await savedTexts(page))).not.toContain('Ana');
    await walkAround(page);

    await page.reload();
    await walkAround(page);
  });

test('saved values of another kind don’t crash the next start', async ({
  openAs,
  page,
  backend,
}) => {
  test.slow();
  await openAs('ana');
  await expect.poll(async () => JSON.stringify(await savedTexts(page))).toContain('order-list');
  const saved = Object.entries<string>(await savedTexts(page));

  const spoilFields = (value: unknown, odd: unknown) =>
    fieldsOf(value)
      .filter(({ name, path }) => path.length === 1 && name !== 'token')
      .reduce((spoiled, { path }) => replaced(spoiled, path, odd), value);
  const rounds = [
    ...oddValues.map((odd) => (value: unknown) => spoilFields(value, odd)),
    (value: unknown) => spoilLeaves(value, null),
    (value: unknown) => spoilLeaves(value, { en: 'odd' }),
  ];

  for (const spoil of rounds) {
    const spoiled = saved.map(([key, text]) => [
      key,
      text.replace(/\{.*\}$/, (json) => JSON.stringify(spoil(JSON.parse(json)))),
    ]);
    // On a page of the same origin, where no running app saves over them.
    await page.goto(`${backend.url}/_control/faults`);
    await page.evaluate((texts) => Object.assign(localStorage, texts), Object.fromEntries(spoiled));
    await page.goto(`${backend.url}/app/`);
    await walkAround(page);
  }
});

import type { Page } from '@playwright/test';
import { stops } from '../walk/stops';
import { openStop } from '../walk/walker';
import { typeCard } from './addCard';
import { expect, test } from './app';
import { browserWalker } from './browserWalker';
import { tapTwice } from './finger';

test.beforeEach(async ({ page, backend, openAs }) => {
  const stop = stops.find(({ name }) => name === 'AddCard');
  const walker = browserWalker(page, () => openAs('ana'));
  if (stop) await openStop(stop, walker, backend);
});

const addButton = (page: Page) => page.getByRole('button', { name: 'Add Card' });

test('a member adds a card, whose number goes nowhere', async ({ page, backend }) => {
  await typeCard(page, '5105105105105100');
  await page.getByLabel('Card Nickname (Optional)').fill('Holidays');
  await tapTwice(page, addButton(page));
  await expect(page.getByLabel('Card number')).toBeHidden();

  const cards = (await backend.state()).members.ana?.cards.slice(2);
  expect(cards).toMatchObject([
    { last_four: '5100', exp_year: '2040', zip: '10014', nickname: 'Holidays' },
  ]);
  const stored = () => page.evaluate(() => JSON.stringify(localStorage));
  await expect.poll(stored).toContain('MasterCard *5100');
  expect((await stored()) + JSON.stringify(await backend.requests('*'))).not.toMatch(/5105 ?1051/);
});

test('a mistyped number is marked, and can be mended', async ({ page }) => {
  await typeCard(page, '4242424242424241');
  await page.getByLabel('Expiry date').fill('1240');
  await page.getByLabel('Security code').fill('123');
  await expect(page.getByLabel('Card number')).toHaveAttribute('aria-invalid', 'true');
  await expect(addButton(page)).toBeHidden();

  await page.getByLabel('Card number').fill('4242424242424242');
  await expect(addButton(page)).toBeVisible();
  await page.getByLabel('Zip Code').clear();
  await expect(addButton(page)).toBeHidden();
});

test('a card that the bank calls expired is refused aloud, and what was typed stays', async ({
  page,
}) => {
  await typeCard(page, '4000000000000069');
  await addButton(page).click();
  await expect(page.getByText('This card has expired.')).toBeVisible();
  await expect(page.getByLabel('Card number')).toHaveValue('4000 0000 0000 0069');
});

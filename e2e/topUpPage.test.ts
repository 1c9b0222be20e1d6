import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { dialogButton as button } from './buttons';
import { tapTwice } from './finger';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const choice = (page: Page, name: string) => page.getByRole('dialog').getByText(name);

type Fiber = { return: Fiber | null; memoizedProps?: { goToPage?: (page: string) => void } };

/** No page of the "Pay" modal leads there, so the test makes the move in the tip page's place. */
async function goToTopUp(page: Page) {
  await button(page, 'Review transaction').evaluate((element) => {
    const entry = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'));
    let fiber: Fiber | null = entry?.[1];
    while (fiber && !fiber.memoizedProps?.goToPage) fiber = fiber.return;
    fiber?.memoizedProps?.goToPage?.('TopUpCredit');
  });
  await expect(choice(page, 'Looks like your bill')).toContainText('additional $45.00');
}

// Dan has $5, and one card, which has no zip code.
test.beforeEach(async ({ backend, openAs, page }) => {
  const dan = { tabs: [], offers: [], ledger: { cardRefusals: { 1040: null } } };
  await backend.change({ members: { dan } });
  await openAs('dan');
  await followPayLink(page);
  await goToTopUp(page);
});

test('a member buys credit once, after mending the card, and goes on with it', async ({
  page,
  backend,
}) => {
  await choice(page, 'Pay $100').click();
  await expectAccessible(page);
  await pressUntil((limit) => button(page, 'Purchase').click(limit), page.getByLabel('Expiration'));
  await page.getByLabel('Expiration').press('ControlOrMeta+A');
  await page.keyboard.type('12/2040');
  await page.getByRole('textbox', { name: 'Zip Code' }).fill('10014');
  await button(page, 'Update Card').click();

  await tapTwice(page, button(page, 'Purchase'));
  await expect(button(page, 'Pay $9.18')).toBeVisible();
  expect((await backend.state()).members.dan?.ledger.charges).toMatchObject([{ cents: 10_000 }]);
});

test('a member lets the card cover the rest, and buys nothing', async ({ page }) => {
  await choice(page, 'Pay $100').click();
  await expect(choice(page, 'By purchasing')).toBeVisible();
  await choice(page, 'Just cover my bill today').click();
  await expect(choice(page, 'By purchasing')).toBeHidden();
  await pressUntil(
    (limit) => button(page, /^Review Transaction/).click(limit),
    button(page, 'Pay $54.18'),
  );
});

import type { Page } from '@playwright/test';
import { openPhone, type Phone, startApp, timeUntilShown, untilModalMayOpen } from '../browser';
import { compare, type Measure } from '../measure';

const ON_A_CARD = '$30 Bonus';

async function start(phone: Phone) {
  const { page } = await startApp(phone, 'PAY');
  await page.getByRole('tab', { name: 'Gifting' }).click();
  return page;
}

/** From the press on the tab until the first restaurant's card shows. */
async function visit(page: Page) {
  const took = await timeUntilShown(page, ON_A_CARD, () =>
    page.getByRole('button', { name: 'Purchase a gift to send' }).click(),
  );
  await page.getByRole('button', { name: 'Close modal' }).click();
  await page.getByText(ON_A_CARD).first().waitFor({ state: 'detached' });
  await untilModalMayOpen(page);
  return took;
}

// Members in the US go straight to the cash gift: the list is for those elsewhere.
export const measure: Measure = async ({ size, rounds }) => {
  const large = await start(await openPhone({ ...size, member: 'hugo' }));
  const small = await start(await openPhone({ locations: 40, brands: 30, member: 'hugo' }));
  return [
    await compare({
      what: 'the gift purchase page',
      against: 'the same with 30 brands',
      atMost: 1.5,
      rounds,
      subject: () => visit(large),
      yardstick: () => visit(small),
    }),
  ];
};

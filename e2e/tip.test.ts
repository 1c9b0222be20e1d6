import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { dialogButton as button } from './buttons';
import { enterAmount } from './enterAmount';
import { tap } from './finger';
import { goBack } from './goBack';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';

test.use({ geolocation: DOWNTOWN });

const SEARCH = '/api/v5/pos/tickets/query';
const CASA_MARISOL = 10_003;
const BAAN_BASIL = 10_009;

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

const enter = (page: Page, name: string, digits: string) => enterAmount(field(page, name), digits);

/** Eva has neither a balance nor an offer: her card pays all. */
async function pay(page: Page, backend: BackendControl, dollars: string) {
  await tap(button(page, `Pay $${dollars}`));
  const charges = async () => (await backend.state()).members.eva?.ledger.charges;
  await expect.poll(charges).toMatchObject([{ cents: Number(dollars.replace('.', '')) }]);
  return (await backend.requests('/api/v3/current_user/credits.json'))[0]?.body;
}

const flows = {
  legacy: {
    flag: false,
    onward: 'Review transaction',
    startSplit: (page: Page) => button(page, 'Split Bill').click(),
    endSplit: (page: Page) => button(page, 'Full Bill').click(),
  },
  new: {
    flag: 'treatment',
    onward: /^Continue/,
    startSplit: (page: Page) => page.getByRole('switch', { name: 'Split Bill' }).check(),
    endSplit: (page: Page) => page.getByRole('switch', { name: 'Split Bill' }).click(),
  },
};

for (const [name, flow] of Object.entries(flows))
  test.describe(`in the ${name} flow`, () => {
    test.beforeEach(async ({ backend }) => {
      const flags = { enable_new_checkout_flow: flow.flag, enable_async_payments: false };
      await backend.change({ members: { eva: { flags, offers: [], tabs: [] } } });
    });

    test('a member tips, and is asked about a tip that looks like a slip', async ({
      openAs,
      page,
      backend,
    }) => {
      await openAs('eva');
      await followPayLink(page);
      const onward = button(page, flow.onward);
      await expect(field(page, 'Tip')).toHaveValue('$9.18');
      await expectAccessible(page);

      await field(page, 'Tip').click();
      await expect(page.getByText('100% of your tip goes to staff')).toBeVisible();
      await page.keyboard.type('30', { delay: 50 });
      await expect(page.getByText('A tip should be at least $0.51')).toBeVisible();
      await expect(onward).toBeHidden();

      await enter(page, 'Tip', '6000');
      await onward.click();
      const question = page.getByRole('dialog', { name: 'Tip Confirmation' });
      await expect(question).toContainText('$60.00 which is 120% of your total bill.');
      await goBack(page);
      await expect(question).toBeHidden();
      await onward.click();
      await question.getByRole('button', { name: 'Review' }).click();

      await button(page, 'Select 18% tip').click();
      await expect(field(page, 'Tip')).toHaveValue('$8.27');
      await button(page, 'Custom').tap();
      await page.keyboard.type('900', { delay: 50 });
      await onward.click();
      expect(await pay(page, backend, '59.00')).toMatchObject({ tip: { amount: 900 } });
    });

    test('a member pays the part of a bill that the page shows', async ({
      openAs,
      page,
      backend,
    }) => {
      await openAs('eva');
      await followPayLink(page);
      const onward = button(page, flow.onward);
      await flow.startSplit(page);
      await expect(field(page, 'Bill Portion')).toHaveValue('$50.00');
      await button(page, 'Pay 50% of the bill').click();
      await expect(field(page, 'Bill Portion')).toHaveValue('$25.00');
      await enter(page, 'Bill Portion', '12000');
      await expect(field(page, 'Bill Portion')).toHaveValue('$120.00');
      await expect(page.getByText('Only $50.00 of this bill is left to pay')).toBeVisible();
      await expect(onward).toBeHidden();
      await page.keyboard.press('Tab');
      await expect(field(page, 'Bill Portion')).toHaveValue('$50.00');
      await expect(onward).toBeVisible();

      await backend.fail({ path: SEARCH, answer: 'none', times: 1 });
      await button(page, 'Pay 25% of the bill').click();
      await expect(page.getByRole('dialog').getByRole('progressbar')).toBeVisible();
      await expect(onward).toBeHidden();
      await button(page, 'Pay 50% of the bill').click();
      await expect(field(page, 'Tip')).toHaveValue('$5.00');

      await backend.fail({ path: SEARCH, status: 500 });
      await flow.endSplit(page);
      await expect(page.getByText('your portion is as it was')).toBeVisible();
      await backend.mend();
      await button(page, 'Done').click();
      await expect(field(page, 'Bill Portion')).toHaveValue('$25.00');

      await onward.click();
      expect(await pay(page, backend, '30.00')).toMatchObject({
        transaction: { amount: 25, partial_payment: true },
      });
    });

    test('a typed bill has its service charge, and its tip a server', async ({
      openAs,
      page,
      backend,
    }) => {
      await openAs('eva');
      await followPayLink(page, `l=${name === 'new' ? BAAN_BASIL : CASA_MARISOL}`);
      await page.getByPlaceholder('$0.00').pressSequentially('11800');
      await button(page, 'Next').click();
      if (name === 'new')
        await page.getByRole('switch', { name: 'Is there an 18% service charge' }).check();

      const locked = button(page, 'Service Charge');
      await locked.click({ clickCount: 7 });
      await expect(locked).toBeVisible();
      await locked.click();
      await expect(field(page, 'Service Charge')).toHaveValue('$0.00');
      await enter(page, 'Service Charge', '2000');

      await expect(field(page, 'Additional Tip')).toHaveValue('$5.90');
      await expect(button(page, flow.onward)).toBeHidden();
      await button(page, "Server's Name").click();
      await button(page, 'Sam Novak').click();
      await button(page, flow.onward).click();
      expect(await pay(page, backend, '123.90')).toMatchObject({
        pin: '1103',
        transaction: { amount: 118, auto_gratuity: 20 },
      });
    });
  });

test('paying as a business is explained once', async ({ openAs, page, backend }) => {
  await backend.change({ members: { ana: { flags: { enable_new_checkout_flow: 'treatment' } } } });
  await openAs('ana');
  await followPayLink(page, 'location=LUCIA&ticket=419');
  const half = (name: string) => page.getByRole('radio', { name });
  const explanation = page.getByRole('dialog', { name: 'Charges full bill to card' });
  await expect(half('Personal')).toBeChecked();
  await half('Business').click();
  await explanation.getByRole('button', { name: 'Got it!' }).click();
  await half('Personal').click();
  await half('Business').click();
  await expect(half('Business')).toBeChecked();
  await expect(explanation).toBeHidden();
});

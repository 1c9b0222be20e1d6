import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { dialogButton as button } from './buttons';
import { holdDuring, tap, tapTwice } from './finger';
import { followPayLink } from './payLink';
import { pressUntil } from './pressUntil';

const BILL = 1_000_101;
const AT_ONCE = '/api/v3/current_user/credits.json';
const WITH_KEY = '/api/v6/app/redemptions';
const [VISA, WORK] = [1010, 1011];

const legacyFlow = { enable_async_payments: false };
const newFlow = { enable_new_checkout_flow: 'treatment', enable_async_payments: true };

const radio = (page: Page, name: string) => page.getByRole('radio', { name });
const payButton = (page: Page, amount = '') => button(page, `Pay $${amount}`);
const success = (page: Page) => page.getByText('Payment Successful');

/** Ana has $25 of cash, a reward of $10 and two cards. Her bill is $50.00, her tip $9.18. */
const prepare = (backend: BackendControl, own: object = { flags: legacyFlow }) =>
  backend.change({ members: { ana: { wallet: { cash_balance: 25, accounts: [] }, ...own } } });

async function toReview(page: Page) {
  await followPayLink(page);
  await tap(button(page, /^(Review transaction|Continue to Savings)$/));
}

async function dismiss(page: Page, text: string) {
  await expect(page.getByRole('alert')).toContainText(text);
  await button(page, 'Done').click();
}

const refuseCard = (backend: BackendControl, id: number, type: string | null) =>
  backend.change({ members: { ana: { ledger: { cardRefusals: { [id]: type } } } } });

async function books(backend: BackendControl) {
  const { ana } = (await backend.state()).members;
  return {
    charges: ana?.ledger.charges.map(({ cardId, cents }) => [cardId, cents]),
    cash: Number(ana?.wallet.cash_balance),
    reward: ana?.offers.find(({ id }) => id === 501)?.claim_details?.status,
    earned: ana?.ledger.history[0]?.subscription_credit_back?.amount,
  };
}

test('a member pays with reward, balance and card', async ({ page, openAs, backend }) => {
  await prepare(backend);
  await openAs('ana');
  await toReview(page);
  await expect(page.getByText('Saving $25.00 with Savora today')).toBeVisible();
  await radio(page, 'Maximize 5% Back').click();
  await expect(payButton(page, '59.18')).toBeVisible();
  await radio(page, 'Apply All Savings').click();
  await expect(page.getByText('Saving $35.00 with Savora today')).toBeVisible();

  await button(page, 'Change Savings').click();
  await radio(page, 'Don’t use available balance').click();
  await expect(page.getByText("You'll earn $2.00 back").last()).toBeVisible();
  await expectAccessible(page);
  await radio(page, 'Available Balance - $25.00').click();
  await button(page, 'Review Bill').click();

  await page.getByRole('combobox').click();
  await expectAccessible(page);
  await button(page, /^Work/).click();
  await tapTwice(page, payButton(page, '24.18'));
  await expect(success(page)).toBeVisible();
  expect(await books(backend)).toEqual({
    charges: [[WORK, 2418]],
    cash: 0,
    reward: 'used',
    earned: '0.75',
  });
});

test('a double tap on the way to the review doesn’t pay', async ({ page, openAs, backend }) => {
  await prepare(backend);
  await openAs('ana');
  await followPayLink(page);
  await tapTwice(page, button(page, 'Review transaction'));
  await button(page, 'Change Savings').click();
  await tapTwice(page, button(page, 'Review Bill'));

  await radio(page, 'Maximize 5% Back').click();
  await payButton(page, '59.18').click();
  await expect(success(page)).toBeVisible();
  expect((await books(backend)).charges).toEqual([[VISA, 5918]]);
});

test('a press counts only for the amount on which the finger was put', async ({
  page,
  openAs,
  backend,
}) => {
  await prepare(backend);
  await openAs('ana');
  await toReview(page);
  const dessert = { name: 'Cake for all', cents: 20_000 };
  await holdDuring(payButton(page, '34.18'), async () => {
    await backend.change({ bills: { [BILL]: { lines: [dessert] } } });
    await expect(payButton(page, '232.75')).toBeVisible();
  });
  await page.waitForTimeout(1000);
  expect((await books(backend)).charges).toEqual([]);
  await pressUntil((limit) => payButton(page, '232.75').tap(limit), success(page));
  expect((await books(backend)).charges).toEqual([[VISA, 23_275]]);
});

test('the new flow asks for reward, balance and card in turn', async ({
  page,
  openAs,
  backend,
}) => {
  await prepare(backend, { flags: newFlow });
  await openAs('ana');
  await toReview(page);
  await radio(page, 'Welcome to Savora').click();
  await expect(radio(page, 'Use my Savora balance')).toBeVisible();
  await expect(payButton(page)).toBeHidden();
  await radio(page, 'Use my Savora balance').click();

  const sheet = button(page, 'Getting $0.75 Savora Cash Back');
  await sheet.hover();
  await page.mouse.down();
  await page.mouse.move(195, ((await sheet.boundingBox())?.y ?? 0) - 80, { steps: 8 });
  await page.mouse.up();
  await expect(sheet).toHaveAttribute('aria-expanded', 'true');
  await page.mouse.click(195, 200);
  await expect(sheet).toHaveAttribute('aria-expanded', 'false');
  await sheet.click();
  await expect(page.getByText('Remaining Bill$15.00')).toBeInViewport();
  await expectAccessible(page);
  await payButton(page, '24.18').click();
  await expect(success(page)).toBeVisible();
  expect(await books(backend)).toEqual({
    charges: [[VISA, 2418]],
    cash: 0,
    reward: 'used',
    earned: '0.75',
  });
});

test('where the balance is one of the rewards, it takes the reward’s place', async ({
  page,
  openAs,
  backend,
}) => {
  await prepare(backend, { flags: { ...newFlow, enable_balance_as_offer: true } });
  await openAs('ana');
  await toReview(page);
  await radio(page, 'Welcome to Savora').click();
  await expect(payButton(page, '49.18')).toBeVisible();
  await button(page, 'Show other').click();
  await radio(page, 'Savora Cash').click();
  await payButton(page, '34.18').click();
  await expect(success(page)).toBeVisible();
  expect(await books(backend)).toMatchObject({
    charges: [[VISA, 3418]],
    cash: 0,
    reward: 'active',
  });
});

const flows = [
  {
    name: 'legacy',
    flags: legacyFlow,
    path: AT_ONCE,
    question: '/api/v5/current_user/history',
    async takeReward(page: Page) {
      // The rate of the day at this restaurant, not the plan's 5 %.
      await expect(radio(page, 'Maximize 10% Back')).toBeVisible();
      await radio(page, 'Apply All Savings').click();
    },
    takeBalanceAlone: async () => {},
  },
  {
    name: 'new',
    flags: { ...newFlow, enable_balance_as_offer: true },
    path: WITH_KEY,
    question: `${WITH_KEY}/*`,
    takeReward: (page: Page) => radio(page, 'Welcome to Savora').click(),
    takeBalanceAlone: (page: Page) => radio(page, 'Savora Cash').click(),
  },
];

for (const { name, flags, path, question, takeReward, takeBalanceAlone } of flows)
  test.describe(`in the ${name} flow`, () => {
    test('a refused reward and a changed rate have their way out', async ({
      page,
      openAs,
      backend,
    }) => {
      await prepare(backend, { flags: { ...flags, 'variable-percent-back': 'treatment' } });
      await backend.change({ creditBackRates: { 10001: 0.1 } });
      await openAs('ana');
      await toReview(page);
      await takeReward(page);
      const errors = [{ message: 'This offer has expired.', error_type: 'ico_expired' }];
      await backend.fail({ path, times: 1, status: 422, body: { errors } });
      await payButton(page).click();
      await dismiss(page, 'This offer has expired.');

      await tap(button(page, /^(Review transaction|Continue to Savings)$/));
      await takeBalanceAlone(page);
      await expect(page.getByText(/(earn|Getting) \$2\.50/)).toBeVisible();
      await backend.change({ creditBackRates: { 10001: 0.2 } });
      await backend.fail({
        path,
        times: 1,
        status: 422,
        body: { errors: [{ message: 'New rate.', error_type: 'credit_back_mismatch' }] },
      });
      await payButton(page, '34.18').click();
      await dismiss(page, 'New rate.');
      await expect(page.getByText(/(earn|Getting) \$5\.00/)).toBeVisible();
      await payButton(page, '34.18').click();
      await expect(success(page)).toBeVisible();
      expect(await books(backend)).toEqual({
        charges: [[VISA, 3418]],
        cash: 0,
        reward: 'active',
        earned: '5.00',
      });
    });

    test('a declined card, an expired one and a wrong zip code have theirs', async ({
      page,
      openAs,
      backend,
    }) => {
      await prepare(backend, { flags });
      await refuseCard(backend, VISA, 'cc_declined');
      await refuseCard(backend, WORK, 'cc_expired');
      await openAs('ana');
      await toReview(page);
      await takeBalanceAlone(page);
      await payButton(page).click();
      await dismiss(page, 'Your bank has declined this card.');
      await button(page, /^Work/).click();
      await payButton(page).click();
      await dismiss(page, 'This card has expired.');
      await expect(button(page, /^Visa/)).toBeVisible();
      await expect(button(page, /^Work/)).toBeHidden();

      await refuseCard(backend, VISA, 'cc_incorrect_zip');
      await button(page, /^Visa/).click();
      await payButton(page).click();
      await dismiss(page, 'The zip code of this card is not correct.');
      await page.getByRole('textbox', { name: 'Zip Code' }).fill('10003');
      await button(page, 'Update Card').click();
      await expect(success(page)).toBeVisible();
      expect((await books(backend)).charges).toEqual([[VISA, 3418]]);
    });

    test('a payment of whose end nobody knows is told of as soon as somebody does', async ({
      page,
      openAs,
      backend,
    }) => {
      await prepare(backend, { flags });
      await openAs('ana');
      await toReview(page);
      await takeBalanceAlone(page);
      await backend.fail({ path, booked: true, status: 502 });
      await backend.fail({ path: question, status: 502 });
      await payButton(page).click();
      await expect(page.getByRole('alert')).toContainText('It may have gone through');
      await backend.mend();
      await expect(success(page)).toBeVisible();
      expect((await books(backend)).charges).toEqual([[VISA, 3418]]);
    });
  });

test('a bill that somebody else has paid closes the checkout', async ({
  page,
  openAs,
  backend,
}) => {
  await page.clock.install();
  await openAs('ana');
  await toReview(page);
  await expect(payButton(page)).toBeVisible();
  await backend.change({ bills: { [BILL]: { isClosed: true } } });
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('alert')).toContainText('Your bill was already settled!');
  await expect(page.getByTestId('PaymentModal')).toBeHidden();
});

test('the phone’s wallet pays, once its card has got a zip code', async ({
  page,
  openAs,
  backend,
}) => {
  await page.addInitScript(() => localStorage.setItem('device/wallet', 'saccepts'));
  await prepare(backend);
  await openAs('ana');
  await toReview(page);
  await page.getByRole('combobox').click();
  await button(page, 'Google Pay').click();
  const [visa] = (await backend.state()).members.ana?.cards ?? [];
  const body = { credit_cards: [{ ...visa, zip: null }] };
  await backend.fail({ path: '*/stripe_sources.json', method: 'POST', status: 200, body });
  await payButton(page, '34.18').click();

  await page.getByRole('textbox', { name: 'Zip Code' }).fill('10003');
  expect((await books(backend)).charges).toEqual([]);
  await button(page, 'Update Card').click();
  await expect(success(page)).toBeVisible();
  expect((await books(backend)).charges).toEqual([[VISA, 3418]]);
});

test('after a card was refused nothing is sent without one, and a link waits for the error', async ({
  page,
  openAs,
  backend,
}) => {
  await page.clock.install();
  await prepare(backend, { flags: { ...newFlow, enable_balance_as_offer: true } });
  await refuseCard(backend, VISA, 'cc_declined');
  await openAs('ana');
  await toReview(page);
  await radio(page, 'Savora Cash').click();
  await payButton(page).click();
  await dismiss(page, 'Your bank has declined this card.');
  await page.getByRole('combobox').click({ position: { x: 6, y: 20 } });
  await expect(button(page, /^Visa/)).toBeHidden();
  await payButton(page).click();
  await button(page, /^Visa/).click();
  expect(await backend.requests(WITH_KEY)).toHaveLength(1);

  await payButton(page).click();
  await page.evaluate(() => postMessage({ link: 'savora://wallet' }));
  await expect(page.getByRole('alert')).toBeVisible();
  await page.clock.runFor(2000);
  await dismiss(page, 'Your bank has declined this card.');
  await expect(page.getByRole('heading', { name: 'Your Wallet' })).toBeVisible();
});

// Its name makes this one start first: it takes longest, and would else run on alone at the end.
import type { Locator, Page } from '@playwright/test';
import { DateTime } from 'luxon';
import { required } from '@/core/wire';
import { cents } from '../backend/books/ledger';
import type { Member } from '../backend/data/members';
import { CODE } from '../backend/routes/verifications';
import { checkCalls } from '../walk/walker';
import { typeCard } from './addCard';
import { type BackendControl, expect as quickExpect, test } from './app';
import { exactButton as button } from './buttons';
import { startCalendar } from './calendar';
import { enterAmount } from './enterAmount';
import { openMap, search } from './exploreSearch';
import { chooseRestaurant, enterNumber, modalButton, pressPay } from './findBill';
import { tapTwice } from './finger';
import { chooseInMenu } from './home';
import { passCarousel } from './onboarding';
import { addItem, payOrder, proceedTo } from './payOrder';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';
import { chooseTable } from './reservations';
import { beginSignUp, goOn } from './signIn';

// The week has a calendar of its own. WEEK_STARTS tries it from another weekday and hour.
const { PICTURES, WEEK_STARTS = '2027-01-11T18:30' } = process.env;
const start = DateTime.fromISO(WEEK_STARTS, { zone: 'America/New_York' });

const PASSWORD = 'supper77';
const OFFER = 'Dinner on the town';

// Of so many steps, one may well meet a busy machine.
const PATIENCE = 45_000;
const expect = quickExpect.configure({ timeout: PATIENCE });

test.use({ geolocation: DOWNTOWN, actionTimeout: PATIENCE });

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const radio = (page: Page, name: string) => page.getByRole('radio', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const row = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).filter({ visible: true }).locator('..');
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** For a press that opens a modal or turns its page. */
const open = (page: Page, name: string | RegExp, shown: Locator) =>
  pressUntil((limit) => button(page, name).click(limit), shown);

async function takePicture(page: Page, path: string) {
  // Nothing depends on this pause: it lets the screen come to rest for the eye.
  await page.waitForTimeout(1500);
  await page.screenshot({ path });
}

const inDollars = (amount: number) => `$${(amount / 100).toFixed(2)}`;

const rae = async (backend: BackendControl) => required((await backend.state()).members.rae);

/** The network makes her an offer, and begins to advertise the plan to her. */
async function courtRae(backend: BackendControl) {
  const { members } = await backend.state();
  const offer = members.kim?.offers.find(({ name }) => name === OFFER);
  const offers = [...required(members.rae).offers, offer];
  const flags = { enable_subscription_upsell: true };
  await backend.change({ members: { rae: { offers, flags } } });
}

/** In cents. */
const booksOf = ({ wallet, creditBack, ledger }: Member) => ({
  cash: cents(wallet.cash_balance),
  creditBack: cents(creditBack.balance),
  charges: ledger.charges.map((charge) => charge.cents),
  history: ledger.history.map(({ amount }) => cents(amount)).reverse(),
});

test('a new member’s week, from the sign-up to the deletion', async ({ page, backend }) => {
  test.setTimeout(600_000);
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));

  /** What the member has been told so far. Each step adds to it, and the books must say the same. */
  const told: ReturnType<typeof booksOf> = { cash: 0, creditBack: 0, charges: [], history: [] };
  let steps = 0;

  const step = (title: string, walk: () => Promise<void>) =>
    test.step(title, async () => {
      await walk();
      const { members, formerMembers } = await backend.state();
      expect(booksOf(required(members.rae ?? formerMembers[0]))).toEqual(told);
      expect(errors).toEqual([]);
      const number = String(++steps).padStart(2, '0');
      if (PICTURES) await takePicture(page, `${PICTURES}/${number} ${title}.png`);
    });

  async function openWallet() {
    await chooseInMenu(page, 'Wallet');
    await expectWallet();
  }

  async function expectWallet() {
    await expect(button(page, /^Savora Cash \$/)).toContainText(inDollars(told.cash));
    await expect(button(page, /^Savora Cash Back \$/)).toContainText(inDollars(told.creditBack));
    await expect(row(page, 'Total Balance')).toContainText(inDollars(told.cash + told.creditBack));
  }

  async function findOnMap(restaurant: string) {
    await openMap(page);
    const balance = inDollars(told.cash + told.creditBack);
    await expect(button(page, 'View your wallet')).toHaveText(balance);
    await search(page, restaurant);
    await page.getByRole('listitem').getByRole('button', { name: restaurant }).click();
    await expect(heading(page, restaurant)).toBeInViewport();
  }

  const { goToDay } = await startCalendar(page, backend, start);

  await step('sign up', async () => {
    await page.goto(`${backend.url}/app/`);
    await beginSignUp(page, '2125550190', 'rae@mail.example');
    await page.getByLabel('First Name').fill('Rae');
    await page.getByLabel('Last Name').fill('Lindqvist');
    await page.getByLabel('Birthday').pressSequentially('04301990');
    await goOn(page);
    await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
    await page.getByLabel('Confirm Password').fill(PASSWORD);
    await page.getByRole('checkbox', { name: 'I agree to the terms' }).click();
    await goOn(page);
    await expect(page.getByRole('heading', { name: 'Earn 5% back' })).toBeInViewport({ ratio: 1 });
    expect(await rae(backend)).toMatchObject({
      user: { email: 'rae@mail.example', phone_number: '+12125550190' },
      wallet: { subscription: { credit_back_percent: 0.05 } },
    });
  });

  await step('onboarding', async () => {
    await passCarousel(page);
    await expect(page.getByText('$10 OFF')).toBeInViewport({ ratio: 1 });
    expect((await rae(backend)).offers).toMatchObject([{ claim_details: { balance: '10.00' } }]);
  });

  await step('add a card', async () => {
    await goOn(page);
    // The app asks for it by itself.
    await typeCard(page, '4242424242424242');
    await tapTwice(page, button(page, 'Add Card'));
    await expect(page.getByLabel('Card number')).toBeHidden();
    await openWallet();
    await expect(button(page, /Visa ending in 4242, expires 12\/40/)).toBeVisible();
    expect((await rae(backend)).cards).toMatchObject([{ last_four: '4242', exp_year: '2040' }]);
  });

  await goToDay(2);
  await step('buy cash', async () => {
    const option = radio(page, 'Pay $50, Get $55');
    await open(page, /^ADD FUNDS/, option);
    await option.click();
    await tapTwice(page, button(page, 'Purchase'));
    await expect(page.getByText("We've added $55 to your Savora Pass!")).toBeVisible();
    told.charges.push(5000);
    told.history.push(5500);
    told.cash += 5500;
    await expect.poll(() => backend.requests('*/referrals')).toMatchObject([{ status: 200 }]);
  });

  await courtRae(backend);
  await goToDay(3);
  await step('find a restaurant on the map', async () => {
    await button(page, 'Start exploring locations').click();
    // A purchase is followed by a prompt to tell one's friends.
    await expect(button(page, 'Share a link')).toBeInViewport({ ratio: 1 });
    await page.keyboard.press('Escape');
    await findOnMap('Osteria Lucia');
  });

  await step('book a table', async () => {
    await open(page, 'Reservations', button(page, /Book Online/));
    await button(page, /Book Online/).click();
    await radio(page, '4').first().click();
    await chooseTable(page, '7:30 PM');
    await tapTwice(page, button(page, 'Confirm'));
    await expect(page.getByText('Reservation confirmed')).toBeInViewport({ ratio: 1 });

    const { bookings } = await backend.state();
    expect(bookings).toMatchObject([{ locationId: 10001, guests: 4 }]);
    const day = DateTime.fromISO(required(bookings[0]).time, { setZone: true, locale: 'en-US' });
    const confirmation = page.getByRole('dialog', { name: 'Success' });
    await expect(confirmation).toContainText(day.toFormat('ccc, LLL d yyyy, h:mm a'));
    await expect(confirmation).toContainText('4 Guests');
  });

  await button(page, 'Done').click();
  await goToDay(4);
  await step('claim an offer', async () => {
    await openTab(page, 'Rewards');
    await button(page, 'Claim offer').click();
    await expect(page.getByText('You have 2 available Rewards')).toBeVisible();
    await expect(button(page, new RegExp(`^${OFFER}`))).toContainText(/\$12 off \$40\+.*Use by/);
    const claim = (await rae(backend)).offers[1]?.claim_details;
    expect(claim).toMatchObject({ balance: 12, status: 'active' });
  });

  await step('pay a bill', async () => {
    await pressPay(page);
    await chooseRestaurant(page, 'Osteria Lucia');
    await enterNumber(page, '417');
    await expect(field(page, 'Tip')).toHaveValue('$9.18');
    await open(page, 'Review transaction', modalButton(page, 'Change Savings'));
    await open(page, /Change Savings/, radio(page, OFFER));
    await radio(page, OFFER).click();
    await radio(page, 'Don’t use available balance').click();
    await modalButton(page, 'Review Bill').click();

    // The card pays $50 less the offer's $12, which earns 5 %, and the tip.
    await tapTwice(page, modalButton(page, 'Pay $47.18'));
    await expect(heading(page, 'Payment Successful')).toBeInViewport();
    await expect(page.getByText('New Balance: $1.90')).toBeVisible();
    told.charges.push(4718);
    told.history.push(5000);
    told.creditBack += 190;
    expect((await rae(backend)).offers[1]?.claim_details?.status).toBe('used');
  });

  await modalButton(page, 'Done').click();
  await expect(page.getByText('You have 1 available Reward')).toBeVisible();
  await goToDay(5);
  await step('order for pickup', async () => {
    await findOnMap('Olive & Thyme');
    await button(page, 'Order').click();
    await addItem(page, 'Olive Oil Cake');
    await addItem(page, 'Roasted Tomato Soup');
    await button(page, 'Review order (2)').click();
    await expect(row(page, 'Items Subtotal')).toContainText('$13.00');
    await expect(row(page, 'Taxes')).toContainText('$1.15');
    await proceedTo(page, 'Tip Amount');
    await proceedTo(page, 'Total Due');

    // The balance pays all but the tip, and earns nothing.
    await expect(page.getByText('Saving $14.15 with Savora today')).toBeVisible();
    await payOrder(page, '$1.95', 'Order Received');
    told.charges.push(195);
    told.history.push(1415);
    told.cash -= 1415;

    const { id } = required((await rae(backend)).ledger.history[0]);
    for (const _ of ['cooked', 'ready', 'picked up']) await backend.moveOrder(id);
    await button(page, 'Track my order').click();
    await expect(page.getByRole('img', { name: 'Picked up, done' })).toBeVisible();
  });

  await button(page, 'Back').click();
  await button(page, 'Home button').click();
  await button(page, 'Close search').click();
  await goToDay(6);
  await step('send a gift', async () => {
    await openTab(page, 'Gifting');
    const balance = button(page, /^Gift your balance/);
    await expect(balance).toContainText(inDollars(told.cash));
    await open(page, /^Gift your balance/, field(page, 'Gift Amount'));
    await enterAmount(field(page, 'Gift Amount'), '2000');
    await radio(page, 'Email').click();
    await field(page, "Recipient's Name").fill('Sam');
    await field(page, "Recipient's email address").fill('sam@mail.example');
    await tapTwice(page, button(page, 'Send $20.00'));
    await expect(button(page, 'Done')).toBeInViewport();
    told.history.push(2000);
    told.cash -= 2000;
    expect(await backend.requests('/api/v3/send_grid_email')).toMatchObject([
      { body: { recipient_email: 'sam@mail.example' } },
    ]);
  });

  await button(page, 'Done').click();
  await step('join the plan', async () => {
    await expect(button(page, /^Gift your balance/)).toContainText(inDollars(told.cash));
    await chooseInMenu(page, /^Savora Pass Upgrade/);
    const level = radio(page, '$24.99 / month');
    await open(page, 'Continue', level);
    await level.click();
    await tapTwice(page, button(page, 'Join Savora Pass'));
    await expect(page.getByText('Pay with Savora for 14% back')).toBeVisible();
    told.charges.push(2499);
    const { subscription } = (await rae(backend)).wallet;
    expect(subscription).toMatchObject({ status: 'active', credit_back_percent: 0.14 });
  });

  await button(page, 'Start exploring').click();
  await goToDay(7);
  await step('read the history', async () => {
    await button(page, 'View your wallet').click();
    await expectWallet();
    await button(page, 'Open transaction history list').click();

    const entries = page.getByRole('button', { name: /^[\w &]+ \$\d+\.\d\d \S/ });
    const { history } = (await rae(backend)).ledger;
    await expect(entries).toHaveCount(history.length);
    for (const [index, { title, amount, label, order, created_at }] of history.entries()) {
      const day = DateTime.fromISO(created_at, { zone: start.zone }).toFormat('M/dd/yy');
      const when = order ? 'Picked up' : day;
      for (const text of [title, inDollars(cents(amount)), when, String(label)])
        await expect(entries.nth(index)).toContainText(text);
    }

    await entries.filter({ hasText: 'Osteria Lucia' }).click();
    const receipt = page.getByTestId('HistoryTransaction');
    await expect(receipt.getByRole('heading').first()).toHaveText('$59.18');
    await expect(receipt).toContainText(`${OFFER}$12.00Visa *4242$38.00`);
    await expect(receipt).toContainText('Tip$9.18');
    await button(page, 'Back').click();
    await expect(receipt).toBeHidden();
  });

  await button(page, 'Close History screen').click();
  await button(page, 'Go Back').click();
  await step('delete the account', async () => {
    await openTab(page, 'Rewards');
    await chooseInMenu(page, 'Settings');
    await open(page, 'Delete Account', button(page, /^Continue to deletion/));
    await button(page, /^Continue to deletion/).click();
    await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
    await button(page, 'Delete Account').click();
    await field(page, 'Code, 6 digits').fill(CODE);
    await button(page, 'Confirm Account Deletion').click();
    await expect(button(page, 'Continue')).toBeVisible();

    // What is left of the cash becomes a gift.
    told.history.push(told.cash);
    told.cash = 0;
    expect((await backend.state()).members).not.toHaveProperty('rae');
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('token-rae');
  });

  await checkCalls(backend);
});

import type { Page } from '@playwright/test';
import { roundOfDrinks } from '../backend/data/tabs';
import { type BackendControl, expect, test } from './app';
import { button } from './buttons';
import { tapTwice } from './finger';

const VELVET_ROOM = { latitude: 40.760544, longitude: -73.992656 };
const OPENING = '/api/v5/inbound_payments/transactions/';

test.use({ geolocation: VELVET_ROOM });

const ana = async (backend: BackendControl) => (await backend.state()).members.ana;

/** Lets time pass until the app's next read of the tab has brought what is expected. */
const afterNextRead = (page: Page, expectation: () => Promise<void>) =>
  expect(async () => {
    await page.clock.fastForward(15_000);
    await expectation();
  }).toPass();

const soon = { timeout: 1000 };

test.beforeEach(async ({ page, backend }) => {
  // Her order's banner would stand in the place of the offer to open a tab.
  await backend.change({ members: { ana: { ledger: { history: [] } } } });
  await page.clock.install();
});

async function chooseCard(page: Page, name: string) {
  await page.getByRole('combobox').click();
  await page.getByRole('combobox').getByRole('button', { name }).click();
}

async function openTab(page: Page, backend: BackendControl) {
  await page.getByRole('radio', { name: 'Charge full bill to card' }).click();
  await chooseCard(page, '4242');
  await tapTwice(page, button(page, /^Open Tab$/));
  const code = page.getByRole('dialog', { name: 'Share this payment code with staff' });
  await expect(code).toBeVisible();
  const [tab, ...others] =
    (await ana(backend))?.tabs.filter((one) => one.status === 'created') ?? [];
  expect(others).toEqual([]);
  const number = tab?.number ?? '';
  await expect(code).toContainText(`${number.slice(0, 3)} ${number.slice(3)}`);

  await backend.moveTab(number, { status: 'open' });
  await afterNextRead(page, () => expect(button(page, 'View Tab')).toBeVisible(soon));
  await button(page, 'View Tab').click();
  return number;
}

test('a tab is opened once though its reply is lost, and followed until it is settled', async ({
  openAs,
  page,
  backend,
}) => {
  await backend.fail({ path: OPENING, booked: true, status: 502 });
  await openAs('ana');
  await button(page, 'At Velvet Room').click();
  await expect(page.getByText('Choose one per visit')).toBeVisible();
  // Her accounts at other restaurants don't count here.
  await expect(page.getByRole('radio', { name: 'Use my Savora Cash $84.50' })).toBeVisible();
  await expect(button(page, /^Open Tab$/)).toBeHidden();
  const code = await openTab(page, backend);

  const tab = page.getByRole('dialog', { name: 'Your Tab' });
  await expect(tab).toContainText('Your charges will appear here.');
  await backend.moveTab(code, { lines: roundOfDrinks });
  await afterNextRead(page, () => expect(tab).toContainText('Order Total$38.50', soon));
  await expect(tab).toContainText('Savora Payment Code');

  await backend.moveTab(code, { status: 'settled', tip: 600 });
  await afterNextRead(page, () => expect(tab).toContainText('Order Total$44.50', soon));
  await expect(tab).toContainText('Tab Closed - Pending charges');
  await expect(tab).not.toContainText('Savora Payment Code');
  expect((await ana(backend))?.ledger.charges).toMatchObject([{ cardId: 1010, cents: 4450 }]);

  const reads = () => backend.requests('/api/v5/history/transactions/*');
  const { length } = await reads();
  await page.clock.runFor(31_000);
  await button(page, 'Done').click();
  await expect(tab).toBeHidden();
  expect(await reads()).toHaveLength(length);
});

test('a tab whose card is declined goes on with another card', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  await button(page, 'At Velvet Room').click();
  const code = await openTab(page, backend);
  await backend.change({ members: { ana: { ledger: { cardRefusals: { 1010: 'cc_declined' } } } } });
  await backend.moveTab(code, { status: 'settled', lines: roundOfDrinks });

  const declined = page.getByRole('dialog', { name: 'Card declined' });
  await afterNextRead(page, () => expect(declined).toBeVisible(soon));
  await declined.getByRole('button', { name: 'Close' }).click();
  const tab = page.getByRole('dialog', { name: 'Your Tab' });
  await expect(tab.getByRole('alert')).toContainText('Card declined');
  await page.clock.fastForward(1000);
  await button(page, 'Update Payment Method').click();

  const update = page.getByRole('dialog', { name: 'Update Payment Method' });
  const send = update.getByRole('button', { name: 'Update Payment Method' });
  await expect(update).toContainText('Select a new payment method');
  await expect(send).toBeHidden();
  await chooseCard(page, '4242');
  await send.click();
  await declined.getByRole('button', { name: 'Done' }).click();
  await chooseCard(page, '4444');
  await send.click();
  await expect(update).toBeHidden();
  await expect(tab).toContainText('To close your tab, speak with your server.');

  await backend.moveTab(code, { status: 'settled' });
  expect((await ana(backend))?.ledger.charges).toMatchObject([{ cardId: 1011, cents: 3850 }]);
});

test('a page that opens before the cards are known takes the default card when they come', async ({
  openAs,
  page,
}) => {
  let sendCards = () => {};
  const held = new Promise<void>((resolve) => {
    sendCards = resolve;
  });
  await page.route('**/stripe_sources.json', (route) => held.then(() => route.continue()));
  await openAs('ana');
  await button(page, 'At Velvet Room').click();
  await expect(page.getByRole('combobox')).toContainText('Select a payment method');
  sendCards();
  await expect(page.getByRole('combobox')).toContainText('4242');
});

test('the phone’s wallet backs a tab only once it has given a card', async ({
  openAs,
  page,
  backend,
}) => {
  const setWallet = (answer: string) => localStorage.setItem('device/wallet', `s${answer}`);
  await page.addInitScript(setWallet, 'cancels');
  await openAs('ben');
  await button(page, 'At Velvet Room').click();
  await expect(page.getByText('Add a payment method below to open a tab.')).toBeVisible();
  await page.getByRole('radio', { name: 'Charge full bill to card' }).click();

  await chooseCard(page, 'Google Pay');
  await expect(page.getByRole('combobox')).toHaveText('Select a payment method');
  await expect(button(page, /^Open Tab$/)).toBeHidden();
  await page.evaluate(setWallet, 'accepts');
  await chooseCard(page, 'Google Pay');
  await button(page, /^Open Tab$/).click();
  await expect(page.getByRole('dialog', { name: 'Share this payment code' })).toBeVisible();
  const { tabs, cards } = (await backend.state()).members.ben ?? {};
  expect(tabs).toMatchObject([{ cardId: cards?.[0]?.id, mode: 'overspend' }]);
});

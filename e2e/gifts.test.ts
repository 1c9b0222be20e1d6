/*
 * Plays gifts, offers, referrals and recommendations through the app in a browser, then checks
 * what the backend received and booked as well as the screen. Each test opens the app as a member
 * with `openAs`; a fault or a held request has to be set up before the press that it should meet.
 * Counts of requests and charges prove that double taps, lost replies and repeated presses spend
 * money once. Typed amounts are digits that count as cents, so '1250' makes a gift of $12.50.
 */
import type { Page } from '@playwright/test';
import { transformUser } from '@/domain/member/userRecord';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, keep, test } from './app';
import { button } from './buttons';
import { enterAmount } from './enterAmount';
import { tapTwice } from './finger';
import { holdRequests } from './holdRequests';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({
  permissions: ['geolocation', 'notifications', 'clipboard-read', 'clipboard-write'],
  geolocation: DOWNTOWN,
});

const withoutPrompt = { enable_booking_assistant_modal: false };
const EMAIL = '/api/v3/send_grid_email';

const radio = (page: Page, name: string) => page.getByRole('radio', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * Looks only inside `#root`, so the same words elsewhere in the document don't count.
 */
const toast = (page: Page, text: string) => page.locator('#root').getByText(text);
const openTab = (page: Page) => page.getByRole('tab', { name: 'Gifting' }).click();
/**
 * Posts the link to the page's own window instead of loading an address, so what is typed or still
 * pending in the app survives.
 */
const follow = (page: Page, link: string) => page.evaluate((link) => postMessage({ link }), link);
const clipboardOf = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

/**
 * Asks the backend for its state anew at every call, so call it after the step whose effect is to
 * be checked; an earlier result doesn't follow later bookings. An unknown name throws here, rather
 * than as an undefined value further on.
 */
async function memberOf(backend: BackendControl, name: string) {
  const member = (await backend.state()).members[name];
  if (!member) throw new Error(`The backend has no member "${name}"`);
  return member;
}

const cashOf = async (backend: BackendControl, name: string) =>
  Number((await memberOf(backend, name)).wallet.cash_balance);

/**
 * Gives one body per request, so the length of the result also tells how often the app called the
 * path.
 */
const bodiesAt = async (backend: BackendControl, path: string) =>
  (await backend.requests(path)).map(({ body }) => body);

/**
 * Stops at the form with the recipient filled in but no amount, which the caller has to enter. The
 * member needs a balance at Osteria Lucia.
 */
async function startGiftForCleo(page: Page) {
  await openTab(page);
  await button(page, 'Gift your balance').click();
  await button(page, 'Osteria Lucia').click();
  await field(page, 'Recipient Name').fill('Cleo');
}

/**
 * Moves one day on from the day that is checked when the dialog opens, which has to be today for
 * the returned date to match.
 */
async function pickTomorrow(page: Page) {
  await button(page, /^Date/).click();
  await page
    .getByRole('radiogroup', { name: 'Day' })
    .getByRole('radio', { checked: true })
    .press('ArrowRight');
  await button(page, 'Confirm').click();
  await expect(button(page, /Send on/)).toBeVisible();
  // Worked out in the page, not in Node, so it follows the time zone that the browser is given.
  // `setDate` rolls over the end of a month, and the Swedish locale writes the date as
  // year-month-day, the form in which `send_date` is compared.
  return page.evaluate(() => {
    const day = new Date();
    day.setDate(day.getDate() + 1);
    return day.toLocaleDateString('sv');
  });
}

test('a gift out of one member’s balance is claimed by another, once', async ({
  page,
  browser,
  backend,
  openAs,
}) => {
  await openAs('ana');
  await startGiftForCleo(page);
  // Stands for $1,000.00, more than the balance holds: the button has to be gone, not just
  // disabled.
  await enterAmount(field(page, 'Gift Amount'), '100000');
  await expect(page.getByText("You don't have this much balance")).toBeVisible();
  await expect(button(page, 'Create Gift Code')).toBeHidden();
  await enterAmount(field(page, 'Gift Amount'), '1250');
  // Read before the gift is made, as the balance at the end is compared with it. Everything but
  // digits and the point is dropped, so "$1,240.00 available to gift" would become 1240.
  const total = Number(
    (
      await page
        .getByText(/ available to gift$/)
        .first()
        .innerText()
    ).replace(/[^\d.]/g, ''),
  );

  // The gift is booked, yet the app hears a 502. It still has to show the gift as created, and the
  // two taps and the lost answer together may leave only one request, as counted below.
  await backend.fail({ path: '/api/v2/credit_gifts.json', status: 502, booked: true });
  await tapTwice(page, button(page, 'Create Gift Code'));
  await button(page, 'Send gift').click();
  await expect(page.getByText('Your gift has been created.')).toBeVisible();
  await button(page, /^Copy GIFT/).click();
  const code = await clipboardOf(page);
  await button(page, 'Manage your gift').click();
  await expect(button(page, 'Revoke Gift')).toBeVisible();
  expect(await bodiesAt(backend, '/api/v2/credit_gifts.json')).toHaveLength(1);

  // A context of its own has its own storage, so Cleo's session and Ana's stay apart while both
  // pages are open.
  const cleo = await (await browser.newContext()).newPage();
  // Runs before the scripts of the page, so the app reads 'granted' from its first look at the
  // permission.
  await cleo.addInitScript(() =>
    Object.defineProperty(Notification, 'permission', { value: 'granted' }),
  );
  await backend.change({ members: { cleo: { flags: withoutPrompt } } });
  const { user } = await memberOf(backend, 'cleo');
  // Has to come before `goto`, so that the redeem link is opened by a known member.
  // `transformUser` turns the backend's record into the one that the app works with.
  await keep(cleo, 'redux:member/persist:reducer:user', transformUser(user));
  await cleo.goto(`${backend.url}/app/?link=savora://redeem/${code}`);
  await expect(cleo.getByText('You’re loaded!')).toBeVisible();
  // Without `exact`, a longer text that contains $12.50 would match too.
  await expect(cleo.getByText('$12.50', { exact: true })).toBeVisible();
  await button(cleo, 'Continue').click();
  await expect(button(cleo, 'Home button')).toBeVisible();
  await cleo.context().close();
  const { accounts } = (await memberOf(backend, 'cleo')).wallet;
  expect(accounts.map(({ balance }) => Number(balance))).toContain(12.5);

  // Ana's page was opened before the claim and still offers to revoke. The backend refuses, the
  // button then goes, and her balance stays $12.50 lower.
  await button(page, 'Revoke Gift').click();
  await expect(page.getByText('Could not revoke this gift')).toBeVisible();
  await button(page, 'Done').click();
  await expect(button(page, 'Revoke Gift')).toBeHidden();
  await button(page, 'Back').click();
  await expect(button(page, 'Gift your balance')).toContainText((total - 12.5).toFixed(2));
  await field(page, 'Gift code').focus();
  // Puts the text in at once, as a paste would, with a space in front. The field has to hold the
  // bare code at the end, also after the refused claim.
  await page.keyboard.insertText(` ${code}`);
  await button(page, 'Claim').click();
  await expect(page.getByText('This gift has already been claimed.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(field(page, 'Gift code')).toHaveValue(code);
});

test('a gift of whose end nobody knows comes to its end, and doesn’t lead back to its button', async ({
  page,
  backend,
  openAs,
}) => {
  await openAs('ana');
  await startGiftForCleo(page);
  await enterAmount(field(page, 'Gift Amount'), '1250');
  await backend.fail({ path: '/api/v2/credit_gifts.json', status: 502, booked: true });
  // With the history failing as well, the app can't look up whether the gift was booked, so it can
  // only say that it may have gone through.
  await backend.fail({ path: '/api/v5/current_user/history', status: 502 });
  await button(page, 'Create Gift Code').tap();
  await expect(page.getByText('It may have gone through')).toBeVisible();
  // From here on the app has to find the gift by itself: nothing is pressed between this line and
  // the message of success.
  await backend.mend();
  await expect(page.getByText('Your gift has been created')).toBeVisible();
  await page.keyboard.press('Escape');
  // Counts all dialogs, so the form with its create button must not be waiting beneath the closed
  // message.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a gift that was made unheard is told before one of another amount, and the balance follows', async ({
  page,
  backend,
  openAs,
}) => {
  await openAs('ana');
  await startGiftForCleo(page);
  await enterAmount(field(page, 'Gift Amount'), '1250');
  await backend.fail({ path: '/api/v2/credit_gifts.json', status: 502, booked: true });
  await backend.fail({ path: '/api/v5/current_user/history', status: 502 });
  await button(page, 'Create Gift Code').click();
  await expect(page.getByText('It may have gone through')).toBeVisible();
  await button(page, 'Done').click();
  await button(page, 'Close modal').click();

  await startGiftForCleo(page);
  await backend.mend();
  // Another amount than the $12.50 whose end is still unknown. The app must settle the earlier
  // gift first and not take this press for a repetition of it.
  await enterAmount(field(page, 'Gift Amount'), '2000');
  const told = page.getByText('Your earlier gift went through');
  await pressUntil((limit) => button(page, 'Create Gift Code').click(limit), told);
  await expect(page.getByLabel('Success icon')).toBeVisible();
  await button(page, 'Done').click();
  // $40.00 less the earlier $12.50. Had the gift of $20.00 been made too, only $7.50 would be
  // left; the single request below confirms that it wasn't sent.
  await expect(page.getByText('$27.50 available')).toBeVisible();
  expect(await bodiesAt(backend, '/api/v2/credit_gifts.json')).toHaveLength(1);
});

test('a gift bought with the phone’s wallet, whose e-mail fails, is left to share, and is revoked from its receipt', async ({
  page,
  backend,
  openAs,
}) => {
  // An init script puts the value into storage before the app's own code runs on the page.
  await page.addInitScript(() => localStorage.setItem('device/wallet', 'saccepts'));
  await openAs('ana', '?link=savora://give');
  await expect(button(page, /^Pay$/)).toBeDisabled();
  await radio(page, 'Pay $100').click();
  await page.getByText('Include in the gift ($125 Gift Total)').click();
  // The $125 are $100 paid and a bonus of $25. Kept, the bonus goes to Ana's own cash and the gift
  // is worth $100.
  await button(page, 'Keep for yourself').click();
  await radio(page, 'Email').click();
  await field(page, "Recipient's Name").fill('Sam');
  await field(page, "Recipient's email address").fill('sam@example.com');
  await expectAccessible(page);
  const cards = page.getByRole('combobox').last();
  await cards.click();
  await cards.getByRole('button', { name: 'Google Pay' }).click();

  // Holds the purchase open so that the form can be touched while it is pending. The choice of $50
  // must then change nothing, since $100 are already on their way.
  const purchase = await holdRequests(page, '**/savora_cash/purchases');
  await backend.fail({ path: EMAIL, status: 500 });
  await tapTwice(page, button(page, 'Pay $100'));
  await radio(page, 'Gift $50').click();
  await expect(radio(page, 'Gift $100')).toBeChecked();
  purchase.release();
  await expect(page.getByText('Scheduling Issue')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(button(page, 'Send gift')).toBeVisible();
  // `toMatchObject` also compares the length of an array, so this demands exactly one e-mail
  // request, and the check of the charges below exactly one charge.
  expect(await bodiesAt(backend, EMAIL)).toMatchObject([{ recipient_email: 'sam@example.com' }]);
  const { ledger, cards: saved } = await memberOf(backend, 'ana');
  expect(saved).toHaveLength(3);
  // 10,000 cents are the $100 without the bonus, charged to the last of the three saved cards.
  expect(ledger.charges).toMatchObject([{ cents: 10_000, cardId: saved[2]?.id }]);
  expect(await cashOf(backend, 'ana')).toBe(84.5 + 25);

  await button(page, 'Manage your gift').click();
  await button(page, 'Revoke Gift').click();
  await expect(page.getByText('Your gift was successfully revoked')).toBeVisible();
  // Revoking brings the $100 back as cash beside the kept $25, so 84.50 becomes 109.50 after the
  // purchase and 209.50 now.
  expect(await cashOf(backend, 'ana')).toBe(84.5 + 125);
});

test.describe('where it is another day than in Greenwich', () => {
  // Picks a zone whose date differs from the UTC date at any hour. At 09:59 UTC it is 23:59 of the
  // day before in Honolulu, ten hours behind; at 10:00 UTC it is 00:00 of the next day in
  // Kiritimati, fourteen hours ahead.
  test.use({
    timezoneId: new Date().getUTCHours() < 10 ? 'Pacific/Honolulu' : 'Pacific/Kiritimati',
  });

  test('cash for tomorrow is scheduled once, for the giver’s day', async ({
    page,
    backend,
    openAs,
  }) => {
    await openAs('kim');
    await openTab(page);
    await button(page, 'Gift your balance').click();
    await button(page, 'Savora, $1,240.00').click();
    await radio(page, '$200').click();
    await radio(page, 'Email').click();
    await field(page, "Recipient's Name").fill('Sam');
    await field(page, "Recipient's email address").fill('sam@example.com');
    const send_date = await pickTomorrow(page);
    await button(page, 'Send $200.00').click();

    await expect(page.getByText('Your gift is scheduled for delivery on')).toBeVisible();
    await button(page, 'Done').click();
    await expect(button(page, 'Gift your balance')).toBeVisible();
    // A date taken from UTC would be one day off here, and a second request would make the array
    // too long.
    expect(await bodiesAt(backend, EMAIL)).toMatchObject([{ send_date }]);
    // The $1,240.00 on the button less $200, taken when the gift is scheduled and not on the day
    // it is sent.
    expect(await cashOf(backend, 'kim')).toBe(1040);
  });
});

test('a group’s gift is bought once the card’s zip code is mended, and its code shows though the e-mail fails', async ({
  page,
  backend,
  openAs,
}) => {
  const [card] = (await memberOf(backend, 'hugo')).cards;
  // Keeps everything else of the card and empties only its zip, before the app loads the member.
  await backend.change({ members: { hugo: { cards: [{ ...card, zip: null }] } } });
  await backend.fail({ path: EMAIL, status: 500 });
  await openAs('hugo');
  await openTab(page);
  await button(page, 'Purchase a gift to send').click();
  await button(page, '$30 Bonus').first().click();
  await radio(page, 'Send later').click();
  await pickTomorrow(page);
  await field(page, 'Email').fill('sam@example.com');
  await field(page, 'Recipient Name').fill('Sam');
  await radio(page, 'Gift $').first().click();
  await button(page, 'Create Gift Code').click();

  // A Canadian code with letters and a space, so the field must take more than five digits.
  await page.getByRole('textbox', { name: /zip|postal/i }).fill('M5V 2T6');
  await button(page, 'Update Card').click();
  const failure = page.getByText('We could not send gift');
  // The button may be pressed several times here, which is why the charges are counted at the end:
  // one, although the e-mail failed.
  await pressUntil((limit) => button(page, 'Create Gift Code').click(limit), failure);
  await button(page, 'Done').click();
  await expect(button(page, /^Copy GIFT/)).toBeVisible();
  expect((await memberOf(backend, 'hugo')).ledger.charges).toHaveLength(1);
});

test('a member who has nothing yet claims an offer, and a code that comes meanwhile stays in the field', async ({
  page,
  backend,
  openAs,
}) => {
  const wallet = { cash_balance: 0, bills_paid_count: 0, accounts: [] };
  await backend.change({ members: { cleo: { wallet, offers: [], flags: withoutPrompt } } });
  await openAs('cleo');
  await openTab(page);
  await field(page, 'Gift or offer code').fill('DINNER15');
  // Keeps the first claim unanswered while the link brings another code into the field.
  const claim = await holdRequests(page, '**/universal_claim');
  await button(page, 'Claim').click();
  await follow(page, 'savora://redeem/GIFTFOR-YOU1-0008016');
  await expect(field(page, 'code')).toHaveValue('GIFTFOR-YOU1-0008016');
  // Gives the app an idle moment, waiting for one second at most, to finish with the link before
  // the first claim is answered.
  await page.evaluate(() => new Promise((idle) => requestIdleCallback(idle, { timeout: 1000 })));
  claim.release();
  await expect(toast(page, 'Offer Successfully Claimed!')).toBeVisible();
  // The answer belongs to DINNER15, so it must not clear the code that came after it. The next
  // press then claims that newer code.
  await expect(field(page, 'code')).toHaveValue('GIFTFOR-YOU1-0008016');

  await button(page, 'Claim').click();
  await expect(page.getByText('You’re loaded!')).toBeVisible();
});

test('a member copies their referral link, but nothing while there is none', async ({
  page,
  backend,
  openAs,
}) => {
  await backend.fail({ path: '*/referrals', status: 500 });
  await openAs('ana', '?link=savora://referrals');
  // A known text in the clipboard shows whether the failed copy overwrites it with something empty
  // or wrong.
  await page.evaluate(() => navigator.clipboard.writeText('my own note'));
  await button(page, 'copy referral code').click();
  await expect(toast(page, 'Unable to fetch referral code.')).toBeVisible();
  expect(await clipboardOf(page)).toBe('my own note');

  await backend.mend();
  await button(page, 'Share referral').click();
  // Polled because the clipboard is written some time after the click, once the code has been
  // fetched.
  await expect.poll(() => clipboardOf(page)).toContain("we'll both get $25");
  await button(page, 'copy referral code').click();
  await expect.poll(() => clipboardOf(page)).toBe('https://savora.example/join/ANA25');
  await button(page, 'Your Referrals').click();
  await expect(page.getByText('Priya N.')).toBeVisible();
});

test('a recommended restaurant keeps its texts through a failure', async ({
  page,
  backend,
  openAs,
}) => {
  await backend.change({
    members: { ana: { flags: { enable_partner_recommend_side_nav: true } } },
  });
  await openAs('ana');
  await openTab(page);
  await button(page, 'settings drawer').click();
  await page.getByText('Recommend a Restaurant').click();
  await button(page, 'Refer a restaurant').click();
  await field(page, 'Restaurant Name').fill('Chez Sam');
  await field(page, 'Restaurant Website').fill('chezsam.example');
  // The description of the connection is required: name and website alone don't enable the button.
  await expect(button(page, 'Submit')).toBeDisabled();
  await field(page, 'Describe your connection').fill('My cousin cooks there');

  // Fails one request only. The second press follows without any typing, so it succeeds only if
  // the form kept its three texts.
  await backend.fail({ path: '*/refer', status: 500, times: 1 });
  await button(page, 'Submit').click();
  await button(page, 'Done').click();
  // An alert within a moment of the last one is dropped, and a test is quicker than any member.
  await backend.fail({ path: '*/refer', times: 1, delay: 400 });
  await button(page, 'Submit').click();
  await expect(page.getByText("Thank you, we'll reach out!")).toBeVisible();
  // The last body is that of the second try; the failed one is recorded before it.
  expect((await bodiesAt(backend, '/api/v5/brands/refer')).at(-1)).toEqual({
    restaurant_name: 'Chez Sam',
    website: 'chezsam.example',
    notes: 'My cousin cooks there',
  });
});

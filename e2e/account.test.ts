import type { Page } from '@playwright/test';
import type { Fault } from '../backend/control';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { exactButton as button } from './buttons';
import { tap, tapTwice } from './finger';
import { goBack } from './goBack';
import { holdRequests } from './holdRequests';
import { chooseInMenu, menuButton } from './home';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const row = (page: Page, name: string) => page.getByRole('button', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name });

const sent = async (backend: BackendControl, method: string) =>
  (await backend.requests('/api/v5/current_user')).filter((request) => request.method === method);

/** The first change of the record is the app's own: that notifications are allowed. */
const saves = async (backend: BackendControl) => (await sent(backend, 'PATCH')).slice(1);

async function disturbNextSave(backend: BackendControl, fault: Partial<Fault>) {
  await expect.poll(() => sent(backend, 'PATCH')).toHaveLength(1);
  await backend.fail({ path: '/api/v5/current_user', method: 'PATCH', times: 1, ...fault });
}

async function pickPhoto(page: Page) {
  await row(page, 'add profile image').click();
  const choice = page.waitForEvent('filechooser');
  await button(page, 'Upload a photo').click();
  return choice;
}

test('the menu leads to the wallet, the history and the plan', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('kim');
  await menuButton(page).click();
  await expect(row(page, 'Savora Pass Expires in')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Wallet').click();
  await expect(page.getByText('House Accounts').first()).toBeVisible();
  await expect(button(page, 'Open User Settings')).toBeHidden();
  await goBack(page);

  await chooseInMenu(page, 'History');
  await expect(button(page, 'Close History screen')).toBeVisible();
  await goBack(page);
  await menuButton(page).click();
  await row(page, 'Savora Pass Expires in').click();
  await expect(button(page, 'Open User Settings')).toBeHidden();
  await expect
    .poll(async () => JSON.stringify(await backend.events()), { timeout: 20_000 })
    .toMatch(/nav_option_title":"Wallet".*nav_option_title":"History".*"UniversalSettings"/);
});

test('a profile is saved once, and a new picture doesn’t undo it', async ({
  page,
  openAs,
  backend,
}) => {
  await backend.change({ members: { ana: { user: { birthday: null, profile_picture: null } } } });
  await page.clock.install();
  await openAs('ana');
  await chooseInMenu(page, 'Open User Settings');
  await row(page, 'Your Info').click();
  await field(page, 'First Name').fill(' Anabel ');
  await field(page, 'Phone Number').fill('(212) 555-0177');

  await expect.poll(() => sent(backend, 'PATCH')).toHaveLength(1);
  const save = await holdRequests(page, '**/current_user');
  await tapTwice(page, button(page, 'Save'));
  save.release();
  await expect(page.getByRole('heading', { name: 'Anabel Morales' })).toBeVisible();

  await (await pickPhoto(page)).element().dispatchEvent('cancel');
  await expect(page.getByRole('dialog')).toBeHidden();
  // A menu doesn't open within a second of the last one, and a test is quicker than any member.
  await page.clock.fastForward(1000);
  const photo = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await backend.fail({ path: '*/profile_picture.json', status: 500, times: 1 });
  await (await pickPhoto(page)).setFiles(photo);
  await expect(page.getByRole('dialog')).toContainText('Your picture wasn’t saved');
  await answer(page, 'Done').click();
  await expect(page.getByText('Add Image')).toBeVisible();
  await page.clock.fastForward(1000);
  await (await pickPhoto(page)).setFiles(photo);
  const user = async () => (await backend.state()).members.ana?.user;
  await expect.poll(user).toMatchObject({
    first_name: 'Anabel',
    phone_number: '+12125550177',
    profile_picture: { path: expect.stringContaining('uploads/') },
  });
  await expect(page.getByText('Add Image')).toBeHidden();
  expect(await saves(backend)).toHaveLength(1);
});

test('a birthday is confirmed, survives a failure, and is locked afterwards', async ({
  page,
  openAs,
  backend,
}) => {
  await backend.change({ members: { jack: { user: { birthday: null } } } });
  await openAs('jack');
  await chooseInMenu(page, 'Open User Settings');
  await field(page, 'Birthday').fill('04/03/1990');
  await field(page, 'Birthday').fill('04/03/2990');
  await expect(page.getByText('Birthday cannot be in the future')).toBeVisible();
  await expect(field(page, 'Birthday')).toHaveValue('04/03/2990');
  await expect(button(page, 'Save')).toBeHidden();
  await field(page, 'Birthday').fill('04/03/1991');
  await field(page, 'Birthday').evaluate((input: HTMLInputElement) =>
    input.setSelectionRange(0, 2),
  );
  await page.keyboard.type('14');

  await disturbNextSave(backend, { status: 500, delay: 400 });
  await button(page, 'Save').click();
  await expect(page.getByRole('dialog')).toContainText('14/03/1991');
  await answer(page, 'Save').click();
  await expect(page.getByText('Server Error')).toBeVisible();
  await answer(page, 'Done').click();

  await pressUntil((limit) => button(page, 'Save').click(limit), answer(page, 'Cancel'));
  await answer(page, 'Save').click();
  // The question covers the field until the server has answered.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(field(page, 'Birthday')).toBeHidden();
  expect((await backend.state()).members.jack?.user.birthday).toBe('1991-03-14');

  // A year that nobody could type any more may be on record, and holds up no other change.
  await backend.change({ members: { jack: { user: { birthday: '0091-03-14' } } } });
  await chooseInMenu(page, 'Open User Settings');
  await expect(field(page, 'Birthday')).toHaveValue('14/03/0091');
  await expect(field(page, 'Birthday')).not.toBeEditable();
  await expect(page.getByText('Date must be entered')).toBeHidden();
  await expect(button(page, 'Save')).toBeVisible();
});

test('a diet is saved, at the second try', async ({ page, openAs, backend }) => {
  await openAs('kim');
  await chooseInMenu(page, 'Open User Settings');
  await row(page, 'Gluten free, Vegetarian').click();
  await page.getByRole('checkbox', { name: 'Vegetarian' }).click();
  await page.getByRole('checkbox', { name: 'Egg allergy' }).click();

  await disturbNextSave(backend, { status: 500 });
  await button(page, 'Save').click();
  await expect(page.getByRole('dialog')).toContainText('Server Error');
  await answer(page, 'Done').click();
  await pressUntil(
    (limit) => button(page, 'Save').click(limit),
    row(page, 'Egg allergy, Gluten free'),
  );
  await button(page, 'Back').click();
  await expect(menuButton(page)).toBeVisible();
  const body = { user: { dietary_restrictions: ['gluten_free', 'egg_allergy'] } };
  expect(await saves(backend)).toMatchObject([{ body }, { body }]);
});

test('settings: the theme stays, a reset that wasn’t sent says so, and a crash is caught', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('ana');
  await chooseInMenu(page, 'Settings');
  await page.getByRole('radio', { name: 'Dark' }).click();
  await page.reload();
  await chooseInMenu(page, 'Settings');
  await expect(page.getByRole('radio', { name: 'Dark' })).toBeChecked();

  await backend.fail({ path: '*/forgot_password.json', status: 500 });
  await button(page, 'Password Reset').click();
  await expect(page.getByRole('dialog')).toContainText('Server Error');
  await answer(page, 'Done').click();

  await button(page, 'Test Error Capture').click();
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();
});

test('a suggestion is kept after a refusal, and sent as typed', async ({
  page,
  openAs,
  backend,
}) => {
  await openAs('ana');
  await chooseInMenu(page, 'Support');
  await button(page, 'Recommend a feature').click();
  const idea = field(page, 'Tell us about your feature idea');
  await idea.fill('Tip');
  await expect(button(page, 'Submit')).toBeHidden();
  await idea.fill('Tips');
  await idea.fill(' T');

  await backend.fail({
    path: '*/feature_requests',
    status: 200,
    body: { success: false },
    times: 1,
  });
  await button(page, 'Submit').click();
  await expect(page.getByRole('dialog')).toContainText("We couldn't submit your request");
  await answer(page, 'Done').click();
  // An alert within a moment of the last one is dropped, and a test is quicker than any member.
  await backend.fail({ path: '*/feature_requests', times: 1, delay: 400 });
  await button(page, 'Submit').click();
  await expect(page.getByRole('dialog')).toContainText('Request submitted!');
  await answer(page, 'Done').click();
  await expect(menuButton(page)).toBeVisible();
  expect((await backend.state()).featureRequests).toMatchObject([
    { name: 'Ana Morales', feature_suggestion: ' T', app_version: '1.0.0 (1)' },
  ]);
});

test('an account is deleted, and its balances become gifts', async ({ page, openAs, backend }) => {
  const password = 'a+b &#%';
  await backend.change({ members: { kim: { password } } });
  await openAs('kim');
  await chooseInMenu(page, 'Settings');
  await button(page, 'Delete Account').click();
  await answer(page, 'Continue to deletion').click();
  await button(page, 'Close Delete Account screen').click();
  await tap(button(page, 'Delete Account'));
  await answer(page, 'Continue to deletion').click();

  await page.getByLabel('Password', { exact: true }).fill('a b');
  await backend.fail({ path: '/api/v5/current_user', method: 'DELETE', status: 500, times: 1 });
  await button(page, 'Delete Account').click();
  await expect(page.getByRole('dialog')).toContainText('Server Error');
  await answer(page, 'Done').click();
  await expect(page.getByText('Invalid password')).toBeHidden();
  await button(page, 'Delete Account').click();
  await expect(page.getByText('Invalid password')).toBeVisible();
  await page.getByLabel('Password', { exact: true }).fill(password);
  const check = await holdRequests(page, '**/current_user?email=*');
  await button(page, 'Delete Account').click();
  await page.getByLabel('Password', { exact: true }).fill('a slip of the finger');
  check.release();
  await expect(page.getByText('in the form of gift codes')).toBeVisible();

  await expectAccessible(page);
  const code = field(page, 'Code, 6 digits');
  const confirm = button(page, 'Confirm Account Deletion');
  await code.fill('11111');
  await expect(confirm).toBeDisabled();
  await code.fill('111111');
  await confirm.click();
  await expect(page.getByText('Invalid verification code.')).toBeVisible();
  await expect(code).toBeFocused();

  const resend = button(page, 'Resend Deletion Code');
  await resend.click();
  await expect.poll(async () => (await sent(backend, 'DELETE')).length).toBe(5);
  await expect(resend).toHaveAttribute('aria-busy', 'false');
  await code.fill('424242');
  await confirm.click();
  await expect(button(page, 'Continue')).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(
    /token-kim|a\+b|a%2Bb/,
  );

  const { members, formerMembers } = await backend.state();
  expect(members).not.toHaveProperty('kim');
  const gifts = formerMembers[0]?.ledger.history.slice(0, 5).map(({ gift }) => gift?.amount);
  expect(gifts).toEqual([287.5, 225, 162.5, 100, 1240]);
});

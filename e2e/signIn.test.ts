/*
 * Walks through signing in and signing up as a member sees them: by code, password, e-mail link,
 * text message or the carrier's word, with the refusals, lost connections and slow answers on the
 * way. The number typed decides the path, since the backend knows some numbers and treats others
 * as new. Faults and delays are set with backend.fail before the step that sends the request, and
 * mend lifts them. Where a flow runs to its end, expectSignedIn wants both the tab bar and the
 * member's first name in localStorage.
 */
import type { Locator, Page } from '@playwright/test';
import { CODE, PASSWORD } from '../backend/routes/verifications';
import { type BackendControl, expect, test } from './app';
import { holdRequests } from './holdRequests';
import { tabBar } from './home';
import { passCarousel } from './onboarding';
import { DOWNTOWN } from './positions';
import { beginSignUp, enterCode, enterEmail, enterNewPhone, enterPhone, goOn } from './signIn';

// Else the app asks for both as soon as it opens.
test.use({ geolocation: DOWNTOWN });

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

/** As an iPhone does with a password: the field is left empty, and no change is reported. */
async function emptyUnnoticed(field: Locator) {
  await field.focus();
  // A value assigned from script fires no input event, so the page can learn of the empty field
  // only by looking at it, for instance on blur.
  await field.evaluate((input: HTMLInputElement) => {
    input.value = '';
    input.blur();
  });
}

/** Whoever signs up has a welcome offer, which is shown after the carousel. */
async function passOnboarding(page: Page) {
  await passCarousel(page);
  await expect(heading(page, 'OFFER CLAIMED')).toBeVisible();
  await goOn(page);
}

async function expectSignedIn(page: Page, firstName: string) {
  await expect(tabBar(page)).toBeVisible();
  // Polled, as the member may be saved later than the tab bar is shown. The first name also tells
  // whose session it is.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('redux:member/persist:reducer:user')))
    .toContain(`"firstName":"${firstName}"`);
}

test('a phone number and its code sign a member in', async ({ open, page }) => {
  await open();
  await enterPhone(page, '2125550101');
  await expect(page.getByText('Code texted to +12125550101')).toBeVisible();

  await enterCode(page, '111111');
  // The wrong code has to be cleared first, or the digits of the next one would be added to it.
  await expect(page.getByLabel('Code')).toHaveValue('');
  // Within two seconds of the last one: it waits for their end.
  await enterCode(page);
  await expectSignedIn(page, 'Ana');
});

test('an e-mail address and its password sign a member in, and stay secret', async ({
  open,
  page,
  backend,
}) => {
  await open();
  await enterPhone(page, '2125550112');
  await enterCode(page);
  // As a password manager does that knows an old one.
  await page.getByLabel('Email').fill('lena@savora.example');
  // With force the fill skips the checks for a visible and editable field, so the password goes in
  // while the form is still asking for the e-mail address.
  await page.locator('input[type=password]').fill('dinner41', { force: true });

  const password = page.getByLabel('Password');
  await expect(page.getByText('This password is not right')).toBeVisible();
  // There is a word boundary in front but none behind, so a longer token that begins with one of
  // these texts is caught as well.
  const secrets = new RegExp(
    `\\b(${CODE}|${PASSWORD}|dinner41|phone-token|email-token|token-lena)`,
  );
  // Where the sign-in stands is saved only until it is over.
  const onTheWay = await readable(page, backend);
  // Shows that the saved state of the sign-in is really among the texts; without it the check for
  // secrets could pass on nothing.
  expect(onTheWay).toContain('PasswordConfirmation');
  expect(onTheWay).not.toMatch(secrets);

  await emptyUnnoticed(password);
  await goOn(page);
  await expect(page.getByText('Please enter your current password')).toBeVisible();
  await password.fill(PASSWORD);
  await goOn(page);
  await expectSignedIn(page, 'Lena');

  // Events may arrive late. Waiting for the one about the password makes sure that the second
  // search for secrets covers it.
  await expect.poll(() => readable(page, backend)).toContain('enter_login_password');
  expect(await readable(page, backend)).not.toMatch(secrets);
});

/** What others could read: the address, the events, and what a phone keeps without encryption. */
async function readable(page: Page, backend: BackendControl) {
  // Leaves out the keys under use-cache-store/ and redux:member/. The member's record that
  // expectSignedIn reads is under the second, so it isn't searched here.
  const stored = await page.evaluate(() =>
    Object.entries(localStorage).filter(([key]) => !/^(use-cache-store|redux:member)\//.test(key)),
  );
  return JSON.stringify([page.url(), stored, await backend.events()]);
}

test('a new member signs up, and may close the app on the way', async ({ open, page, backend }) => {
  await open();
  await enterPhone(page, '2125550190');
  await page.getByRole('checkbox', { name: 'I agree to receive text messages' }).click();
  await goOn(page);
  await enterCode(page);
  await enterEmail(page, 'rae@gmial.com');
  await expect(page.getByText('That email looks odd')).toBeVisible();
  // The odd address is only questioned: a second Continue keeps it, and the account is expected to
  // have it unchanged at the end.
  await goOn(page);

  await page.getByLabel('First Name').fill('Rae');
  await page.getByLabel('Last Name').fill('Lindqvist');
  await page.getByLabel('Birthday').pressSequentially('04301990');
  // Reloads in the middle of the form. The eight digits 04301990 have to come back as 04/30/1990,
  // and reach the backend as 1990-04-30.
  await page.reload();
  await expect(page.getByLabel('Birthday')).toHaveValue('04/30/1990');
  await page.getByLabel('Birthday').press('Enter');

  await page.getByLabel('Password', { exact: true }).pressSequentially('supper77');
  await page.getByLabel('Confirm Password').pressSequentially('supper77');
  await goOn(page);
  await expect(page.getByText('You must accept our terms of use to continue')).toBeVisible();
  await page.getByRole('checkbox', { name: 'I agree to the terms' }).click();
  await goOn(page);
  await passOnboarding(page);
  await expectSignedIn(page, 'Rae');

  // The last member in the backend's state is taken for the one just added. If there were none,
  // user would be undefined and the match below would fail.
  const { user } = Object.values((await backend.state()).members).at(-1) ?? {};
  expect(user).toMatchObject({ email: 'rae@gmial.com', birthday: '1990-04-30' });
});

test('who signs up may confirm the address later, and can’t get stuck on the way back', async ({
  open,
  page,
  backend,
}) => {
  await open();
  await beginSignUp(page, '2125550191', 'quinn@mail.example');
  await expect(page.getByLabel('First Name')).toHaveValue('Quinn');
  await goOn(page);

  // Everything is within reach of the Tab key before there is a password.
  const password = page.getByLabel('Password', { exact: true });
  await expect(password).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Space');
  await expect(page.getByRole('checkbox', { name: 'I agree to the terms' })).toBeChecked();
  await password.pressSequentially('supper77');
  await page.keyboard.press('Enter');
  // This types into whatever has the focus, so the repeated password lands in its field only if
  // Enter has moved the cursor there.
  await page.keyboard.type('supper77');

  // The delay of 1.5 seconds leaves time to press Back while the sign-up is under way. The wait
  // for the request is set up before Continue, or a quick request could be missed.
  await backend.fail({ path: '/api/v5/verifications/signup', delay: 1500 });
  const sent = page.waitForRequest('**/verifications/signup');
  await goOn(page);
  await sent;
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByLabel('First Name')).toBeVisible();
  // The answer arrives after the member has gone back to the names. The account exists by then, so
  // the flow has to go on from here instead of asking for everything again.
  await expect(page.getByText('When you have a moment, check your quinn@')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await passOnboarding(page);
  await expectSignedIn(page, 'Quinn');
});

test('the sign-up puts the cursor where it is needed, and keeps it in view', async ({
  open,
  page,
}) => {
  await open();
  await beginSignUp(page, '2125550191', 'quinn@mail.example');
  // Looks at the focus a single time, where toBeFocused would retry and let a late cursor pass.
  const hasCursorAtOnce = (label: string) =>
    page.getByLabel(label, { exact: true }).evaluate((field) => field.matches(':focus'));
  expect(await hasCursorAtOnce('First Name')).toBe(true);

  // What a keyboard leaves of a small phone.
  await page.setViewportSize({ width: 390, height: 280 });
  const birthday = page.getByLabel('Birthday');
  await birthday.focus();
  const top = async () => (await birthday.boundingBox())?.y ?? 0;
  // The input stands below its label, inside the field's frame.
  await expect.poll(async () => Math.abs((await top()) - 180)).toBeLessThan(10);

  await goOn(page);
  expect(await hasCursorAtOnce('Password')).toBe(true);
  const password = page.getByLabel('Password', { exact: true });
  await password.pressSequentially('supper77');
  await page.getByLabel('Confirm Password').pressSequentially('supper77');
  const next = page.getByRole('button', { name: 'Continue' });
  await expect(next).toBeEnabled();
  await emptyUnnoticed(password);
  // The button has to follow what the field really holds, even though no input event told of the
  // change.
  await expect(next).toBeDisabled();
});

test('the sign-up form forgets a member whose session has ended', async ({
  open,
  page,
  backend,
}) => {
  await open();
  await beginSignUp(page, '2125550190', 'rae@mail.example');
  await page.getByLabel('First Name').fill('Rae');
  await page.getByLabel('Last Name').fill('Lindqvist');
  await goOn(page);
  await page.getByLabel('Password', { exact: true }).pressSequentially('supper77');
  await page.getByLabel('Confirm Password').pressSequentially('supper77');
  await page.getByRole('checkbox', { name: 'I agree to the terms' }).click();
  await goOn(page);
  await passOnboarding(page);
  await expectSignedIn(page, 'Rae');

  // A heartbeat answered with 401 ends the session after the reload. Waiting until the address is
  // gone from localStorage keeps the second sign-up from starting on the old form.
  await backend.fail({ path: '/api/v5/current_user/heartbeat', status: 401 });
  await page.reload();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
    .not.toContain('rae@mail.example');
  await beginSignUp(page, '2125550191', 'quinn@mail.example');
  await expect(page.getByLabel('First Name')).toHaveValue('Quinn');
});

test('the promise can be read over its picture on a small phone', async ({ open, page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open();
  const promise = page.getByText('Get a bonus at');
  // With its letters transparent, the screenshot of the text shows only the ground behind it. The
  // idle network gives the picture time to load.
  await promise.evaluate((text) => text.style.setProperty('color', 'transparent'));
  await page.waitForLoadState('networkidle');
  const ground = (await promise.screenshot()).toString('base64');
  // The screenshot goes into the page as a data URL, because the browser can decode a PNG and hand
  // out its pixels through a canvas.
  const contrast = await page.evaluate(async (png) => {
    const picture = await createImageBitmap(await (await fetch(png)).blob());
    const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d');
    canvas?.drawImage(picture, 0, 0);
    const pixels = canvas?.getImageData(0, 0, picture.width, picture.height).data ?? [];
    // Turns a colour byte into linear light from 0 to 1: 255 gives 1. A missing byte counts as
    // black.
    const light = (at: number) => (((pixels[at] ?? 0) / 255 + 0.055) / 1.055) ** 2.4;
    let brightest = 0;
    // Steps by four, as a pixel is red, green, blue and alpha; the alpha is not used. The
    // brightest pixel is kept, being the worst ground for white letters.
    for (let at = 0; at < pixels.length; at += 4)
      brightest = Math.max(
        brightest,
        0.2126 * light(at) + 0.7152 * light(at + 1) + 0.0722 * light(at + 2),
      );
    // The contrast of white, whose luminance is 1, to that pixel. More than 7 means a luminance
    // below 0.1, as 1.05 / (0.1 + 0.05) is 7.
    return 1.05 / (brightest + 0.05);
  }, `data:image/png;base64,${ground}`);
  expect(contrast).toBeGreaterThan(7);
});

test('a sign-in that was left too long ago starts anew', async ({ open, page }) => {
  await open();
  await enterPhone(page, '2125550101');
  await expect(heading(page, 'Enter verification code')).toBeVisible();
  // Moves the clock 16 minutes ahead; the reload then makes the app judge the saved sign-in by the
  // new time.
  await page.clock.setSystemTime(Date.now() + 16 * 60_000);
  await page.reload();
  await expect(heading(page, 'Sign in or sign up')).toBeVisible();
});

test('the link in an e-mail signs a member in', async ({ open, page, backend }) => {
  // The first resend fails and the second gets through. Verifying fails until mend, so the member
  // can't be signed in while the button is still being tried.
  await backend.fail({ path: '/api/v5/verifications/email/resend', times: 1, status: 500 });
  await backend.fail({ path: '/api/v5/verifications/email/verify', status: 500 });
  await open();
  await enterPhone(page, '2125550116');
  await enterCode(page);
  await enterEmail(page, 'pia@savora.example');
  await expect(page.getByText('Check your pia@savora.example')).toBeVisible();
  const again = page.getByRole('button', { name: 'Resend' });
  await again.click();
  await expect(page.getByText('Server Error')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await again.click();
  await expect(page.getByText('We have sent you a new link.')).toBeVisible();
  // Nothing is pressed after this: the open page has to find out by itself that the address is
  // confirmed.
  await backend.mend();
  await expectSignedIn(page, 'Pia');
});

test('a text message in place of the code signs a member in', async ({ open, page }) => {
  await open();
  await enterPhone(page, '2125550115');
  // Set up before the tap that opens the message, since a request made earlier than the wait would
  // not be seen.
  const message = page.waitForRequest(/^sms:/);
  await page.getByText('Tap to text us instead').click();
  expect(decodeURIComponent((await message).url())).toBe(
    "sms:+12125550100?body='verify' my phone number.",
  );
  await expect(heading(page, 'Waiting for your text')).toBeVisible();
  await expectSignedIn(page, 'Omar');
});

test('a country is chosen by keys', async ({ open, page }) => {
  await open();
  const country = page.getByLabel('Country Selector').getByRole('menuitem');
  const list = page.getByLabel('Country selection menu');
  await country.press('Enter');
  await page.keyboard.press('Escape');
  await expect(list).toBeHidden();
  // Goes to whatever has the focus, so the list opens again only if Escape has given the focus
  // back to the selector.
  await page.keyboard.press('Enter');
  await list.getByLabel('Select AUS').press('Enter');
  await expect(country).toHaveAccessibleName('Select AUS');
  await expect(country).toBeFocused();
});

test('a link fills in the number of a member in New Zealand', async ({ open, page }) => {
  // %23 is an encoded "#", which keeps the Base64 number inside the link parameter instead of
  // starting a fragment of the page's own address.
  await open(`?link=savora://login/%23${btoa('+64215550110')}`);
  await expect(page.getByLabel('Select NZL')).toBeVisible();
  await expect(page.getByLabel('Mobile Phone Number')).toHaveValue('215550110');
  await goOn(page);
  await enterCode(page);
  await expectSignedIn(page, 'Jack');
});

test('the phone fills in the member’s own number, with its country', async ({ open, page }) => {
  await open();
  // Filled in one go, as autofill does. The +64 moves to the country selector and the spaces are
  // dropped, which leaves 215550110.
  await page.getByLabel('Mobile Phone Number').fill('+64 21 555 0110');
  await expect(page.getByLabel('Select NZL')).toBeVisible();
  await expect(page.getByLabel('Mobile Phone Number')).toHaveValue('215550110');
  await goOn(page);
  await expect(page.getByText('Code texted to +64215550110')).toBeVisible();
});

test('a number that is typed with a "+" goes to its own country', async ({ open, page }) => {
  await open();
  await page.getByLabel('Mobile Phone Number').tap();
  await page.keyboard.type('+64215550110', { delay: 50 });
  await expect(page.getByLabel('Select NZL')).toBeVisible();
  await expect(page.getByText('+64', { exact: true })).toBeVisible();
  await goOn(page);
  await expect(page.getByText('Code texted to +64215550110')).toBeVisible();
});

test('what is corrected while "Continue" is busy counts', async ({ open, page, backend }) => {
  const hold = (step: string) =>
    backend.fail({ path: `/api/v5/verifications/${step}`, delay: 1500, times: 1 });
  await hold('phone');
  await open();
  await enterPhone(page, '2125550113');
  // The tenth digit has already sent 2125550113, whose answer is held back. Replacing the last
  // digit makes it 2125550112, and the code has to go there. The first number needs no code at
  // all, so following its answer would sign in the wrong member.
  await page.getByLabel('Mobile Phone Number').press('End');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('2');
  await expect(page.getByText('Code texted to +12125550112')).toBeVisible();
  await enterCode(page);

  // The same for the address: lina is sent, and lena replaces it before the delayed answer is in.
  // The heading for an existing account shows that the later address was the one looked up.
  await hold('email');
  await page.getByLabel('Email').pressSequentially('lina@savora.example');
  await page.getByRole('button', { name: 'Continue' }).tap();
  await page.getByLabel('Email').tap();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type('lena@savora.example');
  await goOn(page);
  await expect(heading(page, 'Please sign in')).toBeVisible();
  await expect(page.getByLabel('Email').last()).toHaveValue('lena@savora.example');
});

test('a country that is chosen while "Continue" is busy counts', async ({ open, page }) => {
  const answers = await holdRequests(page, '**/verifications/phone');
  await open();
  await enterPhone(page, '2125550101');
  await page.getByLabel('Country Selector').getByRole('menuitem').tap();
  await page.getByLabel('Country selection menu').getByLabel('Select NZL').tap();
  await enterPhone(page, '2125550101');
  // Waits from before the release, so that it catches the request for the corrected number and not
  // the one that was held.
  const next = page.waitForRequest('**/verifications/phone');
  answers.release();
  expect((await next).postDataJSON()).toMatchObject({ phone_number: '+642125550101' });
});

test('a long number in New Zealand is sent whole, also when it begins with 0', async ({
  open,
  page,
  backend,
}) => {
  await open();
  await page.getByLabel('Country Selector').getByRole('menuitem').click();
  await page.getByLabel('Country selection menu').getByLabel('Select NZL').click();
  await enterPhone(page, '02112345678');
  // Eleven digits are typed. The leading 0 gives way to +64, and the list must hold exactly one
  // request, so nothing may be sent after the tenth digit, 0211234567.
  await expect
    .poll(() => backend.requests('/api/v5/verifications/phone'))
    .toMatchObject([{ body: { phone_number: '+642112345678' } }]);
});

test('the carrier confirms a phone without a code', async ({ open, page }) => {
  await open();
  await enterPhone(page, '2125550113');
  await expectSignedIn(page, 'Max');
});

const refusals = { 'Too Many Attempts': '2125550192', 'Unsupported Network': '2125550193' };
// Declares one test for each refusal, with the title of the message as its name and the number
// that brings it about.
for (const [title, digits] of Object.entries(refusals))
  test(`${title}: the member is told, and can try another number`, async ({ open, page }) => {
    await open();
    await enterPhone(page, digits);
    await expect(page.getByText(title)).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();
    await page.getByLabel('Mobile Phone Number').fill('2125550101');
    await expect(heading(page, 'Enter verification code')).toBeVisible();
  });

test('without a connection the member can try again', async ({ open, page, backend }) => {
  await backend.fail({ path: '/api/v5/verifications/phone', answer: 'cut off' });
  await open();
  await enterPhone(page, '2125550101');
  await expect(page.getByText('We could not connect to Savora servers')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await backend.mend();
  // The ten digits are still in the field and nothing is typed anew, so Continue has to send them
  // again.
  await goOn(page);
  await expect(heading(page, 'Enter verification code')).toBeVisible();

  // Nor does a code that couldn't be checked pass for a wrong one.
  await backend.fail({ path: '/api/v5/verifications/phone/verify', answer: 'cut off' });
  await enterCode(page);
  await expect(page.getByText('We could not connect to Savora servers')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await backend.mend();
  await page.waitForTimeout(1500);
  // enterCode insists on a focused field, and the focus was last on the message's button.
  await page.getByLabel('Code').click();
  await enterCode(page);
  await expectSignedIn(page, 'Ana');
});

test('an expired sign-in starts anew', async ({ open, page }) => {
  await open();
  await enterNewPhone(page, '2125550194');
  await enterCode(page);
  await expect(page.getByText('Session Expired')).toBeVisible();
  // Continue leads back to the first step, where a different number has to work as if nothing had
  // gone before.
  await goOn(page);
  await expect(heading(page, 'Sign in or sign up')).toBeVisible();
  await enterPhone(page, '2125550101');
  await enterCode(page);
  await expectSignedIn(page, 'Ana');
});

test('restaurants that are slow to come are waited for once', async ({ open, page, backend }) => {
  await backend.fail({ path: '/api/v6/app/locations', delay: 100_000 });
  // Installed before the app opens, so that its timers run on the controlled clock.
  await page.clock.install();
  await open();
  await enterPhone(page, '2125550101');
  const catalog = page.waitForRequest('**/api/v6/app/locations*');
  await enterCode(page);
  // The clock moves on only after the restaurants have been asked for. Sixteen seconds then pass
  // at once, and the tab bar has to show although the answer, delayed by 100 seconds, is still
  // out.
  await catalog;
  await page.clock.runFor(16_000);
  await expect(tabBar(page)).toBeVisible({ timeout: 8000 });
});

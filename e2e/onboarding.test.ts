import type { Page, Route } from '@playwright/test';
import { CODE } from '../backend/routes/verifications';
import { expectAccessible } from './accessibility';
import { expect, test } from './app';
import { exactButton as button } from './buttons';
import { tabBar } from './home';
import { passCarousel } from './onboarding';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

// Else the app asks for both as soon as it opens.
test.use({ geolocation: DOWNTOWN });

const CASH_GIFT = 'GIFTFOR-YOU1-0008002';
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const codeField = (page: Page) => page.getByTestId('GiftCode');

async function signIn(page: Page) {
  await page.getByLabel('Mobile Phone Number').pressSequentially('2125550102');
  await expect(page.getByLabel('Code')).toBeFocused();
  await page.keyboard.type(CODE);
}

test('a new member in the US claims a gift, and is shown it', async ({ open, page, backend }) => {
  await backend.change({ members: { ben: { offers: [] } } });
  await open();
  await signIn(page);
  await passCarousel(page);
  await expect(button(page, 'Skip')).toBeVisible();
  await codeField(page).fill(` ${CASH_GIFT} `);
  const claims: Route[] = [];
  await page.route('**/universal_claim', (claim) => claims.push(claim));
  await button(page, 'Claim').click();
  await expect(button(page, 'Claim')).toHaveAttribute('aria-busy', 'true');
  await expect.poll(() => claims.length).toBe(1);
  // "Back" in the middle of the claim must not end the onboarding.
  await page.keyboard.press('Escape');
  await claims[0]?.continue();

  await expect(heading(page, 'YOUR BALANCE')).toBeVisible();
  const balance = Number((await backend.state()).members.ben?.wallet.cash_balance);
  await expect(page.getByText(`$${balance.toFixed(2)}`)).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);
  await button(page, 'Enter another code').click();
  await expect(codeField(page)).toHaveValue('');
  await button(page, 'Skip').click();
  await button(page, 'Continue').click();
  await expect(tabBar(page)).toBeVisible();
  expect(await backend.requests('/api/*claim*')).toHaveLength(1);
});

test('an offer’s code is claimed by the return key', async ({ open, page, backend }) => {
  await backend.change({ members: { ben: { offers: [] } } });
  await open();
  await signIn(page);
  await passCarousel(page);
  await codeField(page).fill('DINNER15');
  await codeField(page).press('Enter');
  await expect(page.getByText('Offer Successfully Claimed!').first()).toBeVisible();
  await expect(page.getByText('$15 OFF')).toBeVisible();
  await expect(button(page, 'Enter another code')).toBeHidden();
});

test('the code of a link outlasts the sign-in and a lost connection', async ({
  open,
  page,
  backend,
}) => {
  // Only a refusal would take the code from a member who holds an offer.
  const [welcome] = (await backend.state()).members.ben?.offers ?? [];
  await backend.change({
    members: { ben: { offers: [{ ...welcome, type: 'monthly_membership' }] } },
  });
  await backend.fail({ path: '/api/v5/claim_gift', answer: 'cut off' });
  await open(`?link=savora://redeem/${CASH_GIFT}`);
  await signIn(page);
  await passCarousel(page);
  await expect(codeField(page)).toHaveValue(CASH_GIFT);
  await button(page, 'Claim').click();
  await expect(page.getByPlaceholder('Gift code', { exact: true })).toHaveValue(CASH_GIFT);
});

test('a new member in New Zealand reads three pages', async ({ open, page, backend }) => {
  await backend.change({ members: { ben: { user: { location: { country: 'NZL' } } } } });
  await open();
  await signIn(page);
  const next = button(page, 'Next');
  await expect(heading(page, 'Welcome, Ben')).toBeVisible();
  await next.click();
  await expect(heading(page, 'How it works')).toBeInViewport({ ratio: 1 });
  await pressUntil((limit) => next.click(limit), heading(page, 'Venders get reimbursed'));
  await pressUntil((limit) => next.click(limit), tabBar(page));
});

/*
 * Drives the scan-to-pay screen as a member, while the test plays the store's register by moving
 * the scan's state in the backend. showCode brings the phone to a visible QR code and returns the
 * guid of its scan, which moveScan then takes to open, settle or fail that scan. scansOf reads the
 * scans of ana alone, so the tests sign in as that member before they ask for a code.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from './accessibility';
import { type BackendControl, expect, test } from './app';
import { tap } from './finger';
import { followPayLink } from './payLink';

const NOODLE_REPUBLIC = 10007;

const code = (page: Page) => page.getByRole('img', { name: 'Your QR code' });
const registerAlert = (page: Page) => page.getByText("Finish checkout on the store's register");

const scansOf = async (backend: BackendControl) => (await backend.state()).members.ana?.scans ?? [];
/**
 * Takes the first scan as the newest, and gives an empty text while there is none.
 */
const newestCode = async (backend: BackendControl) => (await scansOf(backend))[0]?.guid ?? '';

/** Chooses the card alone, and gives what the code on the phone says. */
async function showCode(page: Page, backend: BackendControl) {
  await followPayLink(page, `l=${NOODLE_REPUBLIC}`);
  await expect(page.getByText('Add a payment method below')).toBeVisible();
  await page.getByRole('combobox', { name: 'Payment method' }).click();
  await page.getByText('4242').click();
  await page.getByRole('radio', { name: 'Charge full bill to card' }).click();
  // The guid is read only once the code is on the screen; read sooner, the scan might not exist
  // yet and the result would be empty.
  await expect(code(page)).toBeVisible();
  return newestCode(backend);
}

test('the register scans the member’s code and finishes the payment', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const guid = await showCode(page, backend);
  await expectAccessible(page);

  await backend.moveScan(guid, { status: 'open' });
  await expect(registerAlert(page)).toBeVisible();
  await backend.moveScan(guid, { status: 'settled', tip: 500 });
  await expect(page.getByText('Thank you for paying with Savora.')).toBeVisible();
  await expect(registerAlert(page)).toBeHidden();
  await expect(page.getByTestId('PaymentModal')).toBeHidden();
  // One POST over the whole run: the changes of status didn't make the page ask for a second code.
  const calls = await backend.requests('/api/v5/pos/scan_to_pay');
  expect(calls.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('a bill that the register voids, or fails at, leaves a way on', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const guid = await showCode(page, backend);
  await backend.moveScan(guid, { status: 'open' });
  await expect(registerAlert(page)).toBeVisible();
  // Puts the same scan back to 'created' with its guid kept, and the alert has to go with the open
  // status.
  const [scan] = await scansOf(backend);
  await backend.change({ members: { ana: { scans: [{ ...scan, status: 'created' }] } } });
  await expect(registerAlert(page)).toBeHidden();

  await backend.moveScan(guid, { error: 'The register is offline.' });
  await tap(page.getByRole('button', { name: 'Try Again' }));
  // Try Again has to bring a new scan. Without this wait the next moveScan could be given the guid
  // of the failed one.
  await expect.poll(() => newestCode(backend)).not.toBe(guid);
  await expect(code(page)).toBeVisible();

  await backend.moveScan(await newestCode(backend), { error: 'The register is still offline.' });
  await page.getByRole('button', { name: 'Enter Check Number' }).click();
  await expect(page.getByRole('textbox', { name: 'Check Number' })).toBeVisible();
});

test('after a declined card the list of cards is in view', async ({ openAs, page, backend }) => {
  await backend.change({
    members: { ana: { ledger: { cardRefusals: { 1010: 'cc_card_declined' } } } },
  });
  await openAs('ana');
  const guid = await showCode(page, backend);
  // As who holds the code up to the register.
  await code(page).scrollIntoViewIfNeeded();
  await backend.moveScan(guid, { status: 'settled' });
  await page.getByRole('button', { name: 'Change Payment Method' }).click();
  // A ratio of 1 asks for the whole button to be in view, not just an edge of it.
  await expect(page.getByRole('button', { name: 'Add new card' })).toBeInViewport({ ratio: 1 });
});

test('without a connection the register’s alert can be left, and the payment still arrives', async ({
  openAs,
  page,
  backend,
}) => {
  await openAs('ana');
  const guid = await showCode(page, backend);
  await backend.moveScan(guid, { status: 'open' });
  await expect(registerAlert(page)).toBeVisible();

  // Cuts off only the browser. The scan is settled in the backend meanwhile, so the page has to
  // learn of it once it is online again.
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Dismiss', exact: true }).click({ timeout: 20_000 });
  await expect(registerAlert(page)).toBeHidden();
  await backend.moveScan(guid, { status: 'settled', tip: 500 });
  await page.context().setOffline(false);
  await expect(page.getByText('Thank you for paying with Savora.')).toBeVisible();
});

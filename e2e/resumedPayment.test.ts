import type { Page } from '@playwright/test';
import { type BackendControl, expect, test } from './app';
import { dialogButton as button } from './buttons';
import { tabBar } from './home';
import { followPayLink } from './payLink';
import { DOWNTOWN } from './positions';
import { pressUntil } from './pressUntil';

test.use({ geolocation: DOWNTOWN });

const PAYMENTS = '/api/v6/app/redemptions';

const waiting = (page: Page) => page.getByRole('dialog', { name: 'Paying your bill' });
const eva = async (backend: BackendControl) => (await backend.state()).members.eva;

/** The payment's end is heard of only by the app that starts after it. */
async function payAndRestart(page: Page, backend: BackendControl, restart: () => Promise<void>) {
  await backend.fail({ path: `${PAYMENTS}/*`, answer: 'cut off' });
  const pay = button(page, 'Pay $59.18');
  await pressUntil((limit) => button(page, /^(Continue|Review transaction)/).click(limit), pay);
  await pay.click();
  await expect.poll(() => backend.requests(`${PAYMENTS}/*`)).not.toEqual([]);
  await restart();
  await expect(waiting(page)).toBeVisible();
  await backend.mend();
}

for (const [name, flag] of Object.entries({ legacy: false, new: 'treatment' }))
  test.describe(`in the ${name} flow`, () => {
    test.beforeEach(async ({ backend }) => {
      const flags = { enable_new_checkout_flow: flag };
      await backend.change({ members: { eva: { flags, offers: [], tabs: [] } } });
    });

    test('a payment goes on after a restart', async ({ openAs, open, page, backend }) => {
      await openAs('eva');
      await followPayLink(page);
      await payAndRestart(page, backend, open);
      await expect(page.getByText('Payment Successful')).toBeVisible();
      await expect(waiting(page)).toBeHidden();
      expect(await backend.requests(PAYMENTS)).toHaveLength(1);
      expect((await eva(backend))?.ledger.charges).toMatchObject([{ cents: 5918 }]);
    });

    test('a payment that fails after a restart is told once', async ({
      openAs,
      open,
      page,
      backend,
    }) => {
      const ledger = { cardRefusals: { 1050: 'cc_declined' } };
      await backend.change({ members: { eva: { ledger } } });
      await openAs('eva');
      await followPayLink(page);
      await payAndRestart(page, backend, open);
      const error = page.getByRole('dialog', { name: 'Card declined' });
      await expect(error).toBeVisible();
      await error.getByRole('button').last().click();
      if (name === 'new') await expect(page.getByRole('dialog')).toContainText('Tip$9.18');

      const asked = () => backend.requests(`${PAYMENTS}/*`);
      const { length } = await asked();
      await open();
      await expect(tabBar(page)).toBeVisible();
      expect(await asked()).toHaveLength(length);
      expect((await eva(backend))?.ledger.charges).toEqual([]);
    });
  });

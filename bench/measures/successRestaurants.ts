import { controlOf } from '../../backend/controlClient';
import { openPhone, type Phone, startApp, timeDuring } from '../browser';
import { compare, type Measure } from '../measure';

const BILL_LINK = 'savora://pay?location=LUCIA&ticket=417';

const ana = {
  flags: { enable_pay_success_variant: 'next_spot' },
  wallet: { cash_balance: 0, accounts: [] },
};

/**
 * Half a bill is paid, so that the variant waits behind the confirmation until the payment's own work
 * is over. The longest task after that finds the restaurants and draws their cards.
 */
async function timeSuggestions(phone: Phone) {
  const backend = controlOf(phone.url);
  await backend.reset();
  await backend.change({ members: { ana } });
  const { page } = await startApp(phone, 'PAY');
  await page.evaluate((link) => postMessage({ link }), BILL_LINK);
  const press = (name: string | RegExp) =>
    page.getByRole('dialog').getByRole('button', { name }).click();
  await press('Split Bill');
  await press('Pay 50% of the bill');
  await press('Review transaction');
  await page.getByRole('radio', { name: 'Maximize 5% Back' }).click();
  await press(/^Pay \$/);
  await page.getByText('Total Settled').waitFor();

  const { longestHold } = await timeDuring(page, async () => {
    await press("I've Shown My Server");
    await page.getByTestId('galleryCard').first().waitFor();
  });
  await page.close();
  return longestHold;
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await openPhone({ ...size, member: 'ana' });
  const small = await openPhone({ locations: 40, brands: 30, member: 'ana' });
  return [
    await compare({
      what: 'the success screen’s nearby restaurants',
      against: 'the same with 40 locations',
      atMost: 1.3,
      rounds,
      subject: () => timeSuggestions(large),
      yardstick: () => timeSuggestions(small),
    }),
  ];
};

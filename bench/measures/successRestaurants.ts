import { controlOf } from '../../backend/controlClient';
import { openPhone, settle, startApp, timeDuring } from '../browser';
import { compare, type Measure, type Scale } from '../measure';

const BILL_LINK = 'savora://pay?location=LUCIA&ticket=417';

// Her balance pays the bill: nothing is earned, so no confetti flies into the measure.
const ana = { flags: { enable_pay_success_variant: 'next_spot' }, wallet: { cash_balance: 500 } };

/** Opens the app, and gives what times one payment's suggestions in it. */
async function payingMember(size: Scale['size']) {
  const phone = await openPhone({ ...size, member: 'ana' });
  const backend = controlOf(phone.url);
  await backend.change({ members: { ana } });
  const { page } = await startApp(phone, 'PAY');
  const button = (name: string | RegExp) => page.getByRole('dialog').getByRole('button', { name });
  // A page that has just come takes a press for the second of a double tap.
  async function press(name: string | RegExp) {
    await button(name).waitFor();
    await settle(page);
    await button(name).click();
  }

  // A part of the bill is paid, so the variant waits behind the confirmation until the payment's own
  // work is over. The longest task after that finds the restaurants and draws their cards.
  return async () => {
    await page.evaluate((link) => postMessage({ link }), BILL_LINK);
    await press('Split Bill');
    await press('Pay 25% of the bill');
    await press('Review transaction');
    await press(/^Pay \$/);
    const confirmation = button("I've Shown My Server");
    await confirmation.waitFor();

    const { longestHold } = await timeDuring(page, async () => {
      await confirmation.click();
      await page.getByTestId('galleryCard').first().waitFor();
    });
    await press('Close modal');
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await backend.change({ bills: { 1000101: null } });
    return longestHold;
  };
}

export const measure: Measure = async ({ size, rounds }) => [
  await compare({
    what: 'the success screen’s nearby restaurants',
    against: 'the same with 40 locations',
    atMost: 1.3,
    rounds,
    subject: await payingMember(size),
    yardstick: await payingMember({ locations: 40, brands: 30 }),
  }),
];

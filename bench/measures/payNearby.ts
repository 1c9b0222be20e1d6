import { openPhone, type Phone, startApp, timeDuring } from '../browser';
import { compare, type Measure } from '../measure';

/** The first press after a start, when nothing has been worked out for the list yet. */
async function pressPay(phone: Phone) {
  const { page } = await startApp(phone, 'PAY');
  const { processorTime } = await timeDuring(page, async () => {
    await page.getByText('PAY', { exact: true }).click();
    await page.getByTestId('PaymentModal').getByTestId('BrandButton').first().waitFor();
  });
  await page.close();
  return processorTime;
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await openPhone({ ...size, member: 'lena' });
  const small = await openPhone({
    locations: 40,
    brands: 30,
    member: 'lena',
  });
  return [
    await compare({
      what: 'from "PAY" to the list of nearby restaurants',
      against: 'the same with 40 restaurants',
      atMost: 1.3,
      rounds,
      subject: () => pressPay(large),
      yardstick: () => pressPay(small),
    }),
  ];
};

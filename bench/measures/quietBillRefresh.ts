import { countDuring, openPhone, settle, startApp } from '../browser';
import { COUNTED_ROUNDS, type Measure, repeat } from '../measure';

const REFRESH_INTERVAL = 10_000;

export const measure: Measure = async ({ size }) => {
  const phone = await openPhone({ ...size, member: 'lena', hasClock: true });
  const { page } = await startApp(phone, 'PAY');
  await page.evaluate(() => postMessage({ link: 'savora://pay?location=LUCIA&ticket=419' }));
  const review = page.getByRole('button', { name: 'Review transaction' });
  await review.waitFor();
  await settle(page);
  await review.click();
  await page.getByText('Bill total').waitFor();

  const refresh = () =>
    Promise.all([
      page.waitForResponse(/ticket_queries|tickets\/query/),
      page.clock.fastForward(REFRESH_INTERVAL),
    ]);
  const passes = await repeat(COUNTED_ROUNDS, () => countDuring(page, refresh));
  return [
    {
      what: 'redraws by a refresh of the bill that brings nothing new',
      unit: 'count',
      values: passes.map(({ redraws }) => redraws),
      atMost: 0,
    },
  ];
};

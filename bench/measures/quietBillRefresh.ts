import { countDuring, openPhone, startApp } from '../browser';
import { COUNTED_ROUNDS, type Measure, repeat } from '../measure';
import { reviewBill } from '../reviewBill';

const REFRESH_INTERVAL = 10_000;

export const measure: Measure = async ({ size }) => {
  const phone = await openPhone({ ...size, member: 'lena', hasClock: true });
  const { page } = await startApp(phone, 'PAY');
  await reviewBill(page);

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

import { INTERVAL } from '@/domain/heartbeat';
import { countDuring, openPhone, startApp } from '../browser';
import { COUNTED_ROUNDS, type Measure, repeat } from '../measure';

export const measure: Measure = async ({ size }) => {
  const phone = await openPhone({ ...size, member: 'lena', isStill: true, hasClock: true });
  const { page } = await startApp(phone, 'PAY');
  const beat = () =>
    Promise.all([
      page.waitForResponse((response) => response.url().includes('/heartbeat')),
      page.clock.fastForward(INTERVAL),
    ]);
  const passes = await repeat(COUNTED_ROUNDS, () => countDuring(page, beat));
  return (['writes', 'redraws'] as const).map((count) => ({
    what: `${count} by a heartbeat that brings nothing new`,
    unit: 'count',
    values: passes.map((pass) => pass[count]),
    atMost: 0,
  }));
};

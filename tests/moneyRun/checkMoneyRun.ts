import { isDeepStrictEqual } from 'node:util';
import { afterAll, expect, test, vi } from 'vitest';
import { billRoad } from './billRoad';
import { cashRoad } from './cashRoad';
import { giftRoad } from './giftRoad';
import { moneyRun, type Story } from './moneyRun';
import { orderRoad } from './orderRoad';
import { planRoad } from './planRoad';

vi.mock('@/shell/sharing', () => ({ share: async () => true }));

const PAYMENTS = Number(process.env.PAYMENTS ?? 1000);
const SEED = process.env.SEED ?? 'dinner';

/** They don't depend on each other, so each quarter of the payments has a file, and a processor, of its own. */
const FILES = 4;

/** What must never be. */
const faults: Record<string, (story: Story) => boolean> = {
  'charged twice': ({ booked, wasBookedTooLate }) => booked.length > 1 && !wasBookedTooLate,
  'not paid in the end': ({ booked }) => booked.length === 0,
  'charged what the member never saw': ({ booked: [first], seen }) =>
    first !== undefined && !seen.some((cost) => isDeepStrictEqual(cost, first.cost)),
  'a success without a booking of its own': ({ told, booked }) =>
    told.some((id) => !booked.some((booking) => booking.id === id)),
  'one success shown twice': ({ told }) => told.length > 1,
  'paid on an open page, and never told': ({ told, restarts, wasBookedTooLate }) =>
    told.length === 0 && restarts === 0 && !wasBookedTooLate,
  'told that somebody else paid': ({ deniedCharge, wasBookedTooLate }) =>
    deniedCharge && !wasBookedTooLate,
};

/** Makes one file's share of the payments. */
export function checkMoneyRun(file: number) {
  const count = Math.ceil(PAYMENTS / FILES);
  afterAll(() => void vi.useRealTimers());

  test(`money moves once in ${count} payments on a bad network`, { timeout: 600_000 }, async () => {
    const roads = [billRoad, orderRoad, cashRoad, planRoad, giftRoad];
    const stories = await moneyRun(`${SEED} ${file}`, count, roads);
    const share = (fits: (story: Story) => boolean) => stories.filter(fits).length / count;

    for (const [fault, shows] of Object.entries(faults))
      expect.soft(stories.filter(shows).slice(0, 3), fault).toEqual([]);
    // A run that went too well would prove nothing.
    expect(share(({ seen }) => seen.length > 1)).toBeGreaterThan(0.25);
    expect(share(({ restarts }) => restarts > 0)).toBeGreaterThan(0.05);
  });
}

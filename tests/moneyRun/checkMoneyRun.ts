import { afterAll, expect, test, vi } from 'vitest';
import { billRoad } from './billRoad';
import { cashRoad } from './cashRoad';
import { faults } from './faults';
import { giftRoad } from './giftRoad';
import { moneyRun, type Story } from './moneyRun';
import { orderRoad } from './orderRoad';
import { partRoad } from './partRoad';
import { planRoad } from './planRoad';

vi.mock('@/shell/sharing', () => ({ share: async () => true }));

const PAYMENTS = Number(process.env.PAYMENTS ?? 1000);
const SEED = process.env.SEED ?? 'dinner';

/** They don't depend on each other, so each quarter of the payments has a file, and a processor, of its own. */
const FILES = 4;

/** Makes one file's share of the payments. */
export function checkMoneyRun(file: number) {
  const count = Math.ceil(PAYMENTS / FILES);
  afterAll(() => void vi.useRealTimers());

  test(`money moves once in ${count} payments on a bad network`, {
    timeout: 2500 * count,
  }, async () => {
    const roads = [billRoad, partRoad, orderRoad, cashRoad, planRoad, giftRoad];
    const stories = await moneyRun(`${SEED} ${file}`, count, roads);
    const share = (fits: (story: Story) => boolean) => stories.filter(fits).length / count;

    for (const [fault, shows] of Object.entries(faults))
      expect.soft(stories.filter(shows).slice(0, 3), fault).toEqual([]);
    // A run that went too well would prove nothing.
    expect(share(({ seen }) => seen.length > 1)).toBeGreaterThan(0.25);
    expect(share(({ restarts }) => restarts > 0)).toBeGreaterThan(0.05);
  });
}

import { expect, test } from 'vitest';
import type {
  ActiveSubscriptionLevel,
  CreditOption,
  SubscriptionLevel,
} from '@/store/records/cash';
import { levelsOnOffer, optionsOnOffer } from './cashOffers';

test.each([
  ['no rate: all', 0, [10, 15], [10, 15]],
  ['five points above the rate', 0.1, [10, 15, 20], [15, 20]],
  ['exactly five, where binary numbers say more', 0.07, [10, 12], [12]],
  ['none is worth it: all', 0.2, [10, 15], [10, 15]],
])('%s', (_, creditBackPercentage, bonuses, offered) => {
  const options = bonuses.map((bonus) => ({ bonus }) as CreditOption);
  const plan = { creditBackPercentage } as ActiveSubscriptionLevel;
  expect(optionsOnOffer(options, plan).map(({ bonus }) => bonus)).toEqual(offered);
});

test.each([
  ['a checkout’s level is not listed, and the first of equals is promoted', 1, [1, 2], 1],
  ['unless it is the member’s own', 3, [1, 2, 3], 3],
])('%s', (_, ownId, listed, promoted) => {
  const all = [
    { id: 1, type: 'standard_membership', freeMonthCount: 1 },
    { id: 2, type: 'standard_membership', freeMonthCount: 1 },
    { id: 3, type: 'checkout_upsell', freeMonthCount: 2 },
  ] as SubscriptionLevel[];
  const offer = levelsOnOffer(all, { id: ownId } as ActiveSubscriptionLevel);
  expect(offer.levels.map(({ id }) => id)).toEqual(listed);
  expect(offer.promotedSubscriptionLevel?.id).toBe(promoted);
});

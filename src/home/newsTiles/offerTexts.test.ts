import { expect, test } from 'vitest';
import type { Offer } from '@/store/records/wallet';
import { singleRewardTexts } from './offerTexts';

const monthly = { type: 'monthly_membership', expiresAt: '2030-01-01' };

test.each<[string, Partial<Offer>, { isPaid: boolean } | undefined, object]>([
  [
    'a least spend',
    { minimumSpend: 40 },
    undefined,
    {
      title: 'USE YOUR AVAILABLE OFFER',
      description: 'Enjoy $10 off your next $40+ meal',
      note: undefined,
    },
  ],
  [
    'cents, and no least spend',
    { amount: 7.5, minimumSpend: 0 },
    undefined,
    { description: 'Enjoy $7.50 off your next meal' },
  ],
  [
    'a range of days',
    { redeemableDaysShort: 'Mon-Thu' },
    undefined,
    { days: 'Redeemable Mon-Thu' },
  ],
  [
    'one day',
    { redeemableDaysShort: 'Mon', redeemableDaysAndHoursLabel: 'Mon' },
    undefined,
    { days: 'Redeemable Mondays' },
  ],
  ['an expiry that can’t be read', { expiresAt: 'one day' }, undefined, { note: 'Expires soon' }],
  [
    'the benefit of a free plan',
    monthly,
    { isPaid: false },
    { title: 'FREE MONTHLY SAVORA BENEFIT', note: 'Use once per month, on us!' },
  ],
  ['the benefit without a plan', monthly, undefined, { title: 'USE YOUR MONTHLY BENEFIT' }],
])('%s', (_, offer, plan, texts) => {
  expect(singleRewardTexts({ type: 'general', amount: 10, ...offer } as Offer, plan)).toMatchObject(
    texts,
  );
});

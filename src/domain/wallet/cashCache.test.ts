import { afterEach, expect, test, vi } from 'vitest';
import { getCashCache, getCashCreditOptions, type SubscriptionLevelRecord } from './cashCache';

const offer = (gco_id: number, display: boolean) => ({
  gco_id,
  display,
  pay_amount: '100.00',
  get_amount: 120,
  bonus_amount: '20.00',
  bonus_percent: 20,
  strike_through_get: '0.0',
});

const level = {
  id: 1,
  terms: 'One\nTwo',
  subscription_type: 'standard_membership',
  billing_interval_singular: 'month',
  amount_to_charge: '9.99',
  credit_back_percent: '0.14',
} as SubscriptionLevelRecord;

const serve = (levels?: SubscriptionLevelRecord[]) =>
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.includes('offers'))
      return new Response(JSON.stringify({ offers: [offer(1, true), offer(2, false)] }));
    return new Response(JSON.stringify({ subscription_levels: levels }));
  });

afterEach(() => vi.unstubAllGlobals());

test('levels on sale, without the free one', async () => {
  serve([{ ...level, id: 2, subscription_type: 'freemium' }, level]);
  const { subscriptionLevels } = await getCashCache();
  expect(subscriptionLevels).toHaveLength(1);
  expect(subscriptionLevels?.[0]).toMatchObject({
    ...{ id: 1, terms: 'One\n\nTwo', amountToCharge: 9.99, amountToChargeLabel: '$9.99 / month' },
    ...{ creditBackPercentage: 0.14, creditBackPercentLabel: 14 },
  });
});

test('unreadable levels leave the credit options whole', async () => {
  serve();
  const cash = await getCashCache();
  expect(cash).not.toHaveProperty('subscriptionLevels');
  expect(cash.creditOptions).toEqual([
    {
      id: 1,
      payAmount: 100,
      creditAmount: 120,
      bonusAmount: 20,
      bonus: 20,
      previousCreditAmount: null,
    },
  ]);
});

test('options named by id come whether or not they are on display', async () => {
  serve();
  expect(await getCashCreditOptions({ ids: [2] })).toMatchObject([{ id: 2 }]);
});

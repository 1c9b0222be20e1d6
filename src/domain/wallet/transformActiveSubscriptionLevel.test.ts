import { expect, test } from 'vitest';
import { transformActiveSubscriptionLevel } from './transformActiveSubscriptionLevel';
import type { SubscriptionRecord } from './walletRecords';

const record: SubscriptionRecord = {
  subscription_level_id: 3,
  display_name: 'Savora Pass',
  subscription_type: 'standard_membership',
  status: 'active',
  expired: false,
  credit_back_percent: '0.07',
  auto_renew_enabled: true,
  amount_to_charge: '9.99',
  billing_interval_singular: 'month',
  next_bill_datetime_utc: '2025-01-05T12:00:00Z',
  current_period_start: 1733400000,
};

test.each<[string, Partial<SubscriptionRecord>, object]>([
  ['7 percent', {}, { earningLabel: 'Earn 7% Back', creditBackPercentLabel: 7 }],
  [
    'half a percent',
    { credit_back_percent: 0.125, subscription_type: 'freemium' },
    { earningLabel: 'Earn up to 12.5% Back', creditBackPercentLabel: 13 },
  ],
  ['a price', {}, { amountToCharge: 9.99, amountToChargeLabel: '$9.99 / month' }],
  [
    'a plan that renews',
    {},
    {
      isValid: true,
      isCancelled: false,
      billingSchedule: {
        label: 'Renews January 5th, 2025',
        subscribedSince: '2024-12-05T12:00:00.000Z',
      },
    },
  ],
  [
    'a cancelled plan that still runs',
    { status: 'canceling', auto_renew_enabled: false },
    {
      isValid: true,
      isCancelled: true,
      billingSchedule: { label: 'Expires January 5th, 2025' },
    },
  ],
  [
    'an expired plan',
    { status: 'canceled', expired: true },
    { isValid: false, billingSchedule: { label: 'Expired January 5th, 2025' } },
  ],
  [
    'a plan of which nobody says whether it has expired',
    { expired: null },
    { isExpired: undefined },
  ],
  [
    'a refused card',
    { status: 'payment_failed' },
    { billingSchedule: { billingError: 'Unable to charge credit card, select new card' } },
  ],
  [
    'a free plan without dates and price',
    {
      subscription_type: 'freemium',
      amount_to_charge: null,
      next_bill_datetime_utc: null,
      current_period_start: null,
    },
    {
      variableRateExcempt: false,
      amountToChargeLabel: '',
      billingSchedule: { label: '', subscribedSince: undefined },
    },
  ],
])('%s', (_, fields, expected) => {
  expect(transformActiveSubscriptionLevel({ ...record, ...fields })).toMatchObject(expected);
});

import { expect, test } from 'vitest';
import { samplePlan } from '../samplePlan';
import {
  billingLineOf,
  buttonLabelOf,
  isRunningOut,
  pillStatusOf,
  pillTexts,
  renewalLabelOf,
} from './planTexts';

const DAY = 'January 5th, 2025';
const onTrial = { trial_expires_at: '2999-01-01T00:00:00Z' };

test.each([
  ['renews', samplePlan(), `Active | Renews ${DAY}`, `$9.99 / month • Renews ${DAY}`, false],
  [
    'could not be charged',
    samplePlan({ status: 'payment_failed' }),
    'Cancelled | Update Billing Info',
    'Update Billing Info',
    false,
  ],
  [
    'is cancelled',
    samplePlan({ status: 'canceling', auto_renew_enabled: false }),
    `Cancelled | Active until ${DAY}`,
    `Membership expiring ${DAY}`,
    true,
  ],
  ['has expired', samplePlan({ expired: true }), 'Expired | ', `Membership expired ${DAY}`, true],
  [
    'is on trial with a card',
    samplePlan(onTrial),
    `Active | Trial expires ${DAY}`,
    `$9.99 / month • Renews ${DAY}`,
    false,
  ],
  [
    'is on trial without one',
    samplePlan({ ...onTrial, stripe_source_id: null }),
    `Active | Trial expires ${DAY}`,
    `Trial expiring ${DAY}`,
    true,
  ],
  [
    'doesn’t renew',
    samplePlan({ auto_renew_enabled: false }),
    `Active | Expires ${DAY}`,
    `Trial expiring ${DAY}`,
    true,
  ],
  [
    'has no next date',
    samplePlan({ next_bill_datetime_utc: null }),
    'Active | ',
    '$9.99 / month',
    false,
  ],
  ['isn’t there', undefined, 'Expired | ', '', true],
])('a plan that %s', (_, plan, pill, billingLine, warns) => {
  const { word, detail } = pillTexts(pillStatusOf(plan), renewalLabelOf(plan));
  expect([`${word} | ${detail}`, billingLineOf(plan), isRunningOut(plan)]).toEqual([
    pill,
    billingLine,
    warns,
  ]);
});

const JOIN = 'Join Savora Pass';

test.each([
  ['could not be charged', samplePlan({ status: 'payment_failed' }), 'Manage membership'],
  ['is cancelled and still runs', samplePlan({ status: 'canceling' }), undefined],
  ['has expired', samplePlan({ expired: true }), JOIN],
  ['shows as expired for its status alone', samplePlan({ status: 'canceled' }), JOIN],
  ['isn’t there', undefined, undefined],
])('the button below a plan that %s', (_, plan, label) => {
  expect(buttonLabelOf(plan)).toBe(label);
});

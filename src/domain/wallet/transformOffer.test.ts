import { afterEach, expect, test } from 'vitest';
import { Target } from '@/store/target';
import { transformOffer, transformUnclaimedOffer } from './transformOffer';
import type { OfferRecord } from './walletRecords';

const record: OfferRecord = {
  id: 1,
  name: 'Welcome',
  code: 'WELCOME',
  type: 'onboarding',
  details: '',
  claimable: true,
  amount: '10.00',
};

afterEach(() => Target.reloadTarget());

const limited = {
  has_limited_hours: true,
  redeemable_days: 'Monday',
  redeemable_days_short: 'Mon',
};

test.each<[string, Partial<OfferRecord>, object]>([
  ['an amount as text', {}, { amount: 10, originalAmount: 10, amountLabel: '$10 off' }],
  [
    'a minimum spend',
    { amount: 7.5, minimum_spend_amount: '1025.00' },
    { minimumSpend: 1025, amountLabel: '$7.50 off $1,025+' },
  ],
  ['a minimum spend of nothing', { minimum_spend_amount: '0.0' }, { amountLabel: '$10 off' }],
  [
    'a claim that is used up',
    { claim_details: { balance: '0.0', offer_claim_id: 5, status: 'active' } },
    { amount: 0, originalAmount: 10, claimId: 5, status: 'active' },
  ],
  [
    'a pass offer',
    { brand_slugs: ['pass', 'nonna'] },
    { brandSlugs: ['nonna'], isPassOffer: true },
  ],
  ['no brands', {}, { brandSlugs: undefined, isPassOffer: false }],
  [
    'kinds of order left open',
    {},
    { validForDineIn: false, validForTakeout: false, validForDelivery: false },
  ],
  [
    'every kind of order',
    { restrict_by_order_type: false },
    { validForDineIn: true, validForTakeout: true, validForDelivery: true },
  ],
  [
    'one kind of order',
    { restrict_by_order_type: true, restrict_to_takeout: true },
    { validForDineIn: false, validForTakeout: true, validForDelivery: false },
  ],
  [
    'limited hours',
    { ...limited, redeemable_days_and_hours: 'Mon & Tue 2pm - 5pm' },
    {
      redeemableDaysShorter: 'M & T 2pm - 5pm',
      redeemableDetails: 'Redeemable Mon & Tue 2pm - 5pm',
    },
  ],
  [
    'limited hours without their label',
    limited,
    { redeemableDetails: 'Redeemable Monday', redeemableDetailsShort: 'Redeemable Mon' },
  ],
  ['a link that is not to be opened', { deeplink: 'savora://a' }, { deeplink: undefined }],
  [
    'an unreadable date',
    { end_at: 'soon', start_at: 'now' },
    { endAt: undefined, startAt: undefined },
  ],
])('%s', (_, fields, expected) => {
  expect(transformOffer({ ...record, ...fields })).toMatchObject(expected);
});

test('an offer that is not claimed expires at its end', () => {
  const end_at = '2030-01-31T12:00:00Z';
  expect(transformUnclaimedOffer({ ...record, end_at }).expiresAt).toEqual(new Date(end_at));
  const claimed = { ...record, end_at, claim_details: { status: 'active' } };
  expect(transformUnclaimedOffer(claimed).expiresAt).toBeUndefined();
});

test('the student edition wants a verified address for its welcome offers', () => {
  Target.current = 'tolvo';
  expect(transformOffer(record).requiresEmailVerification).toBe(true);
  expect(transformOffer({ ...record, type: 'item_offer' }).requiresEmailVerification).toBe(false);
});

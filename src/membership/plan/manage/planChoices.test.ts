import { expect, test } from 'vitest';
import { samplePlan } from '../samplePlan';
import { joinLabelOf, type PlanChoices, planOffers } from './planChoices';

const own = { id: 2, type: 'paid_membership' };
const other = { id: 5, type: 'paid_membership' };
const trial = { id: 7, type: 'standard_membership' };
const member = { plan: samplePlan(), level: own, isListed: true, cardId: 10, needsCard: false };

test.each<[string, Partial<PlanChoices>, string]>([
  ['a member at their own level', {}, 'cardPickerShown cancelOffered'],
  ['with another card', { cardId: 11 }, 'cardPickerShown cardChangeOffered cancelOffered'],
  ['with another level and card', { level: other, cardId: 11 }, 'joinNeeded cardPickerShown'],
  ['a cancelled plan', { plan: samplePlan({ status: 'canceling' }) }, 'joinNeeded cardPickerShown'],
  ['an expired plan', { plan: samplePlan({ expired: true }) }, 'joinNeeded cardPickerShown'],
  [
    'a plan that doesn’t renew',
    { plan: samplePlan({ auto_renew_enabled: false }) },
    'cardPickerShown',
  ],
  [
    'a plan that could not be charged',
    { plan: samplePlan({ status: 'payment_failed' }) },
    'cardPickerShown cancelOffered',
  ],
  [
    'a trial that could not be charged',
    { plan: samplePlan({ status: 'payment_failed' }), level: { ...trial, id: 2 }, cardId: 11 },
    'cardPickerShown cardChangeOffered cancelOffered',
  ],
  [
    'a level that isn’t sold any more',
    { level: other, isListed: false },
    'joinNeeded cardPickerShown cancelOffered',
  ],
  ['no levels to be had', { level: undefined, isListed: false }, 'cardPickerShown cancelOffered'],
  ['neither levels nor a plan', { plan: undefined, level: undefined }, ''],
  ['the free plan', { plan: samplePlan({ subscription_type: 'freemium' }) }, 'cardPickerShown'],
  ['a trial that the plan’s card will pay', { level: trial }, 'joinNeeded'],
  [
    'a trial for a new member',
    { plan: undefined, level: trial, needsCard: true },
    'joinNeeded cardPickerShown',
  ],
  [
    'a member on trial',
    { level: { ...trial, id: 2 }, cardId: 11, needsCard: true },
    'cancelOffered',
  ],
])('%s', (_, choices, expected) => {
  const offers = Object.entries(planOffers({ ...member, ...choices }));
  expect(offers.flatMap(([name, isOn]) => (isOn ? name : [])).join(' ')).toBe(expected);
});

test.each([
  ['their own level', samplePlan(), own, 'Update Billing Cycle'],
  ['another level', samplePlan(), other, 'Join Savora Pass'],
  ['a cancelled plan', samplePlan({ status: 'canceling' }), own, 'Join Savora Pass'],
  ['no plan and no level', undefined, undefined, 'Join Savora Pass'],
])('the button of a member who opens on %s', (_, plan, level, label) => {
  expect(joinLabelOf({ plan, level })).toBe(label);
});

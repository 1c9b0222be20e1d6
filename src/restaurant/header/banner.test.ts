import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { type BannerFacts, chooseBanner } from './banner';

const offer = {
  type: 'comeback',
  brandSlugs: ['nonna'],
  isPassOffer: false,
  eligibleLocations: [7],
  amountLabel: '$10 off',
};
const firstVisit = { ...offer, type: 'first_visit_offer', eligibleLocations: [] };
const today = { rate: 0.07, day: 'Monday', isToday: true, openThisWeek: true };
const variable = { variableRateSupported: true, nextPeriod: today };

const usual: BannerFacts = {
  offers: [],
  balance: money(100),
  brandSlug: 'nonna',
  locationId: 7,
  plan: { isValid: true, earningLabel: 'Earn 5% Back' },
  variableRateSupported: false,
};

test.each<[string, Partial<BannerFacts>, string | undefined]>([
  [
    'a first visit goes before all',
    { ...variable, offers: [offer, firstVisit] },
    'First Visit Offer: $10 off',
  ],
  ['a first visit to a sister brand', { offers: [firstVisit], brandSlug: 'zia' }, 'Earn 5% Back'],
  ['today’s rate goes before an offer', { ...variable, offers: [offer] }, '7% Back Today'],
  [
    'a later day',
    { ...variable, nextPeriod: { ...today, rate: 0.125, isToday: false } },
    '12.5% Back on Monday',
  ],
  [
    'no day pays',
    { ...variable, nextPeriod: { rate: 0, isToday: false, openThisWeek: false } },
    'Closed this week',
  ],
  [
    'a plan that has run out',
    { ...variable, plan: { isValid: false, earningLabel: 'x' } },
    undefined,
  ],
  ['no location, no rate to tell', { variableRateSupported: true }, undefined],
  ['an offer for this location', { offers: [offer] }, 'Offer: $10 off'],
  ['an offer for another one', { offers: [offer], locationId: 8 }, 'Earn 5% Back'],
  ['an offer of the membership', { offers: [{ ...offer, isPassOffer: true }] }, 'Earn 5% Back'],
  ['a cent more than 100 dollars', { balance: money(100.01) }, undefined],
])('%s', (_, change, text) => {
  expect(chooseBanner({ ...usual, ...change })?.text).toBe(text);
});

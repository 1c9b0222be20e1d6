import { expect, test } from 'vitest';
import { itemBadge } from './itemBadge';

const visited = { firstVisitOfferAvailable: false };
const first = (firstVisitOfferAmount: number, firstVisitOfferMinSpend: number) => ({
  firstVisitOfferAvailable: true,
  firstVisitOfferAmount,
  firstVisitOfferMinSpend,
});

test.each([
  [
    'a first visit before all',
    first(10, 30),
    '$5 off',
    0.25,
    { label: '$10 off $30+', highlight: true },
  ],
  ['a first visit without a minimum', first(7.5, 0), undefined, 0, { label: '$7.5 off' }],
  ['an offer before credit back', visited, '$5 off', 0.25, { label: '$5 off', highlight: false }],
  ['a usual rate', visited, undefined, 0.2, { label: '20% Back', shimmer: false }],
  ['a high rate', visited, undefined, 0.285, { label: '29% Back', shimmer: true }],
  ['no rate', visited, undefined, 0, undefined],
])('%s', (_, brand, offer, rate, badge) => {
  expect(itemBadge(brand, offer, rate)).toEqual(badge && expect.objectContaining(badge));
});

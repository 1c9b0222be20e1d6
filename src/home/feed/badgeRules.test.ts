import { expect, test } from 'vitest';
import type { EntityTag } from '@/domain/entities';
import { sampleLocation } from '@/domain/sampleLocation';
import { type CarouselBadgeType, cardBadge, carouselBadge, trendingBadge } from './badgeRules';

const location = sampleLocation(1, { tags: [{ slug: 'newly_added' } as EntityTag] });
const offers = new Map([[1, { amountLabel: '$15 off' }]]);
const noOffers = new Map();
const brand = {
  firstVisitOfferAvailable: true,
  firstVisitOfferAmount: 7.5,
  firstVisitOfferMinSpend: 30,
};
const visited = { ...brand, firstVisitOfferAvailable: false };

type CarouselFacts = Parameters<typeof carouselBadge>[1];

const everything: CarouselFacts = {
  offers,
  rateAt: () => 0.285,
  accounts: [{ balance: 1240.5, groupIds: [1] }],
  challenges: [
    { title: 'Elsewhere', eligibleLocations: [2] },
    { title: 'Dine twice', discoveryTitle: 'Earn $15', eligibleLocations: [1] },
  ],
};
const withoutPlan = { offers: noOffers, rateAt: undefined };

test.each<[string, Partial<CarouselFacts>, CarouselBadgeType | undefined, string | undefined]>([
  ['an offer comes first', {}, undefined, '$15 off'],
  ['then the rate, with halves rounded up', { offers: noOffers }, undefined, '29% Back'],
  ['also on a closed day', { offers: noOffers, rateAt: () => 0 }, undefined, '0% Back'],
  ['without a plan the balance', withoutPlan, undefined, '$1,240.50'],
  [
    'with an empty account the challenge',
    { ...withoutPlan, accounts: [{ balance: 0, groupIds: [1] }] },
    undefined,
    'Earn $15',
  ],
  ['a rail of rewards tells nothing else', { offers: noOffers }, 'reward', undefined],
  ['a rail of the wallet tells no offer', {}, 'wallet', '29% Back'],
  ['a rail of balances', {}, 'balance', '$1,240.50'],
  ['a rail of challenges', {}, 'challenge', 'Earn $15'],
])('in a carousel: %s', (_, facts, type, label) => {
  expect(carouselBadge(location, { ...everything, ...facts }, type)?.label).toBe(label);
});

const known = { offers: noOffers, hideNewlyAdded: true };

test.each([
  ['an offer comes first', { offers, brand }, '$15 off'],
  ['then the first visit', { offers: noOffers, brand }, '$7.5 off $30+'],
  ['then that it is new', { offers: noOffers, brand: visited, nextRate: 0.1 }, 'Newly Added'],
  ['then the rate', { ...known, nextRate: 0.07, railLabel: '$5.00' }, '7% Back'],
  ['without a rate the rail’s label', { ...known, nextRate: 0, railLabel: '$5.00' }, '$5.00'],
])('on a card: %s', (_, facts, label) => {
  expect(cardBadge(location, facts)?.label).toBe(label);
});

test.each([
  [{ brand, nextRate: 0.1 }, '$7.5 off $30+'],
  [{ brand: visited, nextRate: 0.1 }, '10% Back'],
  [{ nextRate: 0 }, undefined],
])('in what is trending: %j', (facts, label) => {
  expect(trendingBadge(facts)?.label).toBe(label);
});

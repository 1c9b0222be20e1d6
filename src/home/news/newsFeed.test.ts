/*
 * Checks which news is told, in what order, and where it appears. The first table runs
 * buildNewsFeed on a quiet set of facts with a few changed, and compares the ids. The later tests
 * use bare items of an id and a priority to check the rule for the top of the screen and the slots
 * between rails.
 */
import { describe, expect, test } from 'vitest';
import type { PurchasePromo } from '@/funds/cash/marketingPromos';
import type { Reward } from '@/funds/offers/reward';
import type { PromoTile } from '@/gifting/promoTiles';
import type { Offer } from '@/store/records/wallet';
import { buildNewsFeed, deservesTheTop, hasNewsSlot, type NewsFacts, newsInSlot } from './newsFeed';

/**
 * Every fact is set so that it yields no news. A row below thus names just what causes its own
 * items.
 */
const nothingToTell: NewsFacts = {
  target: 'savora',
  hasNewExploreScreen: true,
  hasMembershipUpsell: false,
  hasReferrals: false,
  member: { isVerified: true, billsPaidCount: 2 },
  plan: { isValid: true, isPaid: false },
  hasCard: true,
  sharesLocation: true,
  isOffline: false,
  isRegionBlocked: false,
  isAtWifi: false,
  shouldJoinWifi: false,
  marketingPromos: [],
  giftingPromos: [],
  informationalPromos: [],
  offers: [],
};

/**
 * Empty will do, as buildNewsFeed counts the offers and passes one on without reading its fields.
 */
const offer = {} as Offer;
const promos = <Promo = PromoTile>(...ids: number[]) => ids.map((id) => ({ id }) as Promo);
/**
 * The progress is a fraction of the goal: 10 at 0.5 leaves 10 - 5 = 5 to go, and 100 at 0.99
 * leaves 1. More than 1 gives priority 2, which puts the challenge behind location.
 */
const challenge = (goalAmount: number, progressAmount: number) =>
  ({ goalAmount, progressAmount }) as Reward;
const newcomer = { isVerified: false, billsPaidCount: 0 };

// The facts of a row are merged one level deep, so a member given here replaces the whole default
// member.
test.each<[string, Partial<NewsFacts>, string[]]>([
  ['nothing to tell', {}, []],
  ['a newcomer without a card', { member: newcomer, hasCard: false }, ['howToPay', 'missing-card']],
  [
    'a newcomer on the older home',
    { member: newcomer, hasNewExploreScreen: false },
    ['introToSavora'],
  ],
  ['a count of bills that is not known', { member: {}, hasReferrals: true }, []],
  ['nobody is signed in', { target: 'tolvo', member: undefined }, []],
  [
    'tolvo holds offers back until the address is verified',
    { target: 'tolvo', member: newcomer, offers: [offer] },
    ['email-verification'],
  ],
  ['one offer', { offers: [offer] }, ['singleReward']],
  ['offline', { isOffline: true }, ['network']],
  [
    'offline where there is Wi-Fi',
    { isOffline: true, isAtWifi: true, shouldJoinWifi: true },
    ['wifi-available'],
  ],
  ['no upgrade after one bill', { hasMembershipUpsell: true, member: { billsPaidCount: 1 } }, []],
  [
    'no upgrade of a paid plan',
    { hasMembershipUpsell: true, plan: { isValid: true, isPaid: true } },
    [],
  ],
  [
    'no upgrade of a plan that has run out',
    { hasMembershipUpsell: true, plan: { isValid: false, isPaid: false } },
    [],
  ],
  [
    'a challenge with 5 to go waits',
    { challenge: challenge(10, 0.5), sharesLocation: false },
    ['location', 'challenge'],
  ],
  [
    '99 % of 100 leave exactly 1 to go',
    { challenge: challenge(100, 0.99), sharesLocation: false },
    ['challenge', 'location'],
  ],
  [
    'much at once keeps its order',
    {
      hasReferrals: true,
      hasMembershipUpsell: true,
      offers: [offer, offer],
      informationalPromos: promos(1),
      giftingPromos: promos(9, 3),
      marketingPromos: promos<PurchasePromo>(1),
    },
    [
      'marketing-promo-1',
      'gifting-promo-9',
      'gifting-promo-3',
      'informational-promo-1',
      'multipleRewards',
      'updateToPass',
      'refer',
    ],
  ],
])('%s', (_, facts, ids) => {
  expect(buildNewsFeed({ ...nothingToTell, ...facts }).map(({ id }) => id)).toEqual(ids);
});

/**
 * The constants are readonly tuples; the tests spread them into new arrays because the functions
 * take mutable ones.
 */
const pressing = { id: 'A', priority: 1 } as const;
const waiting = [
  { id: 'B', priority: 2 },
  { id: 'C', priority: 2 },
] as const;

test('what can wait is on top only behind something pressing, or after a dismissal', () => {
  expect(deservesTheTop([...waiting], [])).toBe(false);
  expect(deservesTheTop([pressing, ...waiting], [])).toBe(true);
  expect(deservesTheTop([...waiting], ['A'])).toBe(true);
});

describe('between nine rails', () => {
  // Nine rails have the indexes 0 to 8. Index 3 passes since (3 + 1) % 4 is 0, and so does 7.
  const slots = [0, 1, 2, 3, 4, 5, 6, 7, 8].filter(hasNewsSlot);

  test('a slot follows every fourth', () => expect(slots).toEqual([3, 7]));

  // Behind a pressing first item, slots 1 and 2 read feed[1] and feed[2]. Otherwise they read
  // feed[0] and feed[1], so nothing is skipped. A single pressing item leaves both reads past the
  // end, hence undefined.
  test.each([
    ['the pressing item stays on top', [pressing, ...waiting], ['B', 'C']],
    ['what can wait shows from its first', [...waiting], ['B', 'C']],
    ['a single pressing item shows nowhere', [pressing], [undefined, undefined]],
  ])('%s', (_, feed, ids) => {
    expect(slots.map((index) => newsInSlot(feed, index)?.id)).toEqual(ids);
  });
});

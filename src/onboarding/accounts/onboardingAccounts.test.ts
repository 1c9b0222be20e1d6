import { expect, test } from 'vitest';
import { type Holdings, onboardingAccounts } from './onboardingAccounts';

const brand = { header: { uri: 'header' }, logo: { dark: { uri: 'logo' } } };
const group = (balance: number, brands = [brand]) => ({ ...brand, balance, brands });
const offer = {
  type: 'onboarding',
  amount: 20,
  requiresEmailVerification: false,
  isPassOffer: false,
};
const strict = { ...offer, amount: 7.5, minimumSpend: 25, requiresEmailVerification: true };

const accountsOf = (holdings: Partial<Holdings>) =>
  onboardingAccounts({
    groups: [],
    cash: 0,
    offers: [],
    isVerified: false,
    locationsLabel: '2,100',
    findBrand: (slug) => (slug === 'known' ? brand : undefined),
    ...holdings,
  });

test.each<[string, Partial<Holdings>, string[]]>([
  ['cash alone', { cash: 25 }, ['YOUR BALANCE $25.00 Spend at 2,100+ locations']],
  ['a group alone', { groups: [group(40)] }, ['YOUR BALANCE $40.00 Available to spend']],
  [
    'cash and a group tell their total, without the offers',
    { cash: 0.2, groups: [group(1000.1)], offers: [offer] },
    [
      "YOU'RE LOADED! $1,000.10 $1,000.30 Balance Available",
      "YOU'RE LOADED! $0.20 $1,000.30 Balance Available",
      'OFFER CLAIMED $20 OFF your next visit',
    ],
  ],
  [
    'an offer with every condition',
    {
      offers: [{ ...strict, redeemableDetails: 'Only on Mondays', redeemableDetailsShort: 'Mon' }],
    },
    ['OFFER CLAIMED $7.50 OFF your next $25+ visit\nafter verifying your email.\nMon'],
  ],
  [
    'a verified member isn’t asked to verify',
    { offers: [strict], isVerified: true },
    ['OFFER CLAIMED $7.50 OFF your next $25+ visit'],
  ],
])('%s', (_, holdings, texts) => {
  const read = accountsOf(holdings).map((one) => `${one.title} ${one.balance} ${one.subtitle}`);
  expect(read).toEqual(texts);
});

test.each<[string, Partial<Holdings>, boolean[] | undefined]>([
  [
    'a small group’s logo stands between two pictures',
    { groups: [group(5)] },
    [false, true, false],
  ],
  [
    'a large group shows its brands',
    { groups: [group(5, [brand, brand, brand])] },
    [true, true, true],
  ],
  [
    'an offer shows the brands that are known',
    { offers: [{ ...offer, brandSlugs: ['gone', 'known'] }] },
    [true],
  ],
  [
    'an offer for everywhere shows none',
    { offers: [{ ...offer, brandSlugs: ['known'], isPassOffer: true }] },
    undefined,
  ],
])('%s', (_, holdings, logos) => {
  expect(accountsOf(holdings)[0]?.images?.map(({ logo }) => logo !== undefined)).toEqual(logos);
});

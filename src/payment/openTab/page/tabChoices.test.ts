import { expect, test } from 'vitest';
import { hasRewardsForTab } from './tabChoices';

type Offers = Parameters<typeof hasRewardsForTab>[0];

const here = {
  type: 'onboarding',
  validForDineIn: true,
  eligibleLocations: [7],
  isPassOffer: false,
};
const cashBack = { ...here, type: 'earned_bonus' };
const ofThePass = { ...here, eligibleLocations: [8], isPassOffer: true };

test.each<[string, Offers, boolean, boolean]>([
  ['an offer for here', [here], false, true],
  ['one for elsewhere', [{ ...here, eligibleLocations: [8] }], true, false],
  ['one for takeout only', [{ ...here, validForDineIn: false }], true, false],
  ['one of the pass, where it is taken', [ofThePass], true, true],
  ['one of the pass, where it is not', [ofThePass], false, false],
  ['cash back alone', [cashBack], true, false],
  ['cash back twice', [cashBack, cashBack], true, true],
])('%s', (_, offers, takesPass, hasRewards) => {
  expect(hasRewardsForTab(offers, 7, takesPass)).toBe(hasRewards);
});

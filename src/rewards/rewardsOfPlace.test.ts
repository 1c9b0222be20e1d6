import { expect, test } from 'vitest';
import { filterChallengesByBrand, filterOffersByBrand } from './rewardsOfPlace';

const group = { id: 1, isLoyalty: false, brandSlugs: ['ember', 'ash'] };
const brand = { slug: 'ember', isLoyalty: false };
const location = { id: 10, isLoyalty: false };
const page = { group, brand, location };

test.each([
  ['of this brand', 'group_offer', ['ember'], page, true],
  ['of a sister brand', 'group_offer', ['ash'], page, false],
  ['of any brand, on the group’s page', 'group_offer', ['ash'], { group }, true],
  ['without brands', 'onboarding', [], page, true],
  [
    'without brands, for loyalty',
    'onboarding',
    [],
    { group: { ...group, isLoyalty: true } },
    false,
  ],
  ['that is credit back', 'earned_bonus', [], page, false],
])('an offer %s', (_, type, brandSlugs, place, belongs) => {
  expect(filterOffersByBrand({ type, brandSlugs }, place)).toBe(belongs);
});

test.each([
  ['of this group', { groupId: 1 }, page, true],
  ['of another group', { groupId: 2 }, page, false],
  ['of a sister brand', { brandSlug: 'ash' }, page, true],
  ['of this location', { locationId: 10 }, page, true],
  ['of a location, on the brand’s page', { locationId: 10 }, { group, brand }, false],
  ['that lists other locations', { groupId: 1, eligibleLocations: [11] }, page, false],
  ['that lists none', { groupId: 1, eligibleLocations: [] }, page, false],
  ['that lists none, on the group’s page', { groupId: 1, eligibleLocations: [] }, { group }, true],
  ['of the network', {}, page, true],
  ['of the network, for loyalty', {}, { ...page, location: { id: 10, isLoyalty: true } }, false],
])('a challenge %s', (_, challenge, place, belongs) => {
  expect(filterChallengesByBrand(challenge, place)).toBe(belongs);
});

import { expect, test } from 'vitest';
import {
  dietaryListSelector,
  getDietaryRestrictionsMessage,
  NO_RESTRICTIONS,
  toggleRestriction,
} from './dietaryList';

const named = (...names: string[]) => names.map((name) => ({ name, slug: name.toLowerCase() }));
const none = NO_RESTRICTIONS.slug;

test.each([
  ['nothing', undefined, ['Dairy free', 'Egg allergy', 'Gluten free'], 15, []],
  ['two', named('Vegan', 'Halal'), ['Halal', 'Vegan', 'Dairy free'], 15, ['halal', 'vegan']],
  ['one that isn’t on offer', named('Raw'), ['Raw', 'Dairy free', 'Egg allergy'], 16, ['raw']],
  [
    'none, and one',
    [NO_RESTRICTIONS, ...named('Keto')],
    ['Keto', 'Dairy free', 'Egg allergy'],
    15,
    ['keto', none],
  ],
])('the list when the member has saved %s', (_, dietaryRestrictions, start, length, chosen) => {
  const list = dietaryListSelector({ user: { dietaryRestrictions } });
  expect(list.dietaryRestrictions.slice(0, 3).map(({ name }) => name)).toEqual(start);
  expect(list.dietaryRestrictions).toHaveLength(length);
  expect(list.userDietaryRestrictions).toEqual(chosen);
});

test.each([
  [['keto'], 'dairy_free', ['keto', 'dairy_free']],
  [['keto', 'vegan'], 'keto', ['vegan']],
  [['keto', 'vegan'], none, [none]],
  [['keto', none], none, []],
])('%j and a press on %s', (before, slug, after) => {
  expect(toggleRestriction(before, slug)).toEqual(after);
});

test.each([
  [[], 'No restrictions selected'],
  [['Vegan', 'Keto', 'Paleo', 'Halal'], 'Halal, Keto, Paleo, Vegan'],
  [['Vegan', 'Keto', 'Paleo', 'Halal', 'Kosher'], 'Halal, Keto, Kosher, Paleo + 1 more'],
])('the summary of %j', (names, summary) => {
  expect(getDietaryRestrictionsMessage(named(...names))).toBe(summary);
});

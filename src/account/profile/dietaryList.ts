import { createSelector } from '@reduxjs/toolkit';
import type { DietaryRestriction, User } from '@/store/records/user';

/** It can't be chosen together with any other. */
export const NO_RESTRICTIONS = { name: 'No dietary restrictions', slug: 'no_dietary_restrictions' };

const onOffer: DietaryRestriction[] = [
  { name: 'Dairy free', slug: 'dairy_free' },
  { name: 'Egg allergy', slug: 'egg_allergy' },
  { name: 'Gluten free', slug: 'gluten_free' },
  { name: 'Halal', slug: 'halal' },
  { name: 'Keto', slug: 'keto' },
  { name: 'Kosher', slug: 'kosher' },
  { name: 'Lactose intolerant', slug: 'lactose_intolerant' },
  { name: 'Nut allergy', slug: 'nut_allergy' },
  { name: 'Paleo', slug: 'paleo' },
  { name: 'Sesame allergy', slug: 'sesame_allergy' },
  { name: 'Shellfish allergy', slug: 'shellfish_allergy' },
  { name: 'Soy allergy', slug: 'soy_allergy' },
  { name: 'Vegan', slug: 'vegan' },
  { name: 'Vegetarian', slug: 'vegetarian' },
  { name: 'Wheat allergy', slug: 'wheat_allergy' },
];

const sortedByName = (restrictions: DietaryRestriction[]) =>
  [...restrictions].sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name));

/** The list to choose from, with what was saved last at its top, and the slugs of that. */
export const dietaryListSelector = createSelector(
  ({ user }: { user: Partial<User> }) => user.dietaryRestrictions,
  (stored = []) => {
    const chosen = sortedByName(stored);
    const slugs = chosen.map(({ slug }) => slug);
    return {
      dietaryRestrictions: [
        ...chosen.filter(({ slug }) => slug !== NO_RESTRICTIONS.slug),
        ...onOffer.filter(({ slug }) => !slugs.includes(slug)),
      ],
      userDietaryRestrictions: slugs,
    };
  },
);

/** The chosen slugs after a press on one. */
export function toggleRestriction(chosen: string[], slug: string): string[] {
  if (slug === NO_RESTRICTIONS.slug) return chosen.includes(slug) ? [] : [slug];
  return chosen.includes(slug) ? chosen.filter((other) => other !== slug) : [...chosen, slug];
}

const MOST_NAMES = 4;

export function getDietaryRestrictionsMessage(restrictions: DietaryRestriction[]): string {
  if (restrictions.length === 0) return 'No restrictions selected';
  const names = sortedByName(restrictions).map(({ name }) => name);
  const listed = names.slice(0, MOST_NAMES).join(', ');
  return names.length > MOST_NAMES ? `${listed} + ${names.length - MOST_NAMES} more` : listed;
}

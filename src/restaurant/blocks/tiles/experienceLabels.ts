/*
 * Turns an experience's facts into at most three texts, in the order price, requirement, dates. A
 * helper gives undefined for what it can't tell, and the flatMap drops that as well as an empty
 * requirement.
 */
import { formatDateMMDDYY } from '@/core/dates';
import { formatCurrency } from '@/core/money';
import { dateOf } from '@/core/wire';
import type { BrandExperience } from '@/domain/detailedLocation/detailedLocation';

type Facts = Pick<
  BrandExperience,
  'price' | 'maxPrice' | 'specialRequirement' | 'startsAt' | 'endsAt'
>;

/** What an experience costs, what it asks for and when it runs, as far as that is told. */
export const experienceLabels = (facts: Facts): string[] =>
  [priceLabel(facts), facts.specialRequirement, dateLabel(facts)].flatMap((label) => label || []);

function priceLabel({ price, maxPrice }: Facts) {
  if (!price) return undefined;
  // 85 and 85 give one price, 85 and 120 a range.
  const prices = maxPrice && maxPrice !== price ? [price, maxPrice] : [price];
  return `${prices.map((amount) => formatCurrency(amount, false)).join(' - ')} per guest`;
}

function dateLabel({ startsAt, endsAt }: Facts) {
  const [start, end] = [dateOf(startsAt), dateOf(endsAt)];
  return start && end && `${formatDateMMDDYY(start)} - ${formatDateMMDDYY(end)}`;
}

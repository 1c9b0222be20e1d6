/*
 * Makes up reviews for a location from a fixed set of opinions, with more of them the higher its
 * review count.
 */
import type { ReviewRecord } from '@/restaurant/blocks/reviews/reviewsQuery';
import { createRandom } from '../random';
import type { Place } from './city';

const DAY = 86_400_000;

const authors = ['Maya R.', 'Tom W.', 'Priya S.', 'Luis G.', 'Noor A.', 'Sam K.', 'Ellie B.'];

const opinions = (name: string, district: string) => [
  `Guests call ${name} the place they take visitors to first: warm, unhurried, and good from the first plate to the last.`,
  'The staff are praised again and again. They know the menu by heart and tell you honestly what to order tonight.',
  `A favorite in ${district} for a weeknight out. It fills up after seven, so regulars come early or sit at the bar.`,
  'Portions are made for sharing, and the daily specials are worth asking about. Most say to leave room for dessert.',
  'Lively without being loud. Many like the corner tables for a date, and the long one by the window for a birthday.',
  'Fair prices for cooking this careful. Several guests came for one dish and have worked through the menu since.',
  'Allergies and special wishes are taken seriously, and those who eat no meat find more than one good choice.',
  'The drinks list is short and well chosen, with options without alcohol that guests order a second time.',
];

/** A newcomer has none, and a location that few have written about has one. */
export function reviewsOf({ record, brand, district }: Place, time: number): ReviewRecord[] {
  const written = record.review_count ?? 0;
  const random = createRandom(`${record.id}/reviews`);
  // The seed is the location's id, and all draws come from this one generator in turn, so an added
  // or moved draw changes the ones after it. One review is shown per hundred written, rounded up:
  // 250 give three, 1 gives one, and 0 gives none. The eight opinions set the upper limit, which
  // also keeps the index within the hundred ids set aside per location.
  return random
    .shuffle(opinions(brand.name, district.name))
    .slice(0, Math.ceil(written / 100))
    .map((text, index) => ({
      id: record.id * 100 + index,
      author: random.pick(authors),
      review_text: text,
      rating: random.integer(4, 5),
      timestamp: new Date(time - (index + 1) * 9 * DAY).toISOString(),
      icon_image_url: index % 2 === 0 ? { path: `people/guest-${index}.jpg` } : null,
    }));
}

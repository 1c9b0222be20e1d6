import type { SearchReply } from '@/explore/query/remoteSearch';
import type { Place, Restaurants } from './city';
import { cuisines } from './cuisines';

const THRESHOLD = 0.5;
const MOST_RESULTS = 60;

const fillers = new Set(
  `a and at best cuisine dining for fresh friendly great in lists local me near nearby night out places
  restaurants shop spots the town venues with`.split(/\s+/),
);

/** Words for a mood or a dish, and the tags that a real search would connect them with. */
const meanings = new Map(
  Object.entries({
    bbq: ['Barbecue'],
    burgers: ['Burger'],
    casual: ['Comfort Food', 'Street Food', 'Family Friendly'],
    chill: ['Small Bites', 'Coffee'],
    cozy: ['Wine', 'Soups', 'Coffee'],
    fun: ['Beer', 'Cocktails', 'Group Dining'],
    healthy: ['Vegetarian Friendly'],
    lively: ['Live Music', 'Cocktails'],
    margaritas: ['Mexican'],
    quiet: ['Coffee'],
    romantic: ['Date Night', 'Omakase'],
    trendy: ['New American', 'Asian Fusion', 'Omakase'],
    vegan: ['Vegetarian Friendly'],
  }),
);

const wordsOf = (text: string): string[] => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];

const startsAWord = (word: string, text: string) =>
  wordsOf(text).some((own) => own.startsWith(word));

/** A word in the name counts most. One that is only in the description makes a mere suggestion. */
function scoreOf(word: string, { brand, cuisine }: Place): number {
  const { tags, summary } = cuisines[cuisine];
  if (startsAWord(word, brand.name)) return 1;
  if (startsAWord(word, tags.join(' '))) return 0.8;
  if (meanings.get(word)?.some((tag) => tags.includes(tag))) return 0.8;
  return startsAWord(word, summary) ? 0.3 : 0;
}

const pointOf = ({ record: { address } }: Place) => ({
  latitude: Number(address.latitude),
  longitude: Number(address.longitude),
});

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** One word that fits well is a match, and more of them make a better one. */
const fitOf = (scores: number[]) => 0.6 * Math.max(...scores) + 0.4 * mean(scores);

function centerOf(places: Place[]) {
  const points = places.map(pointOf).filter(({ latitude }) => latitude);
  return {
    latitude: mean(points.map(({ latitude }) => latitude)),
    longitude: mean(points.map(({ longitude }) => longitude)),
  };
}

/** The district or city that the words name, and the words that are left. */
function areaIn(words: string[], places: Place[]) {
  const namesOf = ({ district, city }: Place) => [district.name, city.name];
  const name = [...new Set(places.flatMap(namesOf))].find((one) =>
    wordsOf(one).every((word) => words.includes(word)),
  );
  if (!name) return undefined;
  return {
    places: places.filter((place) => namesOf(place).includes(name)),
    otherWords: words.filter((word) => !wordsOf(name).includes(word)),
  };
}

/** The best first; among equals those in the box, "south,west,north,east". */
export function search(restaurants: Restaurants, query: string, bbox = ''): SearchReply {
  const asked = wordsOf(query);
  if (asked.every((word) => fillers.has(word))) return { results: null, center: null };

  const all = [...restaurants.places.values()];
  const area = areaIn(asked, all);
  const words = (area?.otherWords ?? asked).filter((word) => !fillers.has(word));
  const [south = 0, west = 0, north = 0, east = 0] = bbox.split(',').map(Number);

  const results = (area?.places ?? all)
    .map((place) => {
      const { latitude, longitude } = pointOf(place);
      const isInBox =
        south <= latitude && latitude <= north && west <= longitude && longitude <= east;
      const score = words.length > 0 ? fitOf(words.map((word) => scoreOf(word, place))) : 1;
      return { id: place.record.id, score, isInBox };
    })
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score || Number(other.isInBox) - Number(one.isInBox))
    .slice(0, MOST_RESULTS)
    .map(({ id, score }) => ({ id, score }));
  return { results, center: area ? centerOf(area.places) : null, score_threshold: THRESHOLD };
}

import { keySearch, santizeValue } from '@/domain/search/keySearch';
import { selectAllLocations } from '@/domain/selectors';
import { store } from '@/store/store';
import { compare, type Measure } from '../measure';
import { processorTime, storeCatalog } from '../node';

const paths = ['name'];
const words = ['corner', 'sushi', 'juniper', 'zzz', 'casa', 'rye'];
const typed = words.flatMap((word) => [...word].map((_, end) => word.slice(0, end + 1)));

export const measure: Measure = async ({ size, rounds }) => {
  await storeCatalog(size);
  const locations = selectAllLocations(store.getState());
  const folded = locations.map(({ name }) => santizeValue(name));
  return [
    await compare({
      what: 'key presses in the local search',
      against: 'a plain scan over names folded beforehand',
      atMost: 2,
      rounds,
      subject: () => processorTime(() => typed.map((text) => keySearch(locations, text, paths))),
      yardstick: () =>
        processorTime(() => typed.map((text) => folded.filter((name) => name.includes(text)))),
    }),
  ];
};

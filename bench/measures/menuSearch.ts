import { santizeValue } from '@/domain/search/keySearch';
import { searchMenu } from '@/ordering/menu/searchMenu';
import { serializeMenus } from '@/ordering/model/serializeMenus';
import { longMenu } from '../../backend/data/ordering/orderMenus';
import { compare, type Measure } from '../measure';
import { processorTime } from '../node';

const words = ['chicken', 'pizza', 'salmon', 'zzz', 'no12', 'roll'];
const typed = words.flatMap((word) => [...word].map((_, end) => word.slice(0, end + 1)));
// One search is over before the clock has moved.
const keyPresses = Array.from({ length: 100 }, () => typed).flat();

export const measure: Measure = async ({ rounds }) => {
  const categories = serializeMenus([longMenu(500)], {}, {}).flatMap((menu) => menu.categories);
  const folded = categories.flatMap(({ items }) => items.map(({ name }) => santizeValue(name)));
  return [
    await compare({
      what: `key presses in the search of a menu of ${folded.length} items`,
      against: 'a plain scan over names folded beforehand',
      atMost: 2,
      rounds,
      subject: () =>
        processorTime(() => keyPresses.map((text) => searchMenu({ categories }, text))),
      yardstick: () =>
        processorTime(() => keyPresses.map((text) => folded.filter((name) => name.includes(text)))),
    }),
  ];
};

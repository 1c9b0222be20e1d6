import { TAG_CATEGORIES } from '@/domain/catalog/tagCategories';
import type { EntityTag } from '@/domain/entities';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { selectAllLocations } from '@/domain/selectors';
import { filterLocations } from '@/explore/query/filterLocations';
import { store } from '@/store/store';
import { compare, type Measure } from '../measure';
import { processorTime, storeCatalog } from '../node';

export const measure: Measure = async ({ size, rounds }) => {
  await storeCatalog(size);
  const locations = selectAllLocations(store.getState());
  const cuisines = TAG_CATEGORIES.map(({ children }) => children).filter(({ length }) => length);
  const config: SearchConfig = { rating: 4, price: ['mid', 'high'] };

  const query = () => cuisines.map((filters) => filterLocations(locations, { ...config, filters }));
  const plainFilter = () =>
    cuisines.map((filters) => {
      const slugs = new Set(filters.map(({ slug }) => slug));
      const isWanted = ({ slug }: EntityTag) => slugs.has(slug);
      return locations.filter(
        (one) =>
          (one.rating ?? 0) >= 4 &&
          (one.checkAverage === 'mid' || one.checkAverage === 'high') &&
          (one.tags.some(isWanted) || one.brandTags.some(isWanted)),
      );
    });
  const found = query().flatMap((result) => result.locations).length;
  if (found === 0 || found !== plainFilter().flat().length)
    throw new Error('The query and its yardstick find different locations');

  return [
    await compare({
      what: 'the explore query by rating, price and each cuisine in turn, with its index',
      against: 'one plain filter with the same tests',
      atMost: 2,
      rounds,
      subject: () => processorTime(query),
      yardstick: () => processorTime(plainFilter),
    }),
  ];
};

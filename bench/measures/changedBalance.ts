import { processLocation } from '@/domain/selectors';
import { setCashBalance } from '@/store/cashSlice';
import { store } from '@/store/store';
import { compare, type Measure } from '../measure';
import { processorTime, readAllSelectors, storeCatalog } from '../node';

export const measure: Measure = async ({ size, rounds }) => {
  const { brands, locations, tags = {} } = await storeCatalog(size);
  return [
    await compare({
      what: 'a changed balance, until all selectors answer again',
      against: 'building all enriched locations once',
      atMost: 0.1,
      rounds,
      subject: () =>
        processorTime(() => {
          store.dispatch(setCashBalance(store.getState().cash.balance + 1));
          readAllSelectors();
        }),
      yardstick: () =>
        processorTime(() =>
          Object.values(locations).map((location) =>
            processLocation({ ...location }, brands[location.brandSlug], {}, tags),
          ),
        ),
    }),
  ];
};

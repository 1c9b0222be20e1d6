import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import { prepareCatalog } from '@/domain/catalog/prepareCatalog';
import { setCache } from '@/store/brandsSlice';
import { catalogSaved } from '@/store/persistence/savedCatalog';
import { persistor, store } from '@/store/store';
import { type Measure, repeat } from '../measure';
import { catalogText, longestHold, readAllSelectors } from '../node';

export const measure: Measure = async ({ size, rounds }) => {
  const text = await catalogText(size);
  await persistor.restored;
  const values = await repeat(rounds, () => {
    const reply = JSON.parse(text);
    return longestHold(async () => {
      const catalog = await buildV6Cache(reply, []);
      await prepareCatalog(catalog);
      store.dispatch(setCache(catalog));
      readAllSelectors();
      await catalogSaved();
    });
  });
  const what = 'the longest hold by a new catalog, from its parsed reply until it is saved';
  return [{ what, unit: 'ms', values, atMost: 50 }];
};

import { afterEach, expect, test } from 'vitest';
import { resetBrandCache, setCache } from '@/store/brandsSlice';
import { store } from '@/store/store';
import { TAG_CATEGORIES } from './tagCategories';

afterEach(() => {
  store.dispatch(resetBrandCache());
});

const childrenOf = (name: string) =>
  TAG_CATEGORIES.find((category) => category.name === name)?.children.map(({ id }) => id);

test('a category gathers the catalog’s tags as they are at present', () => {
  expect(childrenOf('Italian')).toEqual([]);
  const names = ['Pizza', 'Agave Bar', 'pizza', 'Pasta'];
  const tags = Object.fromEntries(names.map((name, id) => [id, { id, name, slug: name }]));
  store.dispatch(setCache({ ...store.getState().brands, tags }));
  expect(childrenOf('Italian')).toEqual([0, 3]);
  expect(childrenOf('Lounge & Club')).toEqual([1]);
  expect(childrenOf('Bars & Breweries')).toEqual([1]);
});

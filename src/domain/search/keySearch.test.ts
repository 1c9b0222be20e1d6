import { expect, test } from 'vitest';
import { keySearch } from './keySearch';

const places = [
  { id: 1, name: 'Café Olé', location: { city: 'Austin', zip: 78701 }, tags: [{ name: 'Tapas' }] },
  { id: 2, name: 'Harbor Grill', location: { city: 'Portland' }, tags: [] },
  { id: 3, name: 'Austin Street', location: { city: 'Boston' }, tags: [{ name: 'Pizza' }] },
  { id: 4, name: null, aliases: ['Ole', 'Smoky Barn'] },
];
const keyPaths = ['name', 'location.city', 'location.zip', 'tags.name', 'aliases'];

test.each([
  ['accents count for nothing', 'cafe', [1], ['name']],
  ['neither do blanks, case and punctuation', 'CAFÉ-ol é', [1], ['name']],
  ['the first key path that matches tells why', 'austin', [1, 3], ['location.city', 'name']],
  ['a number is found by its digits', '787', [1], ['location.zip']],
  ['lists of records are searched', 'pizza', [3], ['tags.name']],
  ['lists of texts are searched', 'barn', [4], ['aliases']],
  ['a match stays within one value', 'oleSmoky', [], []],
  ['nor does it reach into the next field', 'grillport', [], []],
  ['a query without any letter finds all', ' -', [1, 2, 3, 4], ['name']],
])('%s', (_, query, ids, matches) => {
  const found = keySearch(places, query, keyPaths);
  expect(found.results.map(({ id }) => id)).toEqual(ids);
  expect(found.matches).toEqual(matches);
});

test('a refused record is left out, and another filter asks anew', () => {
  const search = (refused: number) =>
    keySearch(places, 'austin', keyPaths, ({ id }) => id !== refused).results.map(({ id }) => id);
  expect(search(3)).toEqual([1]);
  expect(search(1)).toEqual([3]);
});

test('typing on and back finds what each text alone would find', () => {
  const names = ['Olive', 'Oliver', 'Clover', 'Live Olive Oil'].map((name) => ({ name }));
  const find = (query: string) => keySearch(names, query, ['name']).results.map(({ name }) => name);
  expect(find('live')).toEqual(['Olive', 'Oliver', 'Live Olive Oil']);
  expect(find('oliver')).toEqual(['Oliver']);
  expect(find('olivers')).toEqual([]);
  expect(find('olive')).toEqual(['Olive', 'Oliver', 'Live Olive Oil']);
  expect(find('over')).toEqual(['Clover']);
});

test('a search stops at 101 records', () => {
  const many = Array.from({ length: 500 }, (_, id) => ({ id, name: `Table ${id}` }));
  expect(keySearch(many, 'table', ['name']).results).toEqual(many.slice(0, 101));
  expect(keySearch(many, '499', ['name']).results).toEqual([many[499]]);
});

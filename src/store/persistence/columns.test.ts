import { expect, test } from 'vitest';
import { fromColumn, toColumn } from './columns';

const saved = (values: unknown[]) => JSON.stringify(toColumn(values));
const tag = { id: 7, feat: true };

test.each<[string, unknown[]]>([
  ['nothing', []],
  ['records without fields', [{}, {}]],
  ['absent, null, empty and false', [{ a: null }, {}, { a: '' }, { a: false }, { a: 0 }]],
  ['a field that only a later record has', [{ id: 1 }, { id: 2, wifi: { ssid: 'Guests' } }]],
  ['a field that none has', [{ vm: undefined }, { vm: undefined }]],
  ['repeated values', [true, false, false, true, true]],
  ['lists of any length', [[1, 2], [], [3], [4, 5, 6]]],
  ['lists in lists', [[[1], [2, 3]], [[]]]],
  ['records that are shared', [[tag, { id: 8 }], [tag], [tag, tag]]],
  ['a text that is the start of others', ['pizza-1', 'pizza', 'pizzeria']],
  ['texts that part in the middle of an emoji', ['🍕 Slice', '🍔 Patty']],
  ['values of several kinds', [1, '1', [1], { 1: 1 }]],
])('%s come back as they were', (_, values) => {
  expect(fromColumn(JSON.parse(saved(values)), values.length)).toEqual(values);
});

test('names, repeated values and the start of addresses are saved once', () => {
  const text = saved([1, 2, 3, 4].map((id) => ({ city: 'Austin', uri: `https://cdn/${id}.jpg` })));
  for (const part of ['city', 'Austin', 'https://cdn/']) expect(text.split(part)).toHaveLength(2);
});

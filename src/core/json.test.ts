import { expect, test } from 'vitest';
import { parse, stringify } from './json';
import { money } from './money';

const unknownTags = [
  { __type: 'currency', value: '5' },
  { __type: 'Date', value: 5 },
];

test.each([
  ['money', money(12.5), { __type: 'currency', value: 12.5 }],
  ['a date', new Date(0), { __type: 'Date', value: '1970-01-01T00:00:00.000Z' }],
  ['a tag with a value of another kind', unknownTags, unknownTags],
  ['null', null, null],
])('%s is saved and comes back as itself', (_, value, saved) => {
  const text = stringify({ value });
  expect(JSON.parse(text)).toEqual({ value: saved });
  expect(parse(text)).toStrictEqual({ value });
});

test('a date without a valid time is left out', () => {
  expect(stringify({ on: new Date('soon'), tip: 1 })).toBe('{"tip":1}');
});

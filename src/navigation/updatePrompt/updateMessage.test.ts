import { expect, test } from 'vitest';
import { updateMessageFor } from './updateMessage';

test.each([
  ['Savora is better\\nthan ever', 'tolvo is better\nthan ever'],
  ['Savora\\nand Savora\\nagain', 'tolvo\nand Savora\\nagain'],
  ['Get Savora from savora.example', 'Get tolvo from tolvo.example'],
])('%s', (message, expected) => {
  expect(updateMessageFor('tolvo', message)).toBe(expected);
});

import { expect, test } from 'vitest';
import { makeStoreKey } from './storeKey';

test('every letter and digit is as likely as any other in a key', () => {
  let next = 0;
  const bytes = (count: number) => Uint8Array.from({ length: count }, () => next++ % 256);
  const counts = new Map<string, number>();
  // As many keys as use up each of the 256 bytes 16 times.
  for (let keys = 0; keys < 4 * 62; keys++) {
    const key = makeStoreKey(bytes);
    expect(key).toMatch(/^[A-Za-z\d]{16}$/);
    for (const character of key) counts.set(character, (counts.get(character) ?? 0) + 1);
  }
  expect([...counts.values()]).toEqual(Array(62).fill(64));
});

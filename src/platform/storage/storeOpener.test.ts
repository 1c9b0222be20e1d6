import { expect, test } from 'vitest';
import type { StoredValue } from './keyValueStore.types';
import { storeOpener } from './storeOpener';

test('what a full device refuses counts until the app closes', () => {
  const values = new Map<string, StoredValue>([
    ['card', 'old'],
    ['tip', 20],
  ]);
  let isFull = true;
  const change = (act: () => void) => {
    if (isFull) throw new Error('No space left on device');
    act();
  };
  const read = (key: string) => values.get(key) as never;
  const start = () =>
    storeOpener(() => ({
      write: (key, value) => change(() => values.set(key, value)),
      remove: (key) => change(() => values.delete(key)),
      getString: read,
      getNumber: read,
      getBoolean: read,
      getAllKeys: () => [...values.keys()],
      clearAll: () => values.clear(),
    }))();

  const store = start();
  const heard: string[] = [];
  store.subscribe((key) => heard.push(key));
  expect(store.set('card', 'new')).toBe(false);
  expect(store.set('isSeen', true)).toBe(false);
  store.delete('tip');
  expect(heard).toEqual(['card', 'isSeen', 'tip']);
  expect(store.getString('card')).toBe('new');
  expect(store.getNumber('card')).toBeUndefined();
  expect(store.getNumber('tip')).toBeUndefined();
  expect(store.getAllKeys()).toEqual(['card', 'isSeen']);
  expect(start().getAllKeys()).toEqual(['card', 'tip']);
  expect(start().getString('card')).toBe('old');

  isFull = false;
  expect(store.set('card', 'newest')).toBe(true);
  expect(start().getString('card')).toBe('newest');
  store.clearAll();
  expect(store.getAllKeys()).toEqual([]);
});

import { afterEach, expect, test } from 'vitest';
import { setupStore, store, syncStore } from './store';
import { Target } from './target';

const original = store;
afterEach(() => {
  syncStore(original);
  Target.reloadTarget();
});

test('the target follows the member’s country when it is reloaded', () => {
  syncStore(setupStore({ user: { country: 'AUS' } }));
  expect(Target.current).toBe('savora');
  Target.reloadTarget();
  expect(Target.current).toBe('vyn');
  expect(Target.select({ vyn: false, default: true })).toBe(false);
  expect(Target.select<string>({ savora: 'a', default: 'b' })).toBe('b');
});

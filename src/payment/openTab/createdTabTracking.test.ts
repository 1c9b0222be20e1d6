import { afterEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { memberWipe } from '@/core/session';
import { CreatedTabTrackerStore, createdTabTracker } from './createdTabTracking';

const KEY = 'created-tab-tracker';

afterEach(() => {
  setClock();
  createdTabTracker.clear();
});

test.each([
  [3_600_000, [[7, { createdAt: 0, code: '417902', lastAlertedAsOpen: true }]]],
  [3_600_001, []],
])('a restart after %i ms brings back %j', (time, entries) => {
  setClock(0);
  createdTabTracker.add(7, { code: '417902' });
  createdTabTracker.markAlerted(7);
  setClock(time);
  expect([...new CreatedTabTrackerStore().getSnapshot()]).toEqual(entries);
});

test.each(['[[7,', '{}', '[[7,null]]'])('the saved text %s gives an empty tracker', (text) => {
  defaultMMKVInstance.set(KEY, text);
  expect(new CreatedTabTrackerStore().hasTrackedTabs()).toBe(false);
});

test('only a change is told, and it leaves the former snapshot alone', () => {
  createdTabTracker.add(7, { code: '417902' });
  const before = createdTabTracker.getSnapshot();
  const told = vi.fn();
  const stop = createdTabTracker.subscribe(told);
  createdTabTracker.resetAlert(7);
  createdTabTracker.markAlerted(8);
  createdTabTracker.remove(8);
  expect(told).not.toHaveBeenCalled();

  createdTabTracker.markAlerted(7);
  createdTabTracker.markAlerted(7);
  stop();
  expect(told).toHaveBeenCalledOnce();
  expect(createdTabTracker.needsAlert(7)).toBe(false);
  expect(before.get(7)?.lastAlertedAsOpen).toBe(false);
});

test('the tabs go with their member', () => {
  createdTabTracker.add(7, { code: '417902' });
  memberWipe.run();
  expect(createdTabTracker.has(7)).toBe(false);
  expect(defaultMMKVInstance.getString(KEY)).toBeUndefined();
});

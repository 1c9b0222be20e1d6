import { afterEach, expect, test, vi } from 'vitest';
import { answersInOrder, debounce, newestGuard, oneAtATime, spaced, wait } from './async';
import { setClock } from './clock';

afterEach(() => {
  setClock();
  vi.useRealTimers();
});

test.each([
  ['the first call of a burst runs, the rest is lost', [0, 100, 299, 300, 650], [0, 300, 650]],
  ['a clock that went back ends the wait', [5000, 0, 100, 300], [5000, 0, 300]],
])('%s', (_, calls, runs) => {
  const ran: number[] = [];
  const throttled = debounce((time: number) => ran.push(time), 300);
  for (const time of calls) {
    setClock(1_000_000 + time);
    throttled(time);
  }
  expect(ran).toEqual(runs);
});

test.each([
  ['a call during a run is dropped', 100, [0, 50, 150], [0, 150]],
  ['a run that hangs is given up', 5000, [0, 950, 1050], [0, 1050]],
  ['the late end of a run doesn’t release the next one', 1500, [0, 1050, 1600], [0, 1050]],
])('one at a time: %s', async (_, duration, calls, runs) => {
  vi.useFakeTimers({ now: 0 });
  const ran: number[] = [];
  const run = oneAtATime(async () => {
    ran.push(Date.now());
    await wait(duration);
  }, 1000);
  for (const time of calls) setTimeout(run, time);
  await vi.runAllTimersAsync();
  expect(ran).toEqual(runs);
});

test('one at a time: a failure reaches the caller and frees the way', async () => {
  const run = oneAtATime(() => Promise.reject(new Error('refused')), 60_000);
  await expect(run()).rejects.toThrow('refused');
  await expect(run()).rejects.toThrow('refused');
});

test('after a pause the newest call that came meanwhile runs', () => {
  vi.useFakeTimers({ now: 0 });
  const ran: number[][] = [];
  const run = spaced((called: number) => ran.push([called, Date.now()]), 2000);
  for (const time of [0, 500, 1000, 3900, 7000]) setTimeout(run, time, time);
  vi.runAllTimers();
  expect(ran).toEqual([
    [0, 0],
    [1000, 2000],
    [3900, 4000],
    [7000, 7000],
  ]);
});

test('only the newest request of its kind counts', () => {
  const startSearch = newestGuard();
  const guards = [startSearch(), startSearch(), newestGuard()()];
  expect(guards.map((isNewest) => isNewest())).toEqual([false, true, true]);
});

test.each<[string, (answers: ReturnType<typeof answersInOrder>) => boolean[], boolean[]]>([
  [
    'an older answer doesn’t replace a newer one',
    ({ ask }) => {
      const [older, newer] = [ask(), ask()];
      return [newer(), older()];
    },
    [true, false],
  ],
  [
    'it counts while the newer one is on its way, or has failed',
    ({ ask }) => {
      const [older, newer] = [ask(), ask()];
      return [older(), newer()];
    },
    [true, true],
  ],
  [
    'a change lies on top of what was asked before it',
    ({ ask, outdate }) => {
      const before = ask();
      outdate();
      return [before(), ask()()];
    },
    [false, true],
  ],
])('answers in order: %s', (_, land, stored) => {
  expect(land(answersInOrder())).toEqual(stored);
});

/*
 * Plays visits to a flow of three pages on a clock set by hand, then compares the rounded seconds
 * per page and in total.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { createPageTimes } from './pageTimes';

afterEach(() => setClock());

type Step = [milliseconds: number, page: number];

// Each step waits first and then shows its page, so the wait counts for the page before. In the
// second case page 0 gets 1000 + 3000 ms, page 1 gets 2000 and page 2 the remaining 500.
test.each<[string, Step[], number, number[]]>([
  ['closed on its first page', [], 4260, [4.3, 0, 0, 4.3]],
  [
    'two visits of one page add up',
    [
      [1000, 1],
      [2000, 0],
      [3000, 2],
    ],
    500,
    [4, 2, 0.5, 6.5],
  ],
  [
    'pages that the flow lacks count for nothing',
    [
      [1000, 3],
      [1000, -1],
    ],
    1000,
    [3, 0, 0, 3],
  ],
])('%s', (_, steps, rest, [first, second, third, total]) => {
  let time = 1_000_000;
  const pass = (milliseconds: number) => {
    time += milliseconds;
    setClock(time);
  };
  // Sets the clock before `createPageTimes` reads its start from it.
  pass(0);
  const times = createPageTimes(3);
  for (const [milliseconds, page] of steps) {
    pass(milliseconds);
    times.show(page);
  }
  pass(rest);

  expect(times.summary()).toEqual({
    time_on_screen_1_seconds: first,
    time_on_screen_2_seconds: second,
    time_on_screen_3_seconds: third,
    total_time_seconds: total,
  });
});

import { afterEach, expect, test } from 'vitest';
import { debounce } from './async';
import { setClock } from './clock';

afterEach(() => setClock());

test('the first call of a burst runs, the rest is lost', () => {
  const ran: number[] = [];
  const throttled = debounce((time: number) => ran.push(time), 300);
  for (const time of [0, 100, 299, 300, 650]) {
    setClock(1_000_000 + time);
    throttled(time);
  }
  expect(ran).toEqual([0, 300, 650]);
});

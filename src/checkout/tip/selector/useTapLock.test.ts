import { act } from 'react';
import { expect, onTestFinished, test } from 'vitest';
import { setClock } from '@/core/clock';
import { renderHook } from '@/core/hooks/renderHook';
import { useTapLock } from './useTapLock';

const quick = (taps: number) => Array<number>(taps).fill(1000);

test.each([
  ['seven quick taps', quick(7), true],
  ['an eighth, however late', [...quick(7), 5000], false],
  ['seven more after a late tap', [...quick(3), 1001, ...quick(7)], true],
  ['eight more after a late tap', [...quick(3), 1001, ...quick(8)], false],
])('%s', (_, pauses, staysLocked) => {
  let time = 0;
  onTestFinished(() => setClock());
  const { latest } = renderHook(useTapLock, 8);
  for (const pause of pauses) {
    time += pause;
    setClock(time);
    act(() => latest()[1]());
  }
  expect(latest()[0]).toBe(staysLocked);
});

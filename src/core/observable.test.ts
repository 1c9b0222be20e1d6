import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHook } from './hooks/renderHook';
import { observable, useObserved } from './observable';

test('a view follows the value', () => {
  const count = observable(0);
  const { latest } = renderHook(useObserved<number>, count);
  act(() => count.set(1));
  expect(latest()).toBe(1);
});

test('a listener hears of changes only, and only until it leaves', () => {
  const count = observable(0);
  const listener = vi.fn();
  const leave = count.subscribe(listener);
  count.set(1);
  count.set(1);
  leave();
  count.set(2);
  expect(listener).toHaveBeenCalledOnce();
});

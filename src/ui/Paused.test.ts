import { configureStore } from '@reduxjs/toolkit';
import { expect, test, vi } from 'vitest';
import { createPausableStore } from './Paused';

test('news wait while the store is paused, and arrive as one', () => {
  const outer = configureStore({ reducer: (count: number = 0) => count + 1 });
  const { store, setPaused } = createPausableStore(outer);
  const redraw = vi.fn();
  const leave = store.subscribe(redraw);
  const change = () => outer.dispatch({ type: 'change' });

  change();
  expect(redraw).toHaveBeenCalledTimes(1);

  setPaused(true);
  change();
  change();
  expect(redraw).toHaveBeenCalledTimes(1);
  expect(store.getState()).toBe(outer.getState());

  setPaused(false);
  expect(redraw).toHaveBeenCalledTimes(2);

  setPaused(true);
  setPaused(false);
  expect(redraw).toHaveBeenCalledTimes(2);

  setPaused(true);
  change();
  leave();
  setPaused(false);
  expect(redraw).toHaveBeenCalledTimes(2);
});

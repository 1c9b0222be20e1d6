import { beforeEach, expect, test } from 'vitest';
import { taps } from './taps.native';

type Handler = (event: object) => void;
const {
  onStartShouldSetResponderCapture: down,
  onTouchEndCapture: up,
  onTouchCancelCapture: cancel,
} = taps.guard as Record<
  'onStartShouldSetResponderCapture' | 'onTouchEndCapture' | 'onTouchCancelCapture',
  Handler
>;

const viewWith = (currentProps: object) => ({
  __internalInstanceHandle: { stateNode: { canonical: { currentProps } } },
  parentElement: null,
  textContent: '',
});
const button = viewWith({ onStartShouldSetResponder: () => true, onClick() {} });
const list = viewWith({ onStartShouldSetResponder: () => false });

let start = 0;
beforeEach(() => {
  start = performance.now();
});

/** The finger's number is also its place among those on the screen, and the time at which it came. */
const touch = (identifier: number, target: object) => ({
  target,
  stopPropagation() {},
  nativeEvent: {
    identifier,
    timestamp: start + identifier,
    touches: Array(identifier + 1),
    pageX: identifier * 100,
    pageY: 0,
  },
});

test('a press is as old as the finger on the button', () => {
  down(touch(0, button));
  down(touch(1, button));
  up(touch(1, button));
  expect(taps.touchedAt()).toBe(start);
  up(touch(0, button));
  expect(taps.touchedAt()).toBeUndefined();
});

test('a thumb that rests beside the buttons makes no press old', () => {
  down(touch(0, list));
  down(touch(1, button));
  expect(taps.touchedAt()).toBe(start + 1);
  up(touch(1, button));
  expect(taps.touchedAt()).toBeUndefined();
});

test('a tap on a list that scrolls has no second half, one on a button does', () => {
  const below = viewWith({ onStartShouldSetResponder: () => true });
  for (const [first, isSecond] of [
    [list, false],
    [button, true],
  ] as const) {
    down(touch(5, first));
    up(touch(5, first));
    down(touch(5, below));
    expect(taps.isSecond()).toBe(isSecond);
    up(touch(5, below));
    cancel({});
  }
});

test('what only a gesture handler listens to isn’t tapped by the second half of a double tap either', () => {
  const rows = [1, 2].map(() => viewWith({ onStartShouldSetResponder: () => true }));
  const answers = rows.map((row) => {
    down(touch(7, row));
    // The handler takes the touch for itself before it tells of a tap.
    cancel({});
    return taps.isSecond();
  });
  expect(answers).toEqual([false, true]);
});

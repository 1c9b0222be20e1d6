import { beforeEach, expect, test } from 'vitest';
import { taps } from './taps.native';

type Handler = (event: object) => void;
const { onStartShouldSetResponderCapture: down, onTouchEndCapture: up } = taps.guard as Record<
  'onStartShouldSetResponderCapture' | 'onTouchEndCapture',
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

import { expect, test } from 'vitest';
import { type Pressed, secondTapRule, type Touch } from './secondTapRule';

type Node = { isConnected: boolean; parentElement: Pressed | null };
const view = (parentElement: Pressed | null = null): Node => ({ isConnected: true, parentElement });

const page = view();
const plus = view(page);
const pay = view(page);
const gone = view(page);

const touch: Touch = { finger: 0, x: 100, y: 500, at: 1000, on: plus, name: 'More' };

/** A tap of 50 ms. The answer to it tells whether it presses nothing. */
function tap(rule: ReturnType<typeof secondTapRule>, own: Partial<Touch> = {}) {
  const tapped = { ...touch, ...own };
  const isSecond = rule.isSecond(tapped);
  rule.lift({ ...tapped, at: tapped.at + 50 });
  return isSecond;
}

test.each<[string, Partial<Touch>, boolean]>([
  ['a button that has come under the finger presses nothing', { on: pay, name: 'Pay' }, true],
  ['so does one of the same name on the next page', { on: pay }, true],
  ['a recycled row that shows something else is another one', { name: 'Less' }, true],
  ['the same button is pressed twice', {}, false],
  ['half a second later it is a tap of its own', { on: pay, at: 1450 }, false],
  ['a second thumb presses another button', { on: pay, x: 145 }, false],
  ['what takes no press is something else too', { on: null, name: '' }, true],
])('%s', (_, own, isDropped) => {
  const rule = secondTapRule();
  tap(rule);
  expect(tap(rule, { at: 1200, ...own })).toBe(isDropped);
});

test('a button that was drawn anew in its place is still the same, one that left with its page isn’t', () => {
  const rule = secondTapRule();
  tap(rule, { on: gone });
  gone.isConnected = false;
  expect(tap(rule, { at: 1200, on: view(page) })).toBe(false);
  expect(tap(rule, { at: 1400, on: view(view()) })).toBe(true);
});

test.each([
  ['of a burst only the first tap presses', 150, [true, false, false, false, false]],
  ['so of a slower one', 300, [true, false, false]],
  ['steady taps aren’t all swallowed', 400, [true, false, true, false, true]],
  ['each slow tap presses', 500, [true, true, true, true]],
])('%s', (_, pause, presses) => {
  const rule = secondTapRule();
  let back = view(view());
  const answers = presses.map((_press, index) => {
    const isPressed = !tap(rule, { on: back, at: 1000 + index * pause });
    // The page before has such a button too.
    if (isPressed) back = view(view());
    return isPressed;
  });
  expect(answers).toEqual(presses);
});

test('a tap that pressed nothing has no second half', () => {
  const rule = secondTapRule();
  expect(tap(rule, { on: null, name: '', y: 490 })).toBe(false);
  expect(tap(rule, { at: 1200 })).toBe(false);
});

test('a scroll isn’t a tap', () => {
  const rule = secondTapRule();
  rule.isSecond(touch);
  rule.cancel();
  expect(tap(rule, { at: 1200, on: pay })).toBe(false);
  rule.isSecond({ ...touch, at: 2000 });
  rule.lift({ ...touch, y: 488, at: 2100 });
  expect(tap(rule, { at: 2200, on: pay })).toBe(false);
});

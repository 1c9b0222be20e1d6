import type { GestureResponderEvent, ViewProps } from 'react-native';
import { type Pressed, secondTapRule } from './secondTapRule';
import type { Taps } from './taps.types';

/** React Native keeps a view's properties here, and has no public way to ask for them. */
type View = Pressed & {
  parentElement: View | null;
  textContent: string;
  __internalInstanceHandle?: {
    stateNode?: { canonical?: { currentProps?: Record<string, unknown> } };
  };
};

const propsOf = (view: View) =>
  view.__internalInstanceHandle?.stateNode?.canonical?.currentProps ?? {};

/** The view that would take the press. A list that scrolls is asked too, and leaves it to others. */
function pressedView(event: GestureResponderEvent): View | null {
  const takesPress = (one: View) =>
    (propsOf(one) as ViewProps).onStartShouldSetResponder?.(event) === true;
  let view = event.target as unknown as View | null;
  while (view && !takesPress(view)) view = view.parentElement;
  return view;
}

const rule = secondTapRule();
let isSecond = false;
/** The finger that is on a button, and since when. */
let pressing: { finger: number; at: number } | undefined;

const placeOf = ({ nativeEvent }: GestureResponderEvent) => ({
  finger: Number(nativeEvent.identifier),
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
});

/** The app hears of a touch within this time, in milliseconds. */
const LATEST = 1000;

/**
 * A touch has the time of `performance`, and a busy app hears of it late. Should a phone's two clocks ever differ,
 * what has stood on the screen for a while can still be paid.
 */
const timeOf = ({ at }: { at: number }) => Math.max(at, performance.now() - LATEST);

export const taps: Taps = {
  guard: {
    // It is asked before all views inside, and keeps a second tap from them. It doesn't claim the touch for
    // itself: what scrolls inside would stand still then.
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      const on = pressedView(event);
      const name = on ? String(propsOf(on).accessibilityLabel ?? on.textContent) : '';
      const place = placeOf(event);
      if (event.nativeEvent.touches.length === 1) pressing = undefined;
      // While one finger is on a button, another presses none. One that rests beside them hinders nobody.
      if (on && propsOf(on).onClick) pressing ??= { finger: place.finger, at: timeOf(place) };
      isSecond = rule.isSecond({ ...place, on, name });
      if (isSecond) event.stopPropagation();
      return false;
    },
    // By now the press has been answered.
    onTouchEndCapture(event: GestureResponderEvent) {
      const place = placeOf(event);
      if (pressing?.finger === place.finger) pressing = undefined;
      rule.lift(place);
    },
    onTouchCancelCapture() {
      pressing = undefined;
      rule.cancel();
    },
  },
  isSecond() {
    // A gesture handler has taken the touch away from here, and then found a tap.
    rule.resume(performance.now());
    return isSecond;
  },
  touchedAt: () => pressing?.at,
};

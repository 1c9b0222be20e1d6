import type { GestureResponderEvent } from 'react-native';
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

/** The view that would take the press. */
function pressedView(touched: View): View | null {
  let view: View | null = touched;
  while (view && !propsOf(view).onStartShouldSetResponder) view = view.parentElement;
  return view;
}

const rule = secondTapRule();
let isSecond = false;
let touchedAt: number | undefined;

const placeOf = ({ nativeEvent }: GestureResponderEvent) => ({
  finger: Number(nativeEvent.identifier),
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
});

export const taps: Taps = {
  guard: {
    // It is asked before all views inside, and keeps a second tap from them. It doesn't claim the touch for
    // itself: what scrolls inside would stand still then.
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      if (event.nativeEvent.touches.length === 1) touchedAt = performance.now();
      const on = pressedView(event.target as unknown as View);
      const name = on ? String(propsOf(on).accessibilityLabel ?? on.textContent) : '';
      isSecond = rule.isSecond({ ...placeOf(event), on, name });
      if (isSecond) event.stopPropagation();
      return false;
    },
    // By now the press has been answered.
    onTouchEndCapture(event: GestureResponderEvent) {
      if (event.nativeEvent.touches.length === 0) touchedAt = undefined;
      rule.lift(placeOf(event));
    },
    onTouchCancelCapture() {
      touchedAt = undefined;
      rule.cancel();
    },
  },
  isSecond: () => isSecond,
  touchedAt: () => touchedAt,
};

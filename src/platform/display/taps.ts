import { secondTapRule } from './secondTapRule';
import type { Taps } from './taps.types';

/** React Native's views for a browser mark with it whatever takes a press, but also pages and lists. */
const PRESSABLE = '[tabindex], a, button, input, select, textarea';
const FIELD = 'input, select, textarea';

/** What takes the press there. Over a button, and all that is in it, a mouse has a hand. */
const pressedElement = (touched: Element) =>
  touched.matches(FIELD) || getComputedStyle(touched).cursor === 'pointer'
    ? touched.closest(PRESSABLE)
    : null;

const rule = secondTapRule();
let isMouse = false;
let isSecond = false;
let touchedAt = 0;

const placeOf = ({ pointerId, clientX, clientY, timeStamp }: PointerEvent) => ({
  finger: pointerId,
  x: clientX,
  y: clientY,
  at: timeStamp,
});

function noteTouch(event: PointerEvent) {
  if (event.isPrimary) touchedAt = performance.now();
  isMouse = event.pointerType === 'mouse';
  const on = pressedElement(event.target as Element);
  const name = on?.getAttribute('aria-label') ?? on?.textContent ?? '';
  isSecond = rule.isSecond({ ...placeOf(event), on, name });
}

/** The browser counts a mouse's clicks itself. That of a key or a screen reader has the number 0. */
const isPressOfPointer = ({ type, detail }: UIEvent) =>
  type === 'touchstart' || detail > (isMouse ? 1 : 0);

function dropSecond(event: UIEvent) {
  if (!isSecond || !isPressOfPointer(event)) return;
  event.stopImmediatePropagation();
  // Else a field would still take the focus, and a link would open. A touch may go on to scroll.
  if (event.type !== 'touchstart') event.preventDefault();
}

if (typeof document !== 'undefined') {
  addEventListener('pointerdown', noteTouch, true);
  addEventListener('pointerup', (event) => rule.lift(placeOf(event)), true);
  addEventListener('pointercancel', rule.cancel, true);
  for (const type of ['touchstart', 'mousedown', 'click'] as const)
    addEventListener(type, dropSecond, true);
}

export const taps: Taps = {
  guard: {},
  isSecond: () => isSecond,
  touchedAt() {
    const answered = typeof window === 'undefined' ? undefined : window.event;
    return answered?.type === 'click' && (answered as UIEvent).detail > 0 ? touchedAt : undefined;
  },
};

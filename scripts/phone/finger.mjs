// Finds views as a member does, and touches them or types into them.
import { nativeViews } from './parts.mjs';
import { textOf } from './screen.mjs';

const isText = ({ name }) => name === 'RCTText' || name === 'RCTVirtualText';

const isWithin = (view, holds) =>
  view !== undefined && (holds(view.props) || isWithin(view.parent, holds));

const conceals = (props) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants';

const takesNoPress = ({ accessibilityState }) =>
  accessibilityState?.busy || accessibilityState?.disabled;

const isLabelled = ({ props }, label) => props.accessibilityLabel?.includes(label);

const uncovered = (screen) => screen.views().filter((view) => !isWithin(view, conceals));

/** @returns {string[]} */
export const shownTexts = (screen) =>
  uncovered(screen)
    .filter(({ name }) => name === 'RCTText')
    .map((view) => textOf(view).replaceAll(/\s+/g, ' '));

/** On a phone nothing scrolls inside the view that has claimed the touch. */
const isHeld = (view, responder, scrolls = false) =>
  view !== undefined &&
  ((scrolls && view.tag === responder) ||
    isHeld(view.parent, responder, scrolls || /ScrollView$/.test(view.name)));

let pressedAt = 0;
let pageY = 0;

/** For the next press, in milliseconds after the last one. It comes at the same place. */
export const QUICKLY = 200;
/** Between any other press and the last one, as between buttons: it isn't half of a double tap. */
const APART = 50;

/**
 * Says whether there was something to press. A dialog of the system takes every press. The finger has a clock of
 * its own, since the machine may be busy.
 */
export function press(screen, label, pause) {
  if (screen.dialog) return screen.dialog(label);
  const lift = touch(screen, label, pause);
  lift?.();
  return lift !== undefined;
}

/** Puts the finger down where there is something to press. What it gives lifts it. */
export function touch(screen, label, pause) {
  const view = uncovered(screen).findLast(
    (one) => (isText(one) && textOf(one).includes(label)) || isLabelled(one, label),
  );
  if (!view || isWithin(view, takesNoPress)) return undefined;
  if (pause) pressedAt += pause;
  else {
    pressedAt = performance.now();
    pageY = APART - pageY;
  }
  const place = { pageX: 5, pageY, locationX: 5, locationY: 5 };
  const finger = { identifier: 0, target: view.tag, timestamp: pressedAt, ...place };
  screen.fire(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
  if (isHeld(view, screen.responder)) throw new Error(`Nothing can be scrolled from "${label}"`);
  return () =>
    screen.fire(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
}

/** Says whether there was such a field. */
export function type(screen, text, label) {
  const own = uncovered(screen).find(({ name }) => nativeViews[name]?.labels?.includes(label));
  if (own) {
    nativeViews[own.name].typed(own, screen, label, text);
    return true;
  }
  const field = uncovered(screen).find(
    (one) => /TextInput/.test(one.name) && isLabelled(one, label),
  );
  if (!field) return false;
  screen.fire(field, 'topFocus');
  screen.fire(field, 'topChange', {
    text,
    eventCount: (field.props.mostRecentEventCount ?? 0) + 1,
  });
  return true;
}

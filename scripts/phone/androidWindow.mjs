// Which of the mounted views Android has in its window, and where: after `ViewShadowNode.cpp` of React
// Native, and `ScreenContainer.kt` and `ScreenStack.kt` of React Native Screens.

import { nativeViews } from './parts.mjs';

const TOUCH_EVENT = /^on(Click|Pointer|Touch|Responder|(Start|Move)Should|ShouldBlock)/;

/** A view that does nothing but group others is left out: they go into the next one around it. */
function isLeftOut({ name, props }) {
  return (
    name === 'RCTView' &&
    props.collapsable !== false &&
    !['none', 'box-only'].includes(props.pointerEvents) &&
    (props.opacity ?? 1) === 1 &&
    (props.importantForAccessibility ?? 'auto') === 'auto' &&
    (props.overflow ?? 'visible') === 'visible' &&
    (props.zIndex ?? undefined) === undefined &&
    props.display !== 'none' &&
    !OWN_VIEW.some((prop) => props[prop]) &&
    !Object.keys(props).some((prop) => TOUCH_EVENT.test(prop) && props[prop])
  );
}

const OWN_VIEW = [
  ...[
    'accessible',
    'accessibilityElementsHidden',
    'accessibilityOrder',
    'accessibilityViewIsModal',
  ],
  ...['elevation', 'filter', 'isolation', 'mixBlendMode', 'nativeID', 'removeClippedSubviews'],
  ...['shadowColor', 'transform'],
];

const isTranslucent = ({ props: { stackPresentation = '' } }) =>
  /transparent|formSheet/i.test(stackPresentation);

/** A screen leaves the window when another covers it, or another tab is open. */
function isCovered(screen) {
  if (!/^RNS(Modal)?Screen$/.test(screen.name)) return false;
  if (screen.props.activityState === 0) return true;
  const screens = screen.parent?.children ?? [];
  return (
    screen.parent?.name === 'RNSScreenStack' &&
    screens
      .slice(screens.indexOf(screen) + 1)
      .some((above) => above.props.activityState !== 0 && !isTranslucent(above))
  );
}

/** The views around it, as long as it is in the window. */
function placeOf(view) {
  const around = [];
  for (let outer = view; outer; outer = outer.parent) {
    if (isCovered(outer)) return;
    if (outer !== view && !isLeftOut(outer)) around.push(outer.tag);
  }
  return around.join();
}

/** Tells the views that lose something by it when Android takes them off its window and puts them back. */
export function watchWindow(phone) {
  const places = new Map();

  function look(view, { detached, attached }) {
    const [isNew, before, now] = [!places.has(view.tag), places.get(view.tag), placeOf(view)];
    places.set(view.tag, now);
    if (isNew || before === now) return;
    if (before && now)
      phone.fail(`Android detaches ${view.name} for a moment: a view around it has come or gone`);
    if (before) detached?.(view, phone);
    if (now) attached?.(view, phone);
  }

  return (views) => {
    for (const view of views) {
      const part = nativeViews[view.name];
      if (part?.attached) look(view, part);
    }
  };
}

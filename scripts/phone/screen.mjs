import { partly } from './anything.mjs';
import { drawInFrames } from './frames.mjs';

export const windowSize = { width: 390, height: 844 };

/** Nothing is laid out here. A view that doesn't tell its height is given this one. */
const USUAL_HEIGHT = 120;

export const textOf = ({ name, props, children }) =>
  name === 'RCTRawText' ? props.text : children.map(textOf).join('');

/**
 * The tree of native views that React builds. `onMount` hears of each view once, `onChange` of it
 * and of each later version, `onDraw` of all of them, `onCommand` of what the app tells a view to do.
 */
export function createScreen({ system, lacking, onMount, onChange, onDraw, onCommand, later }) {
  let views = [];
  let dispatch;
  const known = new WeakSet();
  const mounted = new Set();
  const measured = new Set();
  const animated = new Map();

  const screen = {
    changedAt: 0,
    /** The tag of the view that has claimed the touch. */
    responder: undefined,
    /** In the order of drawing. Each has `name`, `props`, `children` and `parent`. */
    views: () => views,
    fire: (view, event, details) => dispatch(view.handle, event, { target: view.tag, ...details }),
    /** What an animation sets holds over what React sets. */
    animate({ tag }, props) {
      animated.set(tag, { ...animated.get(tag), ...props });
      const view = views.find((one) => one.tag === tag);
      if (view) Object.assign(view.props, props);
    },
    measure: (view) => ({ ...frameOf(view), pageX: 0, pageY: 0 }),
  };

  const android =
    system === 'android' &&
    drawInFrames({
      mount,
      run({ tag }, name, args) {
        const view = views.find((one) => one.tag === tag);
        if (view) onCommand(view, name, args);
        return view !== undefined;
      },
      later,
    });

  function mount(roots) {
    views = flatten(roots);
    screen.changedAt = Date.now();
    for (const view of views.filter((one) => !known.has(one))) {
      known.add(view);
      Object.assign(view.props, animated.get(view.tag));
      onChange(view);
      if (isFirstTime(mounted, view)) later(() => onMount(view));
      if (view.props.onLayout && isFirstTime(measured, view))
        later(() => screen.fire(view, 'topLayout', { layout: frameOf(view) }));
    }
    onDraw(views);
  }

  const clone = (view, children, props) => ({
    ...view,
    children,
    props: { ...view.props, ...props },
  });

  const manager = partly({
    createNode(tag, name, _root, props, handle) {
      if (name === lacking) throw new Error(`This phone has no view named ${name}`);
      return {
        ...{ tag, name, handle, props: { ...props }, children: [] },
        // By this Worklets knows a native object, which it hands to the UI thread without copying.
        REANIMATED_MAGIC_KEY: true,
      };
    },
    cloneNode: (view) => clone(view, [...view.children]),
    cloneNodeWithNewProps: (view, props) => clone(view, [...view.children], props),
    cloneNodeWithNewChildren: (view) => clone(view, []),
    cloneNodeWithNewChildrenAndProps: (view, props) => clone(view, [], props),
    appendChild: (view, child) => view.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set, child) => set.push(child),
    completeRoot: (_root, set) => (android ? android.mount(set) : mount(set)),
    dispatchCommand: android ? android.command : onCommand,
    setIsJSResponder({ tag }, isResponder) {
      screen.responder = isResponder ? tag : undefined;
    },
    registerEventHandler(handler) {
      dispatch = handler;
    },
    measure: (view, done) => done(0, 0, frameOf(view).width, frameOf(view).height, 0, 0),
    measureInWindow: (view, done) => done(...Object.values(frameOf(view))),
    measureLayout: (view, _outer, _failed, done) => done(...Object.values(frameOf(view))),
    unstable_DefaultEventPriority: 32,
    unstable_getCurrentEventPriority: () => 32,
  });

  return { screen, manager };
}

const isFirstTime = (tags, { tag }) => !tags.has(tag) && Boolean(tags.add(tag));

function flatten(views, parent, all = []) {
  for (const view of views) {
    view.parent = parent;
    all.push(view);
    flatten(view.children, view, all);
  }
  return all;
}

function frameOf({ props: { width, height, flex, flexGrow, position } }) {
  const fills = flex > 0 || flexGrow > 0 || position === 'absolute';
  const guessed = fills ? windowSize.height : USUAL_HEIGHT;
  return {
    x: 0,
    y: 0,
    width: typeof width === 'number' ? width : windowSize.width,
    height: typeof height === 'number' ? height : guessed,
  };
}

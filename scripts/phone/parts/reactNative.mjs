import { textOf, windowSize } from '../screen.mjs';
import { versionOf } from '../versions.mjs';

const scale = 3;
const window = { ...windowSize, scale, fontScale: 1 };
const inPixels = { ...window, width: window.width * scale, height: window.height * scale };

/** A recycling list whose rows measure nothing draws all of them. This makes it some forty. */
const ROW_HEIGHT = 30;

const [major, minor, patch] = versionOf('react-native').split('.').map(Number);
const reactNativeVersion = { major, minor, patch };

const unchangedFlags = new Proxy({}, { get: () => () => undefined, has: () => true });

/**
 * A phone's requests travel on other threads. Here they and the backend share the app's, and would
 * crawl behind its idle work.
 */
function whenIdle(task, phone, latest) {
  const look = () => {
    if (phone.network.isBusy() && Date.now() < latest) phone.later(look, 10);
    else task();
  };
  phone.later(look);
}

export const modules = ({ system, fail, later, network, screen }) => ({
  PlatformConstants: {
    getConstants: () => ({
      Version: 35,
      osVersion: '18.0',
      isTesting: false,
      reactNativeVersion,
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions:
        system === 'android'
          ? { windowPhysicalPixels: inPixels, screenPhysicalPixels: inPixels }
          : { window, screen: window },
      // As the generated project has it.
      isEdgeToEdge: system === 'android',
    }),
  },
  // A library that did the same for older versions.
  RNEdgeToEdge: null,
  I18nManager: { getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }) },
  AppState: { getConstants: () => ({ initialAppState: 'active' }) },
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 'black' }),
    setStyle: () => system === 'ios' && fail('Only a screen can style the status bar of an iPhone'),
  },
  ExceptionsManager: { reportException: ({ message }) => fail(message) },
  // Nothing is laid out, so every view is found in the window's corner.
  NativeDOMCxx: {
    getParentNode: ({ parent }) => parent?.handle,
    isConnected: ({ tag }) => screen.views().some((view) => view.tag === tag),
    getTextContent: textOf,
    measure: (_view, done) => done(0, 0, windowSize.width, 0, 0, 0),
    measureInWindow: (_view, done) => done(0, 0, windowSize.width, 0),
    measureLayout: ({ props }, _outer, _failed, done) =>
      done(0, 0, windowSize.width, props.flex > 0 ? windowSize.height : ROW_HEIGHT),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (task, { timeout = 500 } = {}) =>
      whenIdle(task, { later, network }, Date.now() + timeout),
  },
  NativePerformanceCxx: null,
  NativeReactNativeFeatureFlagsCxx: unchangedFlags,
});

export const views = {
  // On an iPhone it stays until the system has moved it out of sight.
  RCTModalHostView: {
    changed(view, { screen, later }) {
      if (view.props.visible === false) later(() => screen.fire(view, 'topDismiss'));
    },
  },
};

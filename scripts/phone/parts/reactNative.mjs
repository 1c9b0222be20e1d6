import { windowSize } from '../screen.mjs';

const window = { ...windowSize, scale: 3, fontScale: 1 };

const unchangedFlags = new Proxy({}, { get: () => () => undefined, has: () => true });

export const modules = ({ system, fail, later }) => ({
  PlatformConstants: {
    getConstants: () => ({
      Version: 35,
      osVersion: '18.0',
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 85, patch: 3 },
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions:
        system === 'android'
          ? { windowPhysicalPixels: window, screenPhysicalPixels: window }
          : { window, screen: window },
    }),
  },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 'black' }) },
  ExceptionsManager: { reportException: ({ message }) => fail(message) },
  LinkingManager: { getInitialURL: async () => null },
  IntentAndroid: { getInitialURL: async () => null },
  Networking: { clearCookies: (done) => done(true) },
  // Nothing is laid out, so every view is found in the window's corner.
  NativeDOMCxx: { measureInWindow: (_view, done) => done(0, 0, windowSize.width, 0) },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: { requestIdleCallback: later },
  NativePerformanceCxx: null,
  NativeReactNativeFeatureFlagsCxx: unchangedFlags,
});

// A phone on which only the app's own script is real. Most of the system answers with nothing in
// particular; what the app reads of it stands below.
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';

const missing = readFileSync(new URL('phoneEngine.mjs', import.meta.url), 'utf8');

/** Can be read, called and created, to any depth. */
function anything() {
  const target = class {};
  return new Proxy(target, {
    get(_, key) {
      if (Object.hasOwn(target, key)) return target[key];
      if (key === Symbol.toPrimitive) return (hint) => (hint === 'number' ? 1 : 'text');
      if (key === Symbol.iterator) return function* () {};
      return key === 'then' || key === '__esModule' ? undefined : anything();
    },
    has: () => true,
    apply: anything,
    construct: anything,
  });
}

/** Has the named members, and anything else. */
const partly = (members) =>
  new Proxy(members, {
    get: (_, key) => (key in members ? members[key] : anything()),
    has: () => true,
  });

const window = { width: 390, height: 844, scale: 3, fontScale: 1 };

/** The parts of the system that the app reads something of. */
const partsOf = (system) => ({
  DeviceInfo: partly({
    getConstants: () => ({
      Dimensions:
        system === 'android'
          ? { windowPhysicalPixels: window, screenPhysicalPixels: window }
          : { window, screen: window },
    }),
  }),
  RNCSafeAreaContext: partly({
    getConstants: () => ({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, ...window },
        insets: { top: 47, right: 0, bottom: 34, left: 0 },
      },
    }),
  }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: { requestIdleCallback: (task) => setTimeout(task, 0) },
  RNCNetInfo: partly({
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
  }),
  PlatformLocalStorage: partly({
    multiGet: (_, done) => done(null, []),
    getAllKeys: (done) => done(null, []),
  }),
  BrazeReactBridge: partly({ getInitialPushPayload: (done) => done(null, null) }),
  EXDevLauncher: undefined,
  ExpoApplication: { applicationId: 'com.savora.app', nativeApplicationVersion: '1.0.0' },
  ExpoCrypto: partly({ randomUUID: () => crypto.randomUUID() }),
  ExpoLocation: partly({
    getForegroundPermissionsAsync: async () => ({ granted: true }),
    getCurrentPositionAsync: async () => ({
      coords: { latitude: 40.73, longitude: -73.99, accuracy: 5 },
    }),
  }),
});

/** The key-value stores by id, with what they hold at first. */
function openStores(kept) {
  const stores = new Map();
  const open = (id = 'default') => {
    const values = new Map(Object.entries(kept[id] ?? {}));
    const listeners = new Set();
    const changed = (key) => {
      for (const listener of listeners) listener(key);
    };
    const read = (type) => (key) => (typeof values.get(key) === type ? values.get(key) : undefined);
    return {
      getString: read('string'),
      getNumber: read('number'),
      getBoolean: read('boolean'),
      getAllKeys: () => [...values.keys()],
      clearAll: () => values.clear(),
      set(key, value) {
        values.set(key, value);
        changed(key);
      },
      remove(key) {
        values.delete(key);
        changed(key);
      },
      addOnValueChangedListener(listener) {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
    };
  };
  return ({ id } = {}) => {
    if (!stores.has(id)) stores.set(id, open(id));
    return stores.get(id);
  };
}

/** Takes down what is drawn. */
function createScreen(texts) {
  const draw = (props) => {
    if (props?.text) texts.add(props.text);
    return { props };
  };
  const redraw = ({ props }, next) => draw({ ...props, ...next });
  return partly({
    createNode: (_tag, _view, _root, props) => draw(props),
    cloneNode: redraw,
    cloneNodeWithNewChildren: (node) => redraw(node),
    cloneNodeWithNewProps: redraw,
    cloneNodeWithNewChildrenAndProps: (node, _, props) => redraw(node, props),
    unstable_DefaultEventPriority: 32,
    unstable_getCurrentEventPriority: () => 32,
  });
}

/**
 * Starts a bundle as a phone of that system would. `kept` is what its stores hold, by id and key.
 * The sets fill as the app draws, and as things go wrong.
 */
export function startOnPhone({ bundle, system, kept = {} }) {
  const texts = new Set();
  const problems = new Set();
  const parts = partsOf(system);
  const part = (name) => (name in parts ? parts[name] : anything());
  const modules = new Proxy({}, { get: (_, name) => part(name), has: () => true });
  const callable = {};

  const phone = createContext({
    ...{ atob, btoa, console, queueMicrotask, TextEncoder },
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
    requestAnimationFrame: (task) => setTimeout(() => task(Date.now()), 16),
    cancelAnimationFrame: clearTimeout,
    performance: { now: () => performance.now() },
    HermesInternal: partly({ getRuntimeProperties: () => ({}) }),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, make) => {
      callable[name] = make;
    },
    __turboModuleProxy: part,
    nativeModuleProxy: modules,
    __workletsModuleProxy: anything(),
    __reanimatedModuleProxy: anything(),
    nativeFabricUIManager: createScreen(texts),
    nativeLoggingHook: (text, level) => level > 2 && problems.add(text),
  });
  phone.global = phone;
  parts.NitroModules = {
    install() {
      phone.NitroModulesProxy = partly({
        createHybridObject: () => partly({ createMMKV: openStores(kept) }),
        isHybridObject: () => false,
      });
    },
  };
  runInContext(
    `class EventEmitter { addListener() { return { remove() {} }; } removeAllListeners() {} }
    class NativeModule extends EventEmitter {}
    class SharedObject extends EventEmitter { release() {} }
    class SharedRef extends SharedObject {}
    var expo = { EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig: () => null };`,
    phone,
  );
  phone.expo.modules = modules;
  runInContext(missing, phone);

  runInContext(readFileSync(bundle, 'utf8'), phone, { filename: `${system}.js` });
  // The signal to give up is one of the phone's own, which the network here doesn't know.
  const request = (address, options) => fetch(address, { ...options, signal: undefined });
  Object.defineProperty(phone, 'fetch', { value: request });
  try {
    callable.AppRegistry().runApplication('main', { rootTag: 1, fabric: true });
  } catch (failure) {
    problems.add(String(failure));
  }
  return { texts, problems };
}

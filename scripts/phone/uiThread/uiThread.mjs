// The second script engine of a phone, in which worklets run and animations move.
import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { partly } from '../anything.mjs';
import { startEngine } from '../engine.mjs';
import { versionOf } from '../versions.mjs';
import { serializers, unpack } from './serializables.mjs';

const UI_RUNTIME = 2;

function flagsOf(library) {
  const flags = JSON.parse(
    readFileSync(`node_modules/${library}/src/featureFlags/staticFlags.json`, 'utf8'),
  );
  return (name) => flags[name];
}

const workletsFlags = flagsOf('react-native-worklets');
const reanimatedFlags = flagsOf('react-native-reanimated');

/** Gives the app's thread the native sides of Worklets and Reanimated. */
export function startUiThread(phone, requestAnimationFrame) {
  const { global: app, screen, later } = phone;
  const ui = startEngine();

  function workletsOf(home) {
    const schedule = (worklet) => later(() => unpack(worklet, ui)());
    const call = (plain, given) => unpack(plain, app)(...(given ? unpack(given, app) : []));
    const runNow = (worklet) => {
      const result = unpack(worklet, ui)();
      return result && unpack(result, home);
    };
    return partly({
      ...serializers(home, ui),
      scheduleOnUI: (worklets) =>
        later(() => {
          for (const worklet of unpack(worklets, ui)) worklet();
        }),
      scheduleOnRN: (plain, given) => later(() => call(plain, given)),
      handlePromise: (settle, value) => later(() => unpack(settle, app)(unpack(value, app))),
      scheduleOnRuntimeWithId: (_id, worklet) => schedule(worklet),
      runOnUISync: runNow,
      runOnRuntimeSyncWithId: (_id, worklet) => runNow(worklet),
      getStaticFeatureFlag: workletsFlags,
    });
  }

  const ownSerializers = Object.entries(serializers(ui, ui)).map(([name, make]) => [
    `_${name}`,
    make,
  ]);
  Object.assign(ui, Object.fromEntries(ownSerializers), {
    global: ui,
    _WORKLET: true,
    __RUNTIME_KIND: UI_RUNTIME,
    __DEV__: false,
    __workletsModuleProxy: workletsOf(ui),
    performance: app.performance,
    __nativeRequestAnimationFrame: requestAnimationFrame,
    _scheduleTimeoutCallback: (delay, id) => later(() => ui.__runTimeoutCallback(id), delay),
    _toString: String,
    _getAnimationTimestamp: app.performance.now,
    _updateProps(operations) {
      for (const { shadowNodeWrapper, updates } of operations)
        screen.animate(shadowNodeWrapper, updates);
    },
    _measure: screen.measure,
    _dispatchCommand() {},
    _maybeFlushUIUpdatesQueue() {},
  });
  app._WORKLETS_VERSION_CPP = versionOf('react-native-worklets');
  app._REANIMATED_VERSION_CPP = versionOf('react-native-reanimated');
  phone.installWorklets = () => {
    app.__workletsModuleProxy = workletsOf(app);
    // The library's script brings along what the UI thread runs first: code, address and source map.
    app.__workletsModuleProxy.loadUnpackers = (...texts) => {
      for (let at = 0; at < texts.length; at += 3) new Script(`(${texts[at]})()`).runInContext(ui);
    };
  };
  const handlers = new Map();
  let lastHandler = 0;
  app.__reanimatedModuleProxy = partly({
    registerEventHandler(worklet, eventName, tag) {
      lastHandler += 1;
      handlers.set(lastHandler, { worklet, eventName, tag });
      return lastHandler;
    },
    unregisterEventHandler: (id) => handlers.delete(id),
    applyCSSAnimations({ tag }, _component, { newAnimationSettings, settingsUpdates }) {
      for (const { playState } of Object.values({ ...newAnimationSettings, ...settingsUpdates }))
        if (playState) phone.motions.set(tag, playState);
    },
    markNodeAsRemovable: ({ tag }) => phone.motions.delete(tag),
    getStaticFeatureFlag: reanimatedFlags,
    getSettledUpdates: () => [],
  });

  /** Hands a view's event to the worklets that wait for it. */
  return function fireOnUiThread(view, name, event) {
    for (const { worklet, eventName, tag } of handlers.values())
      if (tag === view.tag && eventName === name)
        unpack(worklet, ui)(app.performance.now(), { ...event, eventName });
  };
}

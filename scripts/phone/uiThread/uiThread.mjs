// The second script engine of a phone, in which worklets run and animations move.
import { readdirSync, readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { partly } from '../anything.mjs';
import { startEngine } from '../engine.mjs';
import { versionOf } from '../versions.mjs';
import { serializers, unpack } from './serializables.mjs';

const UI_RUNTIME = 2;

/** The scripts that the library's native side runs first. They stand in its C++ files as texts. */
const resources = 'node_modules/react-native-worklets/Common/cpp/worklets/Resources';
const unpackers = readdirSync(resources)
  .filter((file) => file.endsWith('.cpp'))
  .map(
    (file) =>
      /R"DELIMITER__\((.*)\)DELIMITER__"/s.exec(readFileSync(`${resources}/${file}`, 'utf8'))[1],
  )
  .map((code) => new Script(code));

function flagsOf(library) {
  const flags = JSON.parse(
    readFileSync(`node_modules/${library}/src/featureFlags/staticFlags.json`, 'utf8'),
  );
  return (name) => flags[name];
}

const workletsFlags = flagsOf('react-native-worklets');
const reanimatedFlags = flagsOf('react-native-reanimated');

/** Gives the app's thread the native sides of Worklets and Reanimated. */
export function startUiThread({ global: app, screen, later }, requestAnimationFrame) {
  const ui = startEngine();

  function workletsOf(home) {
    const schedule = (worklet) => later(() => unpack(worklet, ui)());
    const runNow = (worklet) => {
      const result = unpack(worklet, ui)();
      return result && unpack(result, home);
    };
    return partly({
      ...serializers(home, ui),
      scheduleOnUI: schedule,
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
    requestAnimationFrame,
    _toString: String,
    _scheduleRemoteFunctionOnJS: (plain, given) =>
      later(() => unpack(plain, app)(...(given ? unpack(given, app) : []))),
    _getAnimationTimestamp: app.performance.now,
    _updateProps(operations) {
      for (const { shadowNodeWrapper, updates } of operations)
        screen.animate(shadowNodeWrapper, updates);
    },
    _measure: screen.measure,
    _dispatchCommand() {},
    _maybeFlushUIUpdatesQueue() {},
  });
  for (const script of unpackers) script.runInContext(ui);

  app._WORKLETS_VERSION_CPP = versionOf('react-native-worklets');
  app._REANIMATED_VERSION_CPP = versionOf('react-native-reanimated');
  app.__workletsModuleProxy = workletsOf(app);
  const handlers = new Map();
  let lastHandler = 0;
  app.__reanimatedModuleProxy = partly({
    registerEventHandler(worklet, eventName, tag) {
      lastHandler += 1;
      handlers.set(lastHandler, { worklet, eventName, tag });
      return lastHandler;
    },
    unregisterEventHandler: (id) => handlers.delete(id),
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

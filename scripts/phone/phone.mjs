// A phone on which only the app's own script is real.
import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { watchWindow } from './androidWindow.mjs';
import { partly } from './anything.mjs';
import { startEngine } from './engine.mjs';
import { createNetwork } from './network.mjs';
import { expoViewConfig, nativeModules, nativeViews, viewConfig } from './parts.mjs';
import { createScreen } from './screen.mjs';
import { createTimers } from './timers.mjs';
import { readWorklets } from './uiThread/readWorklets.mjs';
import { startUiThread } from './uiThread/uiThread.mjs';
import { faultOf } from './viewFaults.mjs';

const WARNING_LEVEL = 2;
/** React Native numbers the roots of its trees so, and the views between them. */
const ROOT_TAG_STEP = 10;
/**
 * The navigator says this in a development build, of what the app does on purpose: routes take whole
 * records and are never saved, and the wallet's tab and its first screen have one name.
 */
const INTENDED =
  /^(Non-serializable values were found|Found screens with the same name.*\s+.*Wallet > Wallet)/;

export const compile = (file) => new Script(readFileSync(file, 'utf8'), { filename: file });

const withoutWhatPhonesLack = compile('scripts/phoneEngine.mjs');

const expoClasses = new Script(`
  class EventEmitter { addListener() { return { remove() {} }; } removeAllListeners() {} }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  ({ EventEmitter, NativeModule, SharedObject, SharedRef })`);

/** What outlasts a start of the app: the key-value stores by id and key, and the keychain. */
export const emptyStorage = (stores = {}) => ({
  stores,
  /** @type {Record<string, string | undefined>} */
  storeKeys: {},
  keychain: new Map(),
  /** The services whose key Android's keystore has lost. @type {string[]} */
  lostKeys: [],
  /** The sites that have left cookies in the web view. @type {Set<string>} */
  pageCookies: new Set(),
  /** Those that have saved something else there. @type {Set<string>} */
  pageData: new Set(),
  /** A full phone writes nothing more. */
  isFull: false,
});

/**
 * Starts a compiled bundle. `faults` fills as things go wrong. The `lock` is "now", or "since the
 * start": the phone hasn't been unlocked yet. A push starts the app without a window. A link waits for
 * the app, or was followed before the app restarted itself. A phone that is `lacking` a view can't draw
 * what needs it, and nobody complains of what follows from that.
 *
 * @param {{ bundle: Script, system: string, storage: ReturnType<typeof emptyStorage>,
 *   lock?: 'now' | 'since the start', hasWindow?: boolean, isInAirplaneMode?: boolean,
 *   waitingLink?: string, followedLink?: string, lacking?: string }} start
 */
export function startPhone({
  bundle,
  system,
  storage,
  lock,
  hasWindow = true,
  isInAirplaneMode = false,
  waitingLink = '',
  followedLink = '',
  lacking,
}) {
  const faults = new Set();
  const fail = (error) => lacking || faults.add(String(error?.stack ?? error));
  const timers = createTimers(fail);
  const network = createNetwork();
  const later = (task, delay = 0) => timers.globals.setTimeout(task, delay);

  const { screen, manager } = createScreen({
    system,
    lacking,
    later,
    onMount: (view) => nativeViews[view.name]?.mounted?.(view, phone),
    onCommand: (view, name, args) => nativeViews[view.name]?.commands?.[name]?.(view, args, phone),
    onChange(view) {
      const fault = faultOf(view, system);
      if (fault) fail(fault);
      nativeViews[view.name]?.changed?.(view, phone);
    },
    onDraw: (views) => system === 'android' && watch(views),
  });

  const callable = {};
  const global = startEngine({
    ...{ atob, btoa, queueMicrotask, TextEncoder, ...timers.globals },
    performance: { now: () => performance.now() },
    HermesInternal: partly({ getRuntimeProperties: () => ({}) }),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, make) => Object.assign(callable, { [name]: make }),
    RN$LegacyInterop_UIManager_getConstants: () =>
      Object.fromEntries(Object.keys(nativeViews).map((name) => [name, viewConfig(name)])),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: viewConfig,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeFabricUIManager: manager,
    nativeLoggingHook: (text, level) =>
      level >= WARNING_LEVEL && !INTENDED.test(text) && fail(text),
    __nativeComponentRegistry__hasComponent: () => true,
  });

  const phone = {
    ...{
      system,
      storage,
      lock,
      hasWindow,
      isInAirplaneMode,
      waitingLink,
      followedLink,
      global,
      screen,
      network,
      faults,
      fail,
      later,
    },
    /** Whether the animations in a view's style are "running" or "paused", by its tag. @type {Map<number, string>} */
    motions: new Map(),
    /** Once the app has restarted itself: "at rest", or "in motion". @type {string | undefined} */
    restarted: undefined,
    /** The addresses that the app has opened in the phone's browser. */
    openedPages: [],
    /** Those that it has handed to the system. */
    openedLinks: [],
    /** What the app lets the system call. */
    call: (name) => callable[name](),
    emit: (event, details) => phone.call('RCTDeviceEventEmitter').emit(event, details),
    /** @type {{ isOn: boolean, said: string[] }} What the app has the screen reader say. */
    reader: { isOn: false, said: [] },
    /** The players of the films that the app holds. */
    films: new Set(),
    /** The splash lies over all that the app draws until the app takes it away. */
    hasSplash: true,
    /** The titles of the notifications on the screen. */
    notifications: [],
    /** How the system draws its keyboards and dialogs. */
    look: 'light',
    /** How Android draws its buttons beneath the app: dark ones stand on a light strip. */
    buttons: 'dark',
    /** Android closes the window of an app that is left by "back", and keeps the rest of it in memory. */
    openAnew(link) {
      global.RN$stopSurface(rootTag);
      rootTag += ROOT_TAG_STEP;
      phone.waitingLink = link;
      draw();
    },
    switchOff: timers.stop,
  };
  const watch = watchWindow(phone);
  let rootTag = 1;
  const draw = () => phone.call('AppRegistry').runApplication('main', { rootTag, fabric: true });

  const modules = nativeModules(phone);
  Object.assign(global, {
    global,
    nativeModuleProxy: modules,
    __turboModuleProxy: (name) => modules[name],
    expo: {
      ...expoClasses.runInContext(global),
      ...{ modules, getViewConfig: expoViewConfig, uuidv4: () => crypto.randomUUID() },
      async reloadAppAsync() {
        const moves = [...phone.motions.values()].includes('running');
        phone.restarted = moves ? 'in motion' : 'at rest';
      },
    },
  });
  withoutWhatPhonesLack.runInContext(global);
  phone.fireOnUiThread = startUiThread(phone, timers.globals.requestAnimationFrame);
  readWorklets(new Script('Function.prototype').runInContext(global), fail);

  try {
    bundle.runInContext(global);
    draw();
  } catch (error) {
    fail(error);
  }
  return phone;
}

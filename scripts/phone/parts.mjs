import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { anything, partly } from './anything.mjs';

const folder = new URL('parts/', import.meta.url);
const load = createRequire(folder);

/**
 * Every file in `parts/` makes up the native side of one subject, after its Swift and Kotlin source:
 *
 * - `modules(phone)` gives native modules by their names. Null: the phone has none of that name.
 * - `views` gives native views by their names: `mounted(view, phone)` and `changed(view, phone)`
 *   may throw or fire events, as may its `commands`, each `(view, args, phone)`. One that loses
 *   something when Android takes it off the window has `attached`, and `detached` too. A view without a
 *   codegen spec, such as those of Expo, lists its `props` and `events`. One with fields of its own
 *   lists their `labels`, and gets `typed(view, screen, label, text)`.
 *
 * What no file names answers every call with nothing in particular.
 */
const parts = readdirSync(folder).map((file) => load(`./${file}`));

export const nativeViews = Object.assign({}, ...parts.map(({ views }) => views));

export function nativeModules(phone) {
  const made = Object.assign({}, ...parts.map(({ modules }) => modules?.(phone)));
  const moduleOf = (name) => (name in made ? made[name] && partly(made[name]) : anything());
  return new Proxy({}, { get: (_, name) => moduleOf(name), has: () => true });
}

/** What the system tells the app of a view whose properties aren't compiled into the bundle. */
export function viewConfig(name) {
  const { props = [], events = [] } = nativeViews[name] ?? {};
  const taken = Object.fromEntries(props.map((prop) => [prop, true]));
  return {
    validAttributes: taken,
    NativeProps: taken,
    directEventTypes: Object.fromEntries(
      events.map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
    ),
  };
}

export const expoViewConfig = (...names) =>
  viewConfig(['ViewManagerAdapter', ...names].filter(Boolean).join('_'));

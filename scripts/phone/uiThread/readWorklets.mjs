// The worklets of drags and scrolls never run here, nor does every branch of the others. So each
// is also read for calls that would throw on the UI thread.

/** A library's worklets bear its name, and guard their calls in ways that reading can't follow. */
const OF_A_LIBRARY = /^function (\w+_)?(reactNative|gorhom|expo)\w*_\w+\(/i;

/** `name(…)`, `name.member(…)`, and a function that is handed to a list's method. */
const CALL =
  /(?<![.\w$])([\w$]+(?:\??\.[\w$]+)*)(?:\?\.)?\(|\.(?:map|forEach|filter|find|some|every|reduce)\(([\w$.]+)[,)]/g;

/** Calls `report` with a fault of each worklet that the app makes from now on. */
export function readWorklets(functionPrototype, report) {
  // The compiler gives a worklet this property last, when it has all that it took from outside.
  Object.defineProperty(functionPrototype, '__initData', {
    set(value) {
      Object.defineProperty(this, '__initData', { value, enumerable: true, writable: true });
      if (OF_A_LIBRARY.test(value.code)) return;
      for (const path of plainCalls(value.code, this.__closure))
        report(`The worklet ${/\w+(?=\()/.exec(value.code)} calls ${path}, which is no worklet`);
    },
  });
}

const plainCalls = (code, captured) =>
  [...code.matchAll(CALL)]
    .map(([, called, handed]) => called ?? handed)
    .filter((path) => isPlainFunction(captured, path.split(/\??\./)));

function isPlainFunction(owner, [name, ...inner]) {
  // Shared values and animated references bring their methods to the other thread.
  if (owner === undefined || owner === null || owner._isReanimatedSharedValue) return false;
  const value = owner[name];
  if (inner.length > 0) return isPlainFunction(value, inner);
  if (typeof value !== 'function' || value.__workletHash || 'observe' in value) return false;
  const isOfTheEngine = String(value).includes('[native code]') && !value.name.startsWith('bound ');
  return !isOfTheEngine;
}

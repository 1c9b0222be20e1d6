/** Can be read, called and created, to any depth. */
export function anything() {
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
export const partly = (members) =>
  new Proxy(members, {
    get: (_, key) => (key in members ? members[key] : anything()),
    has: () => true,
  });

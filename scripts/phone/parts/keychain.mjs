const accessible = { AFTER_FIRST_UNLOCK: 0, ALWAYS: 2, WHEN_UNLOCKED: 5 };

export function modules({ system, isLocked, storage: { keychain } }) {
  function reach(level = accessible.WHEN_UNLOCKED) {
    if (system === 'ios' && isLocked && level === accessible.WHEN_UNLOCKED)
      throw new Error('User interaction is not allowed.');
  }
  return {
    ExpoSecureStore: {
      ...accessible,
      getValueWithKeySync(key) {
        const item = keychain.get(key);
        if (item) reach(item.level);
        return item?.value ?? null;
      },
      setValueWithKeySync(value, key, { keychainAccessible }) {
        // An item keeps the level that it was first written with.
        const { level } = keychain.get(key) ?? { level: keychainAccessible };
        reach(level);
        keychain.set(key, { value, level });
      },
    },
  };
}

const accessible = { AFTER_FIRST_UNLOCK: 0, ALWAYS: 2, WHEN_UNLOCKED: 5 };

export function modules({ system, lock, storage }) {
  const { keychain } = storage;

  function reach(level = accessible.WHEN_UNLOCKED) {
    const isClosed = lock === 'since the start' || (lock && level === accessible.WHEN_UNLOCKED);
    if (system === 'ios' && isClosed) throw new Error('User interaction is not allowed.');
  }

  /** Android encrypts the items of each service with a key of its own, which may be lost. */
  function unlock(service) {
    if (system === 'android' && storage.lostKeys.includes(service))
      throw new Error('Could not encrypt/decrypt the value for SecureStore');
  }

  const nameOf = (key, { keychainService = 'key_v1' }) => `${keychainService}-${key}`;

  return {
    ExpoSecureStore: {
      ...accessible,
      getValueWithKeySync(key, options) {
        const item = keychain.get(nameOf(key, options));
        if (!item) return null;
        unlock(options.keychainService ?? 'key_v1');
        reach(item.level);
        return item.value;
      },
      setValueWithKeySync(value, key, options) {
        unlock(options.keychainService ?? 'key_v1');
        // An item keeps the level that it was first written with.
        const name = nameOf(key, options);
        const { level } = keychain.get(name) ?? { level: options.keychainAccessible };
        reach(level);
        if (storage.isFull && system === 'ios') throw new Error('The disk is full.');
        // Android doesn't tell that it hasn't written.
        if (!storage.isFull) keychain.set(name, { value, level });
      },
    },
  };
}

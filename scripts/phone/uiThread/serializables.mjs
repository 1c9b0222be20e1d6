// How values pass between the app's thread and the UI thread, after Serializable.cpp of
// react-native-worklets. A serializable stands for a value, and makes a copy of it on any thread.

const CONTENT = Symbol('content');

const serializable = (content) => ({ __serializableRef: true, [CONTENT]: content });

/** A thread is its global object. */
export const unpack = (handle, thread) => handle?.[CONTENT].copyTo(thread);

const copied = (copyTo) => serializable({ copyTo });

const same = (value) => copied(() => value);

/** Each thread makes its copy once. */
function retained(copyTo) {
  const copies = new Map();
  return copied((thread) => {
    if (!copies.has(thread)) copies.set(thread, copyTo(thread));
    return copies.get(thread);
  });
}

const copiedOrRetained = (isRetained, copyTo) => (isRetained ? retained : copied)(copyTo);

const listOn = (thread, items) => thread.Array.from(items, (item) => unpack(item, thread));

const recordOn = (thread, fields) =>
  thread.Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [name, unpack(field, thread)]),
  );

/** What the two native sides offer to the scripts of `home`, under the same names. */
export function serializers(home, ui) {
  const pairs = (thread, keys, values) =>
    keys.map((key, index) => listOn(thread, [key, values[index]]));
  const unpacked = (fields) => (thread) => thread.__valueUnpacker(recordOn(thread, fields));

  const made = {
    createSerializableString: same,
    createSerializableNumber: same,
    createSerializableBoolean: same,
    createSerializableBigInt: same,
    createSerializableUndefined: () => same(undefined),
    createSerializableNull: () => same(null),
    createSerializableHostObject: same,
    createSerializableSynchronizable: (handle) => handle,
    createSerializableArray: (items, isRetained) =>
      copiedOrRetained(isRetained, (thread) => listOn(thread, items)),
    createSerializableObject: (fields, isRetained) =>
      copiedOrRetained(isRetained, (thread) => recordOn(thread, fields)),
    createSerializableSet: (items) => copied((thread) => new thread.Set(listOn(thread, items))),
    createSerializableMap: (keys, values) =>
      copied((thread) => new thread.Map(pairs(thread, keys, values))),
    createSerializableWorklet: (fields, isRetained) =>
      copiedOrRetained(isRetained, unpacked(fields)),
    createSerializableInitializer: (fields) => retained(unpacked(fields)),

    createCustomSerializable: (packed, type) =>
      copied((thread) => thread.__customSerializableUnpacker(unpack(packed, thread), type)),
    registerCustomSerializable(determine, pack, restore, type) {
      ui.__customSerializationRegistry[type] = recordOn(ui, { determine, pack, unpack: restore });
    },

    /** On another thread a plain function can only be sent back, and throws when it is called. */
    createSerializableNonWorkletFunction(plain, name) {
      const handle = copied((thread) =>
        thread === home
          ? plain
          : Object.assign(thread.__remoteFunctionUnpacker(name), { [CONTENT]: handle[CONTENT] }),
      );
      return handle;
    },

    createSerializableError: (name, message, stack) =>
      copied((thread) => Object.assign(new thread.Error(message), { name, stack })),

    createSerializableLEGACY(value) {
      if (value.__workletHash) return made.createSerializableWorklet(value);
      if (value.__init) return made.createSerializableInitializer(value);
      return made.createSerializableObject(value);
    },

    /** A shared value lives on the UI thread. The others get a guest that asks there. */
    createShareable(hostId, initial, _atOnce, decorateHost, decorateGuest) {
      const host = retained(() =>
        ui.__shareableHostUnpacker(unpack(initial, ui), unpack(decorateHost, ui)),
      );
      const copyTo = (thread) =>
        thread === ui
          ? unpack(host, ui)
          : thread.__shareableGuestUnpacker(hostId, copied(copyTo), unpack(decorateGuest, thread));
      return copied(copyTo);
    },

    createSynchronizable(value) {
      const content = {
        value,
        copyTo: (thread) => thread.__synchronizableUnpacker(serializable(content)),
      };
      return serializable(content);
    },
    synchronizableGetDirty: (handle) => unpack(handle[CONTENT].value, home),
    synchronizableGetBlocking: (handle) => made.synchronizableGetDirty(handle),
    synchronizableSetBlocking: (handle, value) => Object.assign(handle[CONTENT], { value }),
  };
  return made;
}

/** Tells news to whoever listens. For a value that can also be read, see `core/observable`. */
export function emitter<News extends unknown[] = []>() {
  type Listener = (...news: News) => void;
  const listeners = new Set<Listener>();
  const unsubscribe = (listener: Listener) => void listeners.delete(listener);
  return {
    /** Returns the way out. */
    subscribe(listener: Listener) {
      listeners.add(listener);
      return () => unsubscribe(listener);
    },
    unsubscribe,
    emit(...news: News) {
      // A copy, since a listener may add another one.
      for (const listener of [...listeners]) listener(...news);
    },
  };
}

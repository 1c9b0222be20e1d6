import { useSyncExternalStore } from 'react';
import { emitter } from '@/platform/emitter';

type Observable<T> = ReturnType<typeof observable<T>>;

/** A value in memory that code outside React writes and views follow. */
export function observable<T>(initial: T) {
  let value = initial;
  const changes = emitter();
  return {
    get: () => value,
    set(next: T) {
      if (Object.is(next, value)) return;
      value = next;
      changes.emit();
    },
    subscribe: changes.subscribe,
  };
}

/** The value, and a new render whenever it changes. */
export const useObserved = <T>({ subscribe, get }: Observable<T>): T =>
  useSyncExternalStore(subscribe, get);

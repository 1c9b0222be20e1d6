import { combineReducers, createAction, type Reducer, type Store } from '@reduxjs/toolkit';
import { parse } from '@/core/json';
import { observable } from '@/core/observable';
import { sessionGuard } from '@/core/session';
import type { HistoryState } from '../historySlice';
import { reduxStorage, storeOf } from './reduxStorage';
import { readCatalog, saveCatalog } from './savedCatalog';
import { completeHistory, saveHistory } from './savedHistory';

type Slices = Record<string, unknown>;

type SoundParts<State> = { [Name in keyof State]: (saved: unknown) => Partial<State[Name]> };

export const restored = createAction<Slices>('persist/restored');

const storageKey = (slice: string) => `persist:reducer:${slice}`;

/** The bills in the history hold money, which plain JSON would give back as numbers. */
const parserOf = (slice: string) => (slice === 'history' ? parse : JSON.parse);

/** Gives each slice what was saved of it, over its initial value. */
export function combinePersistedReducers<State extends object>(
  reducers: {
    [Name in keyof State]: Reducer<State[Name]>;
  },
): Reducer<State> {
  const persisted = Object.entries<Reducer>(reducers).map(([name, reducer]) => {
    const withRestored: Reducer = (slice, action) => {
      const saved = restored.match(action) ? action.payload[name] : undefined;
      return saved ? { ...reducer(undefined, action), ...saved } : reducer(slice, action);
    };
    return [name, withRestored];
  });
  return combineReducers(Object.fromEntries(persisted)) as unknown as Reducer<State>;
}

/** Restores the slices, then saves each one whenever it changes. */
export function persistStore<State>(store: Store<State>, soundParts: SoundParts<State>) {
  const isRestored = observable(false);

  async function restore() {
    const saved: Slices = {};
    const sound: Slices = {};
    await Promise.all(
      Object.entries<(saved: unknown) => unknown>(soundParts).map(async ([name, soundPart]) => {
        saved[name] = await readSlice(name);
        sound[name] = soundPart(saved[name]);
      }),
    );
    store.dispatch(restored(sound));
    saveChanges(store);
    isRestored.set(true);
    completeHistory(store, saved.history);
  }

  return {
    /** Called once every slice is restored. */
    subscribe: isRestored.subscribe,
    restored: restore(),
  };
}

async function readSlice(name: string): Promise<unknown> {
  if (name === 'brands') return readCatalog();
  try {
    return parserOf(name)((await reduxStorage.getItem(storageKey(name))) ?? 'null');
  } catch {
    // A slice that can't be read starts from its initial value.
    return undefined;
  }
}

function saveChanges(store: Store) {
  let saved = store.getState() as Slices;
  store.subscribe(() => {
    const state = store.getState() as Slices;
    const changed = Object.keys(state).filter((name) => state[name] !== saved[name]);
    saved = state;
    for (const name of changed) {
      if (name === 'brands') saveCatalog(state[name] as Slices);
      else if (name === 'history')
        saveHistory(state[name] as HistoryState, (text) => save(storageKey(name), text));
      else save(storageKey(name), JSON.stringify(state[name]));
    }
  });
}

/** By key: whether the session still goes on that saved it. What was restored is of the first one. */
const ownSession: Record<string, () => boolean> = {};
const firstSession = sessionGuard();

/** When a full device refuses, the member keeps their former record, but never another's. */
function save(key: string, text: string) {
  const isOwn = ownSession[key] ?? firstSession;
  if (storeOf(key).set(key, text)) ownSession[key] = sessionGuard();
  else if (!isOwn()) storeOf(key).delete(key);
}

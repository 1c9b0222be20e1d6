import { useSyncExternalStore } from 'react';
import { now } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { observable } from '@/core/observable';
import { memberWipe } from '@/core/session';
import { flag, list, number, pair, readSaved, record, type TypeOf, text } from '@/core/shapes';
import { type RecordId, recordId } from '@/store/records/transaction';

const entry = record({
  /** When this device added the tab. */
  createdAt: number,
  code: text,
  /** The member has been shown that the tab is open. */
  lastAlertedAsOpen: flag,
});

export type CreatedTabEntry = TypeOf<typeof entry>;

export type TrackedTabs = ReadonlyMap<RecordId, CreatedTabEntry>;

const STORE_KEY = 'created-tab-tracker';

/** An older entry doesn't come back after a restart. */
const LIFETIME = 60 * 60_000;

/** The tabs that this device has opened. Every change makes a new map. */
export class CreatedTabTrackerStore {
  private readonly tabs = observable(restore());

  getSnapshot = this.tabs.get;

  subscribe = this.tabs.subscribe;

  add(id: RecordId, { code }: { code: string }) {
    this.put(id, { createdAt: now(), code, lastAlertedAsOpen: false });
  }

  markAlerted(id: RecordId) {
    const entry = this.get(id);
    if (entry && !entry.lastAlertedAsOpen) this.put(id, { ...entry, lastAlertedAsOpen: true });
  }

  resetAlert(id: RecordId) {
    const entry = this.get(id);
    if (entry?.lastAlertedAsOpen) this.put(id, { ...entry, lastAlertedAsOpen: false });
  }

  remove(id: RecordId) {
    const rest = new Map(this.tabs.get());
    if (rest.delete(id)) this.persist(rest);
  }

  clear() {
    defaultMMKVInstance.delete(STORE_KEY);
    this.tabs.set(new Map());
  }

  get = (id: RecordId) => this.tabs.get().get(id);

  has = (id: RecordId) => this.tabs.get().has(id);

  needsAlert = (id: RecordId) => this.get(id)?.lastAlertedAsOpen === false;

  hasTrackedTabs = () => this.tabs.get().size > 0;

  private put(id: RecordId, entry: CreatedTabEntry) {
    this.persist(new Map(this.tabs.get()).set(id, entry));
  }

  private persist(tabs: TrackedTabs) {
    defaultMMKVInstance.set(STORE_KEY, JSON.stringify([...tabs]));
    this.tabs.set(tabs);
  }
}

function restore(): TrackedTabs {
  const saved = readSaved(defaultMMKVInstance.getString(STORE_KEY), list(pair(recordId, entry)));
  return new Map(saved?.filter(([, { createdAt }]) => now() - createdAt <= LIFETIME));
}

export const createdTabTracker = new CreatedTabTrackerStore();

memberWipe.on(() => createdTabTracker.clear());

export const useCreatedTabTracker = (): TrackedTabs =>
  useSyncExternalStore(createdTabTracker.subscribe, createdTabTracker.getSnapshot);

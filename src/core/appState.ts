import { useSyncExternalStore } from 'react';
import { now } from './clock';

export type AppStatus = 'active' | 'inactive' | 'background';

type AppState = {
  /** Absent until the first change is reported. */
  status?: AppStatus;
  timestamp: number;
  previousStateDuration: number;
};

const subscribers = new Set<() => void>();
const subscribe = (subscriber: () => void) => {
  subscribers.add(subscriber);
  return () => subscribers.delete(subscriber);
};

/** Whether the app is at the front, and since when. The root navigation container writes it. */
export const appStateStore = {
  current: { timestamp: now(), previousStateDuration: 0 } as AppState,
  setState(status: AppStatus) {
    const timestamp = now();
    const previousStateDuration = timestamp - appStateStore.current.timestamp;
    appStateStore.current = { status, timestamp, previousStateDuration };
    for (const subscriber of [...subscribers]) subscriber();
  },
};

export const useAppStateStore = () => useSyncExternalStore(subscribe, () => appStateStore.current);

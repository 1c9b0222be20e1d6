import { now } from './clock';
import { observable, useObserved } from './observable';

export type AppStatus = 'active' | 'inactive' | 'background';

type AppState = {
  /** Absent until the first change is reported. */
  status?: AppStatus;
  timestamp: number;
  previousStateDuration: number;
};

const state = observable<AppState>({ timestamp: now(), previousStateDuration: 0 });

/** Whether the app is at the front, and since when. The root navigation container writes it. */
export const appStateStore = {
  get current() {
    return state.get();
  },
  setState(status: AppStatus) {
    const timestamp = now();
    state.set({ status, timestamp, previousStateDuration: timestamp - state.get().timestamp });
  },
};

export const useAppStateStore = () => useObserved(state);

import { emitter } from '../emitter';
import {
  type Network,
  type NetworkState,
  PROBE_INTERVAL,
  PROBE_LIMIT,
  type Probe,
} from './network.types';

const states = emitter<[NetworkState]>();
let probe: Probe | undefined;
let reachable: boolean | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
let latestCheck = 0;

const isOnline = () => typeof navigator === 'undefined' || navigator.onLine !== false;

const currentState = (): NetworkState =>
  isOnline()
    ? { type: 'other', isConnected: true, isInternetReachable: reachable, details: null }
    : { type: 'none', isConnected: false, isInternetReachable: false, details: null };

const report = () => states.emit(currentState());

/**
 * Asks the backend now, and again after a while. Once the device is back online, the backend still
 * counts as unreachable until it has answered.
 */
async function check(): Promise<void> {
  clearTimeout(timer);
  latestCheck += 1;
  const own = latestCheck;
  if (!isOnline()) reachable = false;
  report();
  if (!isOnline() || !probe) return;

  const answer = await ask(probe);
  if (own !== latestCheck) return;
  reachable = answer;
  timer = setTimeout(check, PROBE_INTERVAL[reachable ? 'reachable' : 'unreachable']);
  report();
}

async function ask({ address, isReachable }: Probe): Promise<boolean> {
  try {
    const signal = AbortSignal.timeout(PROBE_LIMIT);
    const { status } = await fetch(address, { method: 'HEAD', cache: 'no-cache', signal });
    return isReachable(status);
  } catch {
    return false;
  }
}

if (typeof window !== 'undefined') {
  window.addEventListener('online', check);
  window.addEventListener('offline', check);
}

export const network: Network = {
  probes: true,
  configure(settings) {
    probe = settings;
  },
  refresh: check,
  subscribe(listener) {
    listener(currentState());
    return states.subscribe(listener);
  },
};

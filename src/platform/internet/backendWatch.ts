import { emitter } from '../emitter';
import { type NetworkState, PROBE_INTERVAL, PROBE_LIMIT, type Probe } from './network.types';

type Connection = Omit<NetworkState, 'isInternetReachable'>;

/**
 * Tells how the device is connected and whether the backend answers, by asking it again and again. What
 * the system thinks of a network doesn't count: Android distrusts some through which the backend answers.
 */
export function watchBackend(readConnection: () => Connection | undefined) {
  const states = emitter<[NetworkState]>();
  let probe: Probe | undefined;
  let reachable: boolean | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latestCheck = 0;

  function report(listener = states.emit): void {
    const connection = readConnection();
    if (connection)
      listener({ ...connection, isInternetReachable: connection.isConnected ? reachable : false });
  }

  /**
   * Asks the backend now, and again after a while. Once the device is back online, the backend still
   * counts as unreachable until it has answered.
   */
  async function check(): Promise<void> {
    clearTimeout(timer);
    latestCheck += 1;
    const own = latestCheck;
    const isOnline = readConnection()?.isConnected;
    if (!isOnline) reachable = false;
    report();
    if (!isOnline || !probe) return;

    const answer = await ask(probe);
    if (own !== latestCheck) return;
    reachable = answer;
    timer = setTimeout(check, PROBE_INTERVAL[reachable ? 'reachable' : 'unreachable']);
    report();
  }

  return {
    check,
    configure(settings: Probe) {
      probe = settings;
    },
    subscribe(listener: (state: NetworkState) => void) {
      report(listener);
      return states.subscribe(listener);
    },
  };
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

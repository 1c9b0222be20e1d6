import {
  addEventListener,
  configure,
  type NetInfoState,
  refresh,
} from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { type Network, type NetworkState, PROBE_INTERVAL } from './network.types';

type Listener = (state: NetworkState) => void;

const listeners = new Map<Listener, () => void>();
let reachable: boolean | null = null;

/** While it asks anew, the library knows nothing. What it knew last holds until it has an answer. */
function toState(state: NetInfoState): NetworkState {
  reachable = state.isInternetReachable ?? reachable;
  return {
    type: state.type,
    isConnected: state.isConnected,
    isInternetReachable: reachable,
    details: detailsOf(state),
  };
}

function detailsOf({ type, details }: NetInfoState): NetworkState['details'] {
  if (type === 'wifi') return { ssid: details.ssid };
  return type === 'cellular' ? { cellularGeneration: details.cellularGeneration } : null;
}

const listen = (listener: Listener) =>
  listeners.set(
    listener,
    addEventListener((state) => listener(toState(state))),
  );

export const network: Network = {
  probes: Platform.OS !== 'ios',
  configure({ address, isReachable }) {
    configure({
      shouldFetchWiFiSSID: true,
      useNativeReachability: !network.probes,
      reachabilityUrl: address,
      reachabilityLongTimeout: PROBE_INTERVAL.reachable,
      reachabilityShortTimeout: PROBE_INTERVAL.unreachable,
      reachabilityTest: async ({ status }) => isReachable(status),
    });
    // The library forgets its listeners when it is configured.
    for (const listener of listeners.keys()) listen(listener);
  },
  async refresh() {
    await refresh();
  },
  subscribe(listener) {
    listen(listener);
    return () => {
      listeners.get(listener)?.();
      listeners.delete(listener);
    };
  },
};
